/*
 * Describes one reward on the road of stages and derives from its type which hero, relic or perk
 * it stands for. Name and Type build text keys from the reward type and its kind, and ask
 * RulesHost for the words.
 */
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// Without a `Count` the reward is an unlock.
public sealed record MilestoneData([Range(1, 9999)] int Stage, RewardType RewardType, [Range(0, 100000)] int Count = 0)
{
    public bool IsUnlock => Count == 0;
    /// <summary>
    /// The range tests in this record lean on the declaration order of RewardType: a value inserted
    /// between two ends joins that group.
    /// </summary>
    public bool IsHero => RewardType is >= RewardType.HeroMouse and <= RewardType.HeroMonkey;
    public bool IsRelic => RewardType is >= RewardType.Relic1 and <= RewardType.Relic3;

    /// Of the hero that it unlocks, or -1.
    public int HeroId => RewardType switch
    {
        RewardType.HeroMouse => 3,
        RewardType.HeroStag => 4,
        RewardType.HeroEagle => 2,
        RewardType.HeroBear => 5,
        RewardType.HeroHen => 0,
        RewardType.HeroCat => 6,
        RewardType.HeroMonkey => 7,
        _ => -1,
    };

    /// <summary>
    /// Relic1 is artifact 1000 and Relic3 is 1002. Neither conversion checks its range, so test
    /// IsRelic before calling RelicOf.
    /// </summary>
    const int FirstRelic = 1000;

    /// The artifact of one of the road's three relics, and back.
    public static int RelicOf(RewardType reward) => FirstRelic + (reward - RewardType.Relic1);
    public static RewardType RewardOf(int relic) => RewardType.Relic1 + (relic - FirstRelic);

    public PerkType PerkType => RewardType switch
    {
        RewardType.PerkGold => PerkType.Gold,
        RewardType.PerkKill => PerkType.Kill,
        RewardType.PerkDamage => PerkType.Damage,
        RewardType.PerkUlti => PerkType.Ultimate,
        RewardType.PerkDefense => PerkType.Revive,
        RewardType.PerkSpeed => PerkType.Orb,
        _ => PerkType.None,
    };

    public string ObtainedName => RulesHost.Text("UI_MILESTONE_" + RewardType.ToString().ToUpperInvariant(), "game");
    /// <summary>
    /// Three fate tokens end in "+3", three of another reward in "x3".
    /// </summary>
    public string Name => IsUnlock ? ObtainedName : $"{ObtainedName} {(RewardType == RewardType.FateToken ? '+' : 'x')}{Count}";
    public string Type => RulesHost.Text("UI_MILESTONE_KIND_" + Kind, "game");

    /// <summary>
    /// The order of the arms matters: heroes, relics, charms and currencies are named before
    /// IsUnlock is asked, so only the remaining unlocks become FEATURE.
    /// </summary>
    string Kind => RewardType switch
    {
        _ when IsHero => "HERO",
        _ when IsRelic => "RELIC",
        >= RewardType.PerkGold and <= RewardType.PerkSpeed => "CHARM",
        RewardType.Arcana or RewardType.Gem or RewardType.MaskDust or RewardType.FateToken => "CURRENCY",
        _ when IsUnlock => "FEATURE",
        _ => "ITEM",
    };
}
