/*
 * Works out what a chain is worth when it fires. GetData counts the power and soul orbs and joins
 * them with the length and the chain's extra factors into one value. FireChain asks for it before
 * any orb leaves, because the answer depends on the orbs held at that moment.
 */
namespace Trovanites.Game;

partial class OrbChain
{
    const int ChargePerSoulOrb = 5;
    const float DamagePerPowerOrb = 1.5f;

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

    /// <summary>
    /// Three orbs, one of them power, give 3 ultimate charge, 4 seconds off the revive timer, 1.5
    /// times damage and 1 + 5 = 6 burst charge. A length outside the burst table adds 1 instead.
    /// </summary>
    public Data GetData()
    {
        int length = ChainLength, power = Count(OrbSpecialType.Power), soul = Count(OrbSpecialType.Soul);
        return new()
        {
            Length = length,
            PowerOrbCount = power,
            SoulOrbCount = soul,
            UltimateChargeIncrease = length + ChargePerSoulOrb * soul,
            ReviveTimerReduction = length + power + soul,
            OrbAttackDamageMultiplier = MathF.Pow(DamagePerPowerOrb, power) * orbDamageMultiplierSpecial,
            TeamBurstCharge = power + soul + (BURST_CHARGE.HasIndex(length - 1) ? BURST_CHARGE[length - 1] : 1),
            ExtraGoldPercent = extraGoldPercent * length,
        };
    }

    int Count(OrbSpecialType type)
    {
        int count = 0;
        foreach (var orb in containedOrbs) if (orb.Special == type) count++;
        return count;
    }
}
