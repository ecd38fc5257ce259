/*
 * Builds a player who owns something of every kind that strengthens a team, closes the game,
 * starts it again and compares. Three views are taken of him: Worth reads the live values of
 * heroes, charms and boosts, Strength the bonuses, and Saved the entries of a new save. Run picks
 * from Saved what a new run resets, and freshRun keeps that picture from before anything was
 * given. The first test makes one start; the second goes through a prestige, compares the new run
 * with freshRun and then starts as well.
 */
using Trovanites.Robot;
using static Trovanites.Game.PowerUpManager.PowerUpType;

namespace Trovanites.Game.Tests;

/// A start brings back all that a player has, and nothing of what is over.
public sealed class SameAfterStartTests : RestartTest
{
    static HeroesManager Heroes => TestGame.Heroes;

    readonly string[] freshRun;

    /// He has something of everything that makes a team stronger.
    public SameAfterStartTests()
    {
        game = TestGame.Started(folder: folder);
        // Taken before the gifts below, so that it shows an untouched first run.
        freshRun = Run();
        TestGame.Player.IncreaseStages(119, 0, 0, true);
        game.Server.Give(runes: 60, pets: 20, relics: 48, more: static turn =>
        {
            (turn.Player.vipPoints, turn.Player.vipLevel, turn.Player.empress) = (100_000, MAX_VIP_LEVEL, true);
            // Gives each hero one legendary mask and an epic one for each skin, so Equip finds
            // masks for all of them.
            foreach (var hero in turn.Content.Heroes)
            {
                turn.BookMask(turn.NewMask(RarityType.Legendary, hero.HeroId));
                for (int skin = 0; skin < HeroSettings.HeroMaskSkins.Length; skin++) turn.BookMask(turn.NewMask(RarityType.Epic, hero.HeroId, skin, Element.Fire));
            }
        });
        foreach (var hero in Heroes.Heroes) hero.LevelUp(30, true);
        foreach (var hero in Heroes.AllHeroDatas) Equip(hero);
        foreach (var pet in PetsManager.Instance.AllPets.Values.Take(3)) PetsManager.Instance.EquipPet(pet, null);
        foreach (var god in GodsManager.Instance.GetGodList)
        {
            god.LevelUp(3);
            god.AddTalent(0);
            god.AddTalent(2);
        }
        foreach (var charm in PerksManager.Instance.AllPerks) charm.Activate();
        foreach (var boost in (PowerUpManager.PowerUpType[])[AttackHpBoost, GoldBoost]) PowerUpManager.Instance.SetAmount(boost, 0.5f);
        for (int place = 0; place < HeroesManager.TEAM_SIZE; place++) Heroes.RegisterSlotMachineBuff(place, 0.2f);
        game.Engine.Step(600);
        game.Run(1);
    }

    /// <summary>
    /// Needs the masks and runes to be booked already: a hero without any mask would fail at MaxBy.
    /// It takes the rarest mask, puts a rune that nobody wears into each slot of its shape, leaves
    /// a slot empty when none is left, and raises each talent three levels.
    /// </summary>
    static void Equip(HeroData hero)
    {
        var (masks, runes) = (MasksManager.Instance, RunesManager.Instance);
        hero.ReaddMaskCollection();
        hero.CloseAllMaskSetIsNew();
        hero.EquipMask(masks.GetFilteredMaskDataList(hero.HeroSettings.HeroId).MaxBy(static m => m.Rarity)!.MaskId);
        foreach (var (slot, shape) in hero.runeSlotShapes.Index())
            if (runes.GetFilteredRuneDataList(shape).Find(static r => r.EquippedHero == null) is { } rune) hero.EquipRune(slot, rune.RuneId);
        foreach (var talent in hero.AllPassiveSkillData) for (int level = 0; level < 3; level++) hero.UpgradePassiveSkill(talent.Id);
    }

