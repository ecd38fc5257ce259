/*
 * Plays a prestige from stage 120 to the first wave of the new run and checks what is kept and
 * what begins anew. The constructor makes a rich player and saves him, the test calls
 * Flow.Prestige, and PlayUntil steps the game while GoesOn taps whatever asks for it. Dispose ends
 * the game before it deletes the folder.
 */
namespace Trovanites.Game.Tests;

public sealed class PrestigeTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("prestige").FullName;
    TestGame game;

    static PlayerManager Player => TestGame.Player;
    static GameManager Flow => TestGame.Flow;

    public PrestigeTests()
    {
        game = TestGame.Started(stage: 120, folder: folder);
        foreach (int id in (int[])[TestGame.Mouse, TestGame.Cat, TestGame.Hen]) TestGame.Heroes.UnlockHero(TestGame.Heroes.GetHeroDataByHeroId(id)!);
        game.Server.Give(gems: 500, souls: 20);
        // Gold and the levels of a hero are there to be lost: without them, zero gold and level 1
        // would prove nothing.
        Player.AddGold(5000);
        Player.AddFateToken(2);
        TestGame.Heroes.Heroes[1].LevelUp(5, true);
        Flow.SaveGame(true);
        game.Run(1);
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, true);
    }

    /// What a player does on the way: choose whoever comes first, listen, and close what opens.
    bool GoesOn()
    {
        // Taps once at most per call. Each branch ends in true, so PlayUntil goes on to ask its
        // own condition.
        var choice = UIManager.Instance.heroSelectionUI;
        if (PopUpManager.Instance.GetFirstPopUp() is SlotMachinePopUp { AsksForTapAt: { } place }) game.TapAt(place);
        else if (DialogManager.Instance.AsksForTapAt is { } line) game.TapAt(line);
        else if (!choice.GameObject.ActiveInHierarchy) return true;
        else if (choice.StartButton.GameObject.ActiveInHierarchy) game.Tap(choice.StartButton.GameObject);
        else if (choice.ListItems.FirstOrDefault(static t => t is { IsSelected: false, AssignedHeroData.IsUnlocked: true }) is { } tile) game.Tap(tile.GameObject);
        return true;
    }

    void PlayUntil(Func<bool> condition) => game.RunUntil(() => GoesOn() && condition());
    static bool IsInNewRun => Player.Prestige == 1 && Flow.CurrentGameScene == GameManager.GameScene.Battle;

    [Fact]
    public void A_new_run_begins_with_souls_and_without_gold()
    {
        // Reckoned before the prestige and added to the 20 souls given at the start.
        // TranscendingSouls must end at 0, as nothing may still be owed.
        long souls = FormulaCalculations.CalculateSoulsAmount(120, 1, 1);
        Flow.Prestige(false, 1);
        PlayUntil(static () => IsInNewRun);
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
        Assert.Equal((1, 120, 0, 20 + souls, 0L), (Player.Stage, Player.MaxStage, Player.Gold.ToDouble(), Player.Souls, Player.TranscendingSouls));
        Assert.All(TestGame.Heroes.Heroes, static h => Assert.Equal((1, Character.State.Alive), (h.Level, h.CurrentState)));
        Assert.Equal(4, TestGame.Heroes.Heroes.Count);
        Assert.Empty(game.Faults);
    }
}
