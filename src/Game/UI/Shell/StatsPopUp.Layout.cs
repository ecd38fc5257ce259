/*
 * Builds the stats pop-up: a tab bar with a global page and a heroes page beneath it, each with
 * its own scroll list. AddGlobal and AddHeroes create the stat blocks and keep them in arrays, but
 * give them no place. Arrange, in the other half of the class, later stacks them in array order,
 * so the order written here is the order on screen.
 */
using static Trovanites.Rules.GlobalDef.DisplayStat;

namespace Trovanites.Game;

partial class StatsPopUp
{
    const float Height = 1700, TabsY = -330, HeroHeight = 200, ListWidth = 928;

    public static StatsPopUp Build() => PopUpFrame.Large<StatsPopUp>(Language.Get("UI_STATS", "game"), static pop =>
    {
        // Tab order is a contract with ShowTab, which takes 0 for the global page and 1 for the
        // heroes.
        pop.tabs = TabBar.Build(pop.Panel, 0, TabsY, ListWidth, (Language.Get("UI_STATS_GLOBAL", "game"), Palette.Hint), (Language.Get("UI_STATS_HEROES", "game"), Color.Hex("#E8843C")));
        pop.AddGlobal(pop.Panel);
        pop.AddHeroes(pop.Panel);
    }, Height);

    void AddGlobal(Transform panel)
    {
        // Height + TabsY is what remains below the tabs, 1700 - 330 = 1370, less the frame's
        // margin.
        globalPanel = panel.ScrollList(0, TabsY, ListWidth, Height + TabsY - PopUpFrame.Margin, out globalContent).GameObject;
        globalStatItemLists =
        [
            StatItemList.Build(globalContent, "UI_STATS_TEAM", TeamDamage, TeamHealth, DamageVsNormal, DamageVsBoss, BurnDamage, BurnChance, StaticDamage, StaticChance, FrostDamage, FrostChance),
            StatItemList.Build(globalContent, "UI_STATS_GOLD", GoldDrop, NormalMonsterGoldDrop, BossMonsterGoldDrop, FairyGoldDrop, GoldenMonsterGoldDrop,
                GoldenMonsterSpawnChance, ExtraGoldChance, UpgradeCostReduction),
            StatItemList.Build(globalContent, "UI_STATS_GODS", GodDestructionBonus, GodWealthBonus, GodHealthBonus, GodLuckBonus),
            StatItemList.Build(globalContent, "UI_STATS_CAREER", HighestStage, HighestHeroLevel, PrestigeCount, TimePlayed, GoldEarned, SoulsEarned, OrbsUsed, MonstersDefeated, BossesDefeated,
                GoldenMonstersDefeated, MaskMonstersDefeated, MasksEarned, PetsHatched, FairiesTapped, DailyQuestCompleted, VoidMonsterSpawnChance, VoidMonsterDistance),
        ];
    }

    void AddHeroes(Transform panel)
    {
        var page = panel.Group("Heroes", 0, TabsY, ListWidth, Height);
        // The pivot at the top makes y 0 the tabs' lower end, so the hero's parts below are placed
        // with negative y.
        page.Pivot = new(0.5f, 1);
        heroesPanel = page.GameObject;
        maskIcon = page.Place(-230, -HeroHeight / 2, 170, 170);
        heroNameText = page.Label("", -120, -78, TextKind.Heading, align: TextAlign.Left, width: 420);
        heroRoleText = page.Label("", -120, -136, TextKind.Label, align: TextAlign.Left, width: 420);
        (leftButton, leftButtonEffect) = Arrow(page, -1);
        (rightButton, rightButtonEffect) = Arrow(page, 1);
        // Only the stats scroll. The list starts 200 lower, under the hero's mask and name, and is
        // shorter by the same 200.
        page.ScrollList(0, -HeroHeight, ListWidth, Height + TabsY - HeroHeight - PopUpFrame.Margin, out heroesContent);
        heroesStatItemLists =
        [
            StatItemList.Build(heroesContent, "UI_STATS_ATTACK", Damage, AttackSpeed, CriticalDamage, CriticalChance, DamageVsNormal, DamageVsBoss,
                BurnDamage, BurnChance, StaticDamage, StaticChance, FrostDamage, FrostChance),
            StatItemList.Build(heroesContent, "UI_STATS_DEFENCE", Health, Armor, DodgeChance),
            StatItemList.Build(heroesContent, "UI_STATS_ORBS", PowerOrbChance, SoulOrbChance),
            StatItemList.Build(heroesContent, "UI_STATS_CAREER", SingleHighestHeroLevel),
        ];
        // Its y depends on the height of the blocks above it, so AssignHero sets it for each hero.
        talentHeader = heroesContent.Header(Language.Get("UI_STATS_TALENTS", "game"), 28 - StatItem.Width / 2, 0, 800);
    }

    /// <summary>
    /// One picture serves both sides: way is -1 for left and 1 for right, which gives x -400 or
    /// 400, a bob in the same direction, and a mirrored image through a scale of -1. Effect and
    /// scale go on the button's first child, which must hold the Image, so the button itself is not
    /// flipped.
    /// </summary>
    static (ImageButton, FloatEffect) Arrow(Transform page, int way)
    {
        float x = way * 400, y = -HeroHeight / 2;
        var button = page.SmallButton<ImageButton>("kit/arrow", x, y, 84);
        button.repeats = Repeats.Counted;
        var effect = button.Transform.Child(0).GameObject.Get<Image>()!.Bobbing(10 * way, 0, 0.5f, playsWhenShown: true);
        effect.Transform.LocalScale = new(way, 1, 1);
        return (button, effect);
    }
}
