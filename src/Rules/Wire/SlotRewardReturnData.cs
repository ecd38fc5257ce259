namespace Trovanites.Rules;

public sealed class SlotRewardReturnData : ShopReturnData
{
    public sealed class HeroBuff
    {
        /// A team slot, or -1 for the whole team.
        public int heroIndex;
        public double buffAmount;
    }

    public HeroBuff? heroBuff;
    /// `gold` counts in monsters of the present stage.
    public double gold, goldBuff, attackHpBuff;
}
