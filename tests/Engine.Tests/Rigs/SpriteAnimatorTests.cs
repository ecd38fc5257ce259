/*
 * Steps a three-picture animation by exactly one picture at a time, at 10 a second, and records
 * the sprite's name before the first step and after each of six.
 */
namespace Trovanites.Engine.Tests;

public class SpriteAnimatorTests
{
    readonly GameEngine engine = new(new HeadlessHost(), new() { Stepped = true });

    /// <summary>
    /// Looping wraps from c to a; otherwise c stays and playing ends.
    /// </summary>
    [Theory]
    [InlineData(true, "a b c a b c a", true)]
    [InlineData(false, "a b c c c c c", false)]
    public void Pictures_follow_each_other_in_game_time(bool loop, string expected, bool playing)
    {
        var o = new GameObject("cat");
        var renderer = o.Add<SpriteRenderer>();
        var animator = o.Add<SpriteAnimator>();
        animator.Play(new([new("a", 1, 1), new("b", 1, 1), new("c", 1, 1)], 10, loop));
        var seen = new List<string> { renderer.Sprite!.Name };
        for (int i = 0; i < 6; i++)
        {
            engine.Step(0.1);
            seen.Add(renderer.Sprite!.Name);
        }
        Assert.Equal(expected, string.Join(" ", seen));
        Assert.Equal(playing, animator.IsPlaying);
    }
}
