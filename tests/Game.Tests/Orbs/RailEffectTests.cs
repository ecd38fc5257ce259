/*
 * Checks two effects of the orb rail by running the game and looking at the pictures and texts
 * they change: the glow, which several causes can hold, and the countdown before a fever.
 */
namespace Trovanites.Game.Tests;

public sealed class RailEffectTests : IDisposable
{
    readonly TestGame game = TestGame.WithRail();

    static OrbsRailUIView Rail => TestGame.Rail;

    /// <summary>
    /// Pictures are found by the name of their game object, whether they are active or not, so a
    /// glow that is switched off can still be examined.
    /// </summary>
    static Image Picture(string name) => Rail.All<Image>().Find(i => i.GameObject.Name == name)!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_glow_stays_while_any_of_its_causes_lasts()
    {
        Rail.ToggleGlowEffect(true, 1);
        Rail.ToggleGlowEffect(true, 2);
        // Two causes hold the glow and only the first ends. A plain on and off switch would go
        // dark here.
        Rail.ToggleGlowEffect(false, 1);
        game.Run(0.5);
        Assert.True(Picture("effects/glow").GameObject.ActiveSelf);
        // The colour is kept while glowing, to show later that it has changed back along with the
        // size.
        var (green, bar) = (Picture("rail/next").Color, Picture("rail/next").Transform);
        Assert.Equal(1.5f, bar.LocalScale.X);
        Rail.ToggleGlowEffect(false, 2);
        game.Run(0.5);
        Assert.False(Picture("effects/glow").GameObject.ActiveSelf);
        Assert.Equal(1, bar.LocalScale.X);
        Assert.NotEqual(green, Picture("rail/next").Color);
    }

    [Fact]
    public void The_fever_counts_down()
    {
        var effect = OrbFeverCountdownEffect.Build(Rail.Transform);
        effect.PlayCountdown();
        var number = effect.GameObject.GetInChildren<Text>()!;
        foreach (string shown in (string[])["3", "2", "1"])
        {
            game.Run(1);
            Assert.Equal((shown, false), (number.Value, effect.IsCompleted));
        }
        // The "1" is still shown after three seconds, and the effect is complete by 3.4.
        game.Run(0.4);
        Assert.True(effect.IsCompleted);
    }
}
