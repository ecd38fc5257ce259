namespace Trovanites.Game;


public partial class OrbChain
{
    /// What a fired chain brings its owner.
    public record struct Data
    {
        public int Length, PowerOrbCount, SoulOrbCount, UltimateChargeIncrease;
        /// Seconds.
        public int ReviveTimerReduction;
        public float OrbAttackDamageMultiplier;
        public int TeamBurstCharge;
        public float ExtraGoldPercent;
    }
}
