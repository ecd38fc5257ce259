/*
 * Follows two lessons that depend on each other: the slot machine explains itself when its window
 * opens, and only then does the jester's sign start a lesson of its own. The game runs from stage
 * 20 with one prestige, and the test opens window and sign itself.
 */
namespace Trovanites.Game.Tests;

public sealed class SlotLessonTests : IDisposable
{
    readonly TestGame game = TestGame.Started(stage: 20, prestige: 1);

    static TutorialManager Lessons => TutorialManager.Instance;
    static HUDUIManager Hud => HUDUIManager.Instance;

    /// <summary>
    /// The field above has started the game before this body runs, so the two lessons are forgotten
    /// in a running game.
    /// </summary>
    public SlotLessonTests() => TestGame.Forget("slotMachine", "jesterStage");

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_machine_explains_itself_then_the_jester_tells_where_he_waits()
    {
        // The sign alone must not start the jester's lesson while the slot machine's is still
        // unknown.
        Hud.TogglePhantomBanditInfo();
        game.Run(1);
        Assert.False(Lessons.IsTutorialRunning);

        // One game of three slots, with a reward entry for each, has to be set before the window
        // opens.
        TestGame.Player.SetSlotDatas([new() { slotTypeList = [SlotType.Empty, SlotType.Empty, SlotType.Empty], rewardDataList = [new(), new(), new()] }]);
        PopUpManager.Show(PopUpManager.PopupWindowType.SLOT_MACHINE);
        game.RunUntil(static () => Lessons.AsksForTapAt != null);
        game.RunUntil(() => game.DoLesson() && !Lessons.HoldsTaps);
        var machine = (SlotMachinePopUp)PopUpManager.Instance.GetFirstPopUp()!;
        game.RunUntil(() =>
        {
            // Taps wherever the machine asks for it until all windows are gone.
            if (machine.AsksForTapAt is { } place) game.TapAt(place);
            return !PopUpManager.Instance.HasPopStack(true);
        });
        Lessons.EndSlotMachineTutorial();

        Hud.TogglePhantomBanditInfo();
        game.RunUntil(static () => Lessons.IsTutorialRunning);
        game.Run(4);
        // Four seconds into the lesson the box must still be there to be read. It goes only after
        // the lesson, as the last wait shows.
        Assert.True(Hud.JesterInfoBox.GameObject.ActiveSelf);
        game.RunUntil(() => game.DoLesson() && !Lessons.IsTutorialRunning);
        Assert.Equal((true, true, false), (Lessons.HasUnlockSlotMachine, Lessons.HasUnlockJesterStage, TestGame.Flow.IsPause));
        game.RunUntil(static () => !Hud.JesterInfoBox.GameObject.ActiveSelf);
    }
}
