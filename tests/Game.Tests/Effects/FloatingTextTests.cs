/*
 * Checks the numbers that pop up over fighters and the orb rail: their text, size, colour and
 * lifetime, how they are reused and merged, and how they keep clear of each other and of heads and
 * bars. Each test gets its own battle, in which the constructor replaces the colour settings and
 * loads them again. The tests then show texts, let game time pass and read what stands in the
 * container through All.
 */
using System.Numerics;
using static Trovanites.Game.FloatingTextManager.FloatingTextType;

namespace Trovanites.Game.Tests;

public sealed class FloatingTextTests : IDisposable
{
    readonly TestGame game = new();
    readonly FloatingTextManager texts;

    public FloatingTextTests()
    {
        game.CreateBattle();
        texts = FloatingTextManager.Instance;
        // Burn is listed twice on purpose, in elements 1 and 2 counted from zero, and Dodged not
        // at all; the last test relies on both. Load has to follow, as it reads these settings.
        texts.floatingTextSettings = [new(Color.White, TakeDamage), new(Color.Black, Heal, Burn), new(Color.White, Burn)];
        texts.Load();
        game.Step();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Gives the text parts of the floating texts in the container; with shown false, those
    /// switched off and waiting for reuse are counted too.
    /// </summary>
    static List<Text> All(bool shown) =>
        [.. GameViewManager.Instance.floatingTextContainer.All<FloatingText>().Where(t => !shown || t.GameObject.ActiveSelf).Select(static t => t.GameObject.GetInChildren<Text>()!)];

    [Fact]
    public void A_number_pops_up_and_is_free_again_in_its_usual_size()
    {
        // Together with the Heal below this makes 51 texts at once, and none may be dropped or
        // merged, as no fighter is given.
        for (int round = 0; round < 50; round++) texts.ShowFloatingText(Vector3.Zero, Critical, 1500);
        texts.ShowFloatingText(Vector3.Zero, Heal);
        Assert.Equal((51, 51), (All(false).Count, All(true).Count));
        Assert.Equal(("1.50K", 60f), (All(true)[0].Value, All(true)[0].Size));
        game.Run(0.5);
        Assert.Equal(1, All(true)[0].Transform.Scale.X, 0.01f);
        game.Run(0.8);
        Assert.Empty(All(true));
        // The number must not keep anything from an earlier use: a critical one had size 60, and
        // an ended one may have faded, yet this one needs size 36 and full alpha.
        texts.ShowFloatingText(Vector3.Zero, TakeDamage, 7);
        var again = Assert.Single(All(true));
        Assert.Equal(("7", 36f, 1f), (again.Value, again.Size, again.Color.A));
    }

    [Fact]
    public void A_hit_that_cannot_harm_says_so()
    {
        var target = TestFighter.Add(new(), new());
        target.ApplyTemporaryInvulnerability(3, false);
        target.ReceiveDamage(null, Character.AttackType.Normal, 40);
        Assert.Equal("0", Assert.Single(All(true)).Value);
    }

    [Fact]
    public void Hits_of_one_moment_stand_above_each_other()
    {
        // The places differ by only 10 across, so without stacking the numbers would cover each
        // other.
        for (int i = 0; i < 3; i++) texts.ShowFloatingText(new(i * 10, 0, 0), TakeDamage, 7);
        game.Run(0.3);
        float[] heights = [.. All(true).Select(static t => t.Transform.Position.Y).Order()];
        Assert.True(heights[1] - heights[0] > 30 && heights[2] - heights[1] > 30);
    }

    [Fact]
    public void A_number_that_ends_as_the_next_hit_lands_serves_it_like_any_other()
    {
        for (int i = 0; i < 50; i++) texts.ShowFloatingText(Vector3.Zero, TakeDamage, 7);
        // The callback is timed to show the 8 while the fifty earlier numbers are ending. Half a
        // second later it must stand alone at a usual height, neither cut short with them nor
        // pushed up above them.
        Tweens.Sequence().Interval(1.25f).OnComplete(() => texts.ShowFloatingText(Vector3.Zero, TakeDamage, 8));
        game.Run(1.75);
        var number = Assert.Single(All(true));
        Assert.Equal("8", number.Value);
        Assert.InRange(number.Transform.Position.Y, 0, 100);
    }

    [Fact]
    public void A_fighters_hits_of_one_moment_are_added_up_and_three_texts_stand_over_him()
    {
        var fighter = TestFighter.Add(new TestSide(), new TestSide());
        texts.ShowFloatingText(Vector3.Zero, TakeDamage, 7, fighter);
        // Two hits on one fighter without time between them make one number: 7 + 8 = 15.
        texts.ShowFloatingText(Vector3.Zero, TakeDamage, 8, fighter);
        Assert.Equal("15", Assert.Single(All(true)).Value);
        for (int i = 0; i < 4; i++)
        {
            game.Run(0.17);
            // Hits 0.17 s apart stay separate. Five numbers have then been shown, 15, 0, 1, 2 and
            // 3, and the two oldest must have made way.
            texts.ShowFloatingText(Vector3.Zero, TakeDamage, i, fighter);
        }
        game.Run(0.11);
        Assert.Equal(["1", "2", "3"], All(true).Select(static t => t.Value).Order());
    }

    /// Near the edge it shrinks to the gap.
    [Theory]
    [InlineData(0, false)]
    [InlineData(340, true)]
    public void A_number_keeps_off_a_neighbours_head(float place, bool shrinks)
    {
        TestGame.Heroes.Load();
        TestGame.Heroes.UnlockHero(TestGame.Heroes.GetHeroDataByHeroId(TestGame.Mouse)!);
        var (hurt, neighbour) = (TestGame.Heroes.Heroes[0], TestGame.Heroes.Heroes[1]);
        hurt.Transform.Position = new(place, 0, 0);
        neighbour.Transform.Position = hurt.Transform.Position + new Vector3(-30, 140, 0);
        // The bars belong to the head area that the number has to avoid, so they are placed after
        // the neighbour has moved.
        neighbour.PlaceBars(300);
        texts.ShowFloatingText(hurt.BodyPoint, TakeDamage, 12345, hurt);
        game.Run(0.5);
        var number = Assert.Single(All(true));
        var (head, at, size) = (neighbour.HeadArea!.Value, number.Transform.Position, number.Transform.Scale.X);
        Assert.InRange(at.Y, head.Y, head.Max.Y);
        // The number scales about its centre, so its left edge is half the scaled width to the
        // left: at X 100, with width 120 and scale 0.5, it is 70. One unit of tolerance is
        // allowed.
        Assert.True(at.X - number.PreferredWidth * size / 2 >= head.Max.X - 1);
        Assert.Equal(shrinks, size < 0.99f);
    }

    [Fact]
    public void A_critical_number_begins_clear_of_the_bars()
    {
        TestGame.Heroes.Load();
        var hurt = TestGame.Heroes.Heroes[0];
        hurt.Activate();
        texts.ShowFloatingText(hurt.BodyPoint, Critical, 12345, hurt);
        game.Run(0.02);
        var number = Assert.Single(All(true));
        // Taken almost at the start, so the number has to begin above the bars and not just rise
        // there.
        Assert.True(number.Transform.Position.Y - number.Size / 2 >= hurt.HeadArea!.Value.Max.Y);
    }

    [Fact]
    public void A_number_between_two_heads_stays_below_the_higher_one_until_the_next_comes()
    {
        TestGame.Heroes.Load();
        foreach (int hero in (int[])[TestGame.Mouse, TestGame.Eagle]) TestGame.Heroes.UnlockHero(TestGame.Heroes.GetHeroDataByHeroId(hero)!);
        var (hurt, left, right) = (TestGame.Heroes.Heroes[0], TestGame.Heroes.Heroes[1], TestGame.Heroes.Heroes[2]);
        hurt.Transform.Position = Vector3.Zero;
        // The left head is lower than the right one. The number may stand beside the left head but
        // must stay under the right one, even after 0.9 s.
        left.Transform.Position = new(-130, 232, 0);
        right.Transform.Position = new(130, 280, 0);
        texts.ShowFloatingText(hurt.BodyPoint, Critical, 12345, hurt);
        game.Run(0.9);
        var number = Assert.Single(All(true));
        Assert.True(number.Transform.Position.X - number.PreferredWidth / 2 >= left.HeadArea!.Value.Max.X - 1);
        Assert.True(number.Transform.Position.Y < right.HeadArea!.Value.Y);
        texts.ShowFloatingText(hurt.BodyPoint, Critical, 67890, hurt);
        game.Run(0.05);
        texts.ShowFloatingText(hurt.BodyPoint, TakeDamage, 5, hurt);
        game.Run(0.3);
        // The first number has given way, and the small hit gets no number of its own. 67890 reads
        // 67.9K with or without the 5, so this doesn't tell whether the 5 was added.
        Assert.Equal("67.9K", Assert.Single(All(true)).Value);
    }

    [Fact]
    public void Points_of_quick_taps_at_one_place_are_one_number()
    {
        for (int i = 0; i < 3; i++)
        {
            // Three taps of 4 points, 10 apart and 0.15 s after each other, add up to +12; the tap
            // at 400 is too far away to join them.
            texts.ShowOrbFeverFloatingText(new(i * 10, 0, 0), 4);
            game.Run(0.15);
        }
        texts.ShowOrbFeverFloatingText(new(400, 0, 0), 1);
        var shown = OrbsRailUIView.Instance.OrbFeverScoreText.All<FloatingText>();
        Assert.Equal(["+1", "+12"], shown.Where(static t => t.GameObject.ActiveSelf).Select(static t => t.GameObject.GetInChildren<Text>()!.Value));
    }

    [Fact]
    public void The_first_colour_of_a_kind_counts_and_a_forgotten_kind_is_white()
    {
        Assert.Contains("FloatingTextManager: Burn has been declared. Multiple settings for Burn is found in Floating Text Settings list element 2", game.Warnings);
        Assert.Equal((Color.Black, Color.White), (texts.GetColor(Burn), texts.GetColor(Dodged)));
        Assert.Contains("FloatingTextManager: Floating Text Setting for Dodged is not found", game.Warnings);
    }
}
