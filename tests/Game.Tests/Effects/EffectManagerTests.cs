/*
 * Checks where EffectManager puts its effects, which object and colour they get, and that they end
 * by themselves, along with the invulnerability bubble and the stage sweep. The constructor runs
 * before each test and Dispose after it, so a test starts with a fresh battle. Effects can be had
 * only once EffectPool.AllLoaded is true, and the constructor waits for that before a test body
 * asks for one.
 */
using System.Numerics;
using Condition = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game.Tests;

public sealed class EffectManagerTests : IDisposable
{
    /// <summary>
    /// Its depth of 7 differs from the -50 and 50 that some effects are moved to, so a kept depth
    /// can be told from a set one.
    /// </summary>
    static readonly Vector3 Place = new(3, 4, 7);

    readonly TestGame game = new();
    static EffectManager Effects => EffectManager.Instance;

    public EffectManagerTests()
    {
        game.CreateBattle();
        // Asking before the pool has loaded must give null and not throw.
        Assert.Null(Effects.CreateHeroUltiMaxChargeEffect(Place, GameViewManager.Instance.Transform));
        game.RunUntil(() => EffectPool.AllLoaded);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_condition_has_its_projectile_and_most_an_effect()
    {
        foreach (var condition in Enum.GetValues<Condition>())
        {
            bool isFront = condition is not (Condition.Shield or Condition.PowerOrbUI or Condition.SoulOrbUI or Condition.OrbSpeed or Condition.Fairy);
            Assert.Equal(Place with { Z = isFront ? -50 : 7 }, Effects.CreateConditionEffectProjectile(Place, condition)!.Transform.Position);
            var effect = Effects.CreateConditionEffect(Place, condition);
            // Rings lie at depth 50 and come switched off. The others come switched on, at -50 up
            // to Static and at 7 after it; Yellow and Red have no effect at all.
            bool isRing = condition is Condition.PowerOrbUI or Condition.SoulOrbUI;
            (Vector3, bool)? expected = condition is Condition.Yellow or Condition.Red ? null : (Place with { Z = isRing ? 50 : condition <= Condition.Static ? -50 : 7 }, !isRing);
            // The condition stands on both sides only so that a failure names it.
            Assert.Equal((condition, expected), (condition, effect == null ? null : (effect.Transform.Position, effect.ActiveSelf)));
        }
        Assert.Null(Effects.CreateConditionEffect(Place, (Condition)21));
        Assert.Equal(Effects.CreateConditionEffect(Place, Condition.SoulOrb)!.Name, Effects.CreateConditionEffect(Place, Condition.Fairy)!.Name);
    }

    [Theory]
    [InlineData(MonsterSpecies.Fish, false, "hud-fish")]
    [InlineData(MonsterSpecies.Fish, true, "hud-jester")]
    [InlineData(MonsterSpecies.None, false, null)]
    public void The_boss_icon_breaks_in_its_species_look(MonsterSpecies species, bool isJester, string? name)
    {
        var icon = GameObject.Rect("Icon", Canvas.Create("Test", 0).Transform).Transform;
        icon.Position = new(100, 200, 0);
        var broken = Effects.CreateUIBossMaskBreakEffect(species, icon, isJester);
        Assert.Equal(name, broken?.Name);
        if (broken != null) Assert.Equal((icon, icon.Position), (broken.Transform.Parent, broken.Transform.Position));
    }

    [Fact]
    public void Effects_end_by_themselves_and_keep_their_colours()
    {
        var burst = Effects.CreatePrestigeBurstEffect(Place, null)!;
        var own = burst.Get<ParticleSystem>()!.StartColor;
        game.Run(3);
        Assert.False(burst.ActiveSelf);
        // The bursts are tinted black after the first has ended, so a tint left on a reused one
        // would show in the last check, which passes no colour.
        for (int i = 0; i < 4; i++) Assert.Equal(Color.Black, Effects.CreatePrestigeBurstEffect(Place, Color.Black)!.Get<ParticleSystem>()!.StartColor);
        Assert.Equal(own, Effects.CreatePrestigeBurstEffect(Place, null)!.Get<ParticleSystem>()!.StartColor);
    }

    [Fact]
    public void A_new_protection_moves_only_the_end_of_the_bubble()
    {
        var bubble = Templates.Build(static () => InvulnerableEffect.Build(new GameObject("Hero").Transform, 300));
        bool IsSeen() => bubble.Transform.Child(0).GameObject.ActiveSelf;
        bubble.PlayEffect(3);
        game.Run(2);
        // Played again at 2 s for 3 s, the bubble must outlive its first end at 3 s: it is still
        // seen at 4.4 s and gone by 4.8 s.
        bubble.PlayEffect(3);
        game.Run(2.4);
        Assert.True(IsSeen());
        game.Run(0.4);
        Assert.False(IsSeen());
    }

    [Fact]
    public void The_sweep_covers_the_screen_when_the_ground_changes()
    {
        GameViewManager.Instance.StageTransitionEffect();
        game.Run(1.55);
        var blades = Scenes.Find("Stage sweep")!.Transform.All<SpriteRenderer>();
        // The four corners and the centre of a 1080 by 1920 area must each lie under some blade.
        // Blades of no width are left out because Covers divides by the width.
        foreach (var corner in (Vector2[])[new(-540, 960), new(540, 960), new(-540, -960), new(540, -960), default])
            Assert.Contains(blades, b => b.Size.X > 0 && Covers(b, corner));
        game.Run(2);
        Assert.Null(Scenes.Find("Stage sweep"));
    }

    /// Blades are lens-shaped.
    static bool Covers(SpriteRenderer blade, Vector2 point)
    {
        var at = blade.Transform.ToLocal(new(point, 0));
        // Runs from -1 to 1 between the blade's tips. With a size of 200 by 100, a point at X 50
        // gives 0.5, and the half height there is 50 * 0.75 = 37.5; at a tip it is 0, so nothing
        // is covered.
        float along = at.X / blade.Size.X * 2;
        return MathF.Abs(at.Y) < blade.Size.Y / 2 * (1 - along * along);
    }
}
