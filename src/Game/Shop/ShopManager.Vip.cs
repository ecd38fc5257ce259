using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The VIP ladder: points lead to levels, and each level gives bonuses for good.
partial class ShopManager
{
    public readonly record struct VipSetting(int vipPointsTarget, Sprite? vipIcon);

    const string VipTexts = "vip";

    readonly Dictionary<StatModifier.Type, StatModifier> vipStatsApplied = [];

    public int VipPoints { get; private set; }
    public int VipLevel { get; private set; }

    public void AddVipPointsReward(ShopReturnData given) => AddVipPointsAndLevel(given.vipPointsReward, given.vipLevelIncrease);
    public void AddVipPointsReward(VipPointsReturnData given) => AddVipPointsAndLevel(given.vipPointsReward, given.vipLevelIncrease);

    /// The server decides when a level is reached.
    void AddVipPointsAndLevel(int points, int levels)
    {
        VipPoints += points;
        VipLevel += levels;
        if (levels > 0) UpdateVipStats();
        AnalyticsManager.Instance.TrackVipPoints(VipPoints);
    }

    /// No bonus is ever taken back: the level only rises, and each has all that those below have.
    public void UpdateVipStats()
    {
        foreach (var (type, amount) in VipBonuses.GetVipStats(VipLevel))
        {
            if (vipStatsApplied.TryGetValue(type, out var applied))
            {
                applied.UpdateAmount(amount);
                continue;
            }
            var bonus = new StatModifier(type, amount);
            if (GlobalStatManager.Instance.ApplyStat(bonus)) vipStatsApplied[type] = bonus;
        }
    }

    /// Null for a level that doesn't exist.
    public static VipSetting? GetVipSetting(int level) =>
        level is >= 0 and <= MAX_VIP_LEVEL ? new(Content.Shop.VipPointsTarget[level], Art.Sprite(level > 0 ? $"vip/{level}" : "icons/vip")) : null;

    /// How much the name of a player of this VIP level shines: 0 to 3.
    public static int GetShinyNameLevel(int vipLevel) => vipLevel switch { 3 or 4 => 1, 5 or 6 => 2, 7 => 3, _ => 0 };

    public static string GetVipLevelName(int level) => Language.Format("UI_VIP_LEVEL", VipTexts, level);

    public static string GetVipBonusName(StatModifier.Type type, float amount) =>
        Language.Get(type == ShinyName ? $"BONUS_{(int)type}_DESC_{(int)amount}" : $"BONUS_{(int)type}_DESC", VipTexts);

    /// Empty for a bonus that one either has or hasn't.
    public static string GetVipBonusAmount(StatModifier.Type type, float amount) => type switch
    {
        VipPrestigeArcanaIncrease => $"+{Plain(amount * 100)}%",
        DailyDealsCostReduction => $"-{Plain(amount * 100)}%",
        SmallChestRuneAmountIncrease or Mid2ChestRuneAmountIncrease or MidChestRuneAmountIncrease or BigChestRuneAmountIncrease
            or JesterTokenDropIncrease or MaskMonsterDropIncrease => $"+{Plain(amount)}",
        ChestPointsRequirementReduction => $"-{Plain(amount)}",
        _ => "",
    };

    static string Plain(float amount) => amount.ToString("G7");
}