    void Start()
    {
        // Shield, charge and gauge are set just before the closing, so the start also has to cope
        // with values from the middle of a battle.
        foreach (var hero in Heroes.Heroes)
        {
            hero.ReceiveShield(null, 0.5f);
            hero.UltimateCharge = 10;
        }
        TestGame.Rail.SetTeamBurst(7);
        // All three have to be read before the game closes, because afterwards the managers belong
        // to the new one.
        var (worth, bonuses, saved) = (Worth(), new Strength(), Saved());
        game = TestGame.Returned(folder, game.Close());
        Assert.Equal(worth, Worth());
        // Null means that no bonus differs.
        Assert.Null(bonuses.DifferenceTo(new()));
        Assert.Equal(saved, Saved());
    }

    /// Times in minutes: a start takes a moment.
    static string[] Worth() =>
    [
        .. Heroes.Heroes.Select(static h => $"{h.HeroSettings.Key} {h.AttackDamage.ToDouble() / h.AttackBoost:0.000e0} {h.MaxHealth} {h.ReviveDuration} {h.MaxChainLength} {h.UltimateCost}"),
        .. PerksManager.Instance.AllPerks.Select(static c => $"{c.GetPerkType} {c.DurationRemaining / 60:0}"),
        .. ((PowerUpManager.PowerUpType[])[AttackHpBoost, GoldBoost]).Select(static b => $"{b} {PowerUpManager.Instance.GetPowerUp(b).DurationRemaining / 60:0}"),
    ];

    /// <summary>
    /// The login time and the receipts are left out of the comparison, by the beginning of their
    /// names.
    /// </summary>
    static string[] Saved() =>
    [
        .. SavedValues.Of(SavedValues.NewSave, PlayerManager.SAVEKEY_LOCAL, HeroesManager.SAVEKEY_LOCAL, GodsManager.SAVEKEY_LOCAL, PetsManager.SAVEKEY_LOCAL)
            .Where(static v => !v.StartsWith("PLAYER.lastLoginTime") && !v.StartsWith("PLAYER.receipts")),
    ];

    /// What begins anew with each run.
    static string[] Run() =>
    [
        .. Saved().Where(static v => ((string[])["PLAYER.stage ", "PLAYER.wave", "PLAYER.jesterShown", "PLAYER.gold", "PLAYER.offline", "PLAYER.prestigeMasks", "GODS."]).Any(v.StartsWith)),
        $"{TestGame.Enemies.SaveMonsterType}",
    ];

    [Fact]
    public void A_start_changes_nothing_that_the_player_has() => Start();

    /// The jester was on the ground, and one hero stays in the team.
    [Fact]
    public void Nor_does_it_in_a_new_run_which_begins_like_the_first()
    {
        // These three are leftovers of the old run that the new one must not inherit: a jester,
        // offline stages and an orb bound to the last hero.
        TestGame.Enemies.SaveMonsterType = MonsterType.Jester;
        TestGame.Player.OfflineStages = 3;
        TestGame.Rail.SetSpecificHeroOrb(Heroes.Heroes[^1]);
        TestGame.Flow.Prestige(false, 1);
        var choice = UIManager.Instance.heroSelectionUI;
        game.RunUntil(() => choice.GameObject.ActiveInHierarchy);
        game.Run(2);
        foreach (int hero in (int[])[TestGame.Hen, TestGame.Dog, TestGame.Bear]) game.Tap(choice.FindUIItemByHeroSettings(CurrentGame.Content.Hero(hero))!.GameObject);
        // DoPrestige is called again at each check until the battle of the new run is there; the
        // wait also ends when it returns false.
        game.RunUntil(() => TestGame.Player.Prestige == 1 && TestGame.Flow.CurrentGameScene == GameManager.GameScene.Battle || !game.DoPrestige());
        Assert.Equal(freshRun, Run());
        game.RunUntil(static () => TestGame.Rail.Orbs.Count > 3);
        // An orb may belong to nobody, but not to a hero who left with the old team.
        Assert.All(TestGame.Rail.Orbs, static orb => Assert.True(orb.OwnerHero == null || Heroes.Heroes.Contains(orb.OwnerHero)));
        Start();
    }
}
