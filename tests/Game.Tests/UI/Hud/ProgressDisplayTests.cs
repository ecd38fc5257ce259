/*
 * Checks the stage and wave display, the switch between boss and endless waves, the jester's
 * announcement and the menu. Each test starts its own game at the stage it needs and stores it in
 * the field that Dispose ends. Texts are looked up among those visible on the HUD, and taps go to
 * places on the screen, so layout and hit areas are tested along with the logic.
 */
using System.Numerics;

namespace Trovanites.Game.Tests;

/// What the battle's upper edge tells.
public sealed class ProgressDisplayTests : IDisposable
{
    TestGame game = null!;

    static HUDUIManager Hud => HUDUIManager.Instance;
    static PlayerManager Player => TestGame.Player;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The whole text must match and be visible in the hierarchy; a hidden label with the same
    /// words doesn't count.
    /// </summary>
    static bool Reads(string text) => Hud.All<Text>().Exists(w => w.GameObject.ActiveInHierarchy && w.Value == text);

    [Fact]
    public void One_place_counts_waves_and_leads_to_the_boss_and_away()
    {
        game = TestGame.Started(7);
        Assert.True(Reads("07") && Reads("1/10"));
        game.PlayTo(GameManager.WaveType.MiniBoss);
        game.Run(1);
        // The point is taken from the fight button's parent, because the button itself is hidden
        // during the boss fight. The same point is tapped to leave the boss and to return to him.
        var place = Hud.FightButton.Parent!.Position + new Vector3(0, -87, 0);
        Assert.False(Reads("10/10"));
        game.TapAt(place);
        game.Run(1.3);
        // Leaving the boss leads to the Limbo waves and brings up the fight button; the next tap
        // reverses both.
        Assert.Equal((GameManager.WaveType.Limbo, true), (TestGame.Flow.CurrentWaveType, Hud.FightButton.GameObject.ActiveInHierarchy));
        game.TapAt(place);
        game.Run(1);
        Assert.Equal((GameManager.WaveType.MiniBoss, false), (TestGame.Flow.CurrentWaveType, Hud.FightButton.GameObject.ActiveInHierarchy));
        game.Clear();
        game.Run(2);
        // Beating the boss opens stage 8, written with two digits, and the count starts again at
        // the first wave.
        Assert.True(Reads("08") && Reads("1/10"));
    }

    [Fact]
    public void The_jester_is_announced_after_the_first_prestige()
    {
        game = TestGame.Started(10);
        Hud.TogglePhantomBanditIcon(on: true, 5, skipAnim: true);
        var (box, button) = (Hud.JesterInfoBox, Hud.JesterInfoBox.Parent!.Child(0));
        Assert.False(button.GameObject.ActiveSelf);

        (Player.Prestige, Player.MaxStage) = (1, 100);
        // The announcement is marked as not yet shown, and the icon is toggled again so that the
        // new prestige and stage are taken into account.
        Player.IsJesterShown = false;
        Hud.TogglePhantomBanditIcon(on: true, 5, skipAnim: true);
        game.Tap(button.GameObject);
        game.Run(2);
        game.Tap(button.GameObject);
        // The box must still be open 2.5 seconds after the second tap and shut one second later.
        game.Run(2.5);
        Assert.True(box.GameObject.ActiveSelf);
        game.Run(1);
        Assert.False(box.GameObject.ActiveSelf);

        // From five stages before him on he stands in the boss's place.
        foreach (var (stage, isNear) in ((int, bool)[])[(Player.JesterStage - 6, false), (Player.JesterStage - 5, true)])
        {
            Player.Stage = stage;
            Hud.TogglePhantomBanditIcon(on: true, 5, skipAnim: false);
            game.Run(1);
            Assert.Equal(!isNear, button.GameObject.ActiveSelf);
        }
        Assert.Equal(Hud.StageIcon.Position, Hud.JesterStageIcon.Position);
    }

    [Fact]
    public void The_menu_leads_to_its_windows()
    {
        game = TestGame.Started();
        game.TapAt(new(-490, Hud.MilestoneButton.Transform.Position.Y, 0));
        game.Run(0.3);
        var menu = Hud.All<MenuDialogue>().Single();
        var entries = menu.allButtons.Where(static b => b.GameObject.ActiveSelf).ToArray();
        var gaps = entries.Zip(entries.Skip(1), static (a, b) => a.AnchoredPosition.Y - b.AnchoredPosition.Y).Distinct();
        // Only visible entries are measured, so a hidden one that left a hole would produce a
        // second distance, and Single would throw.
        Assert.Equal(102, gaps.Single());
        game.Tap(entries[0].GameObject);
        game.Run(0.5);
        Assert.IsType<SettingsPopUp>(PopUpManager.Instance.GetFirstPopUp());
        Assert.False(menu.GameObject.ActiveSelf);
    }
}
