/*
 * Fires shots at a point 600 to the right and checks when they hit and how shots are used again.
 * Load has to come before Shoot, as it sets the prefab and the place and then calls Init. Each hit
 * writes its game time into hits. The target is a null Character, so no battle is needed.
 */
namespace Trovanites.Game.Tests;

public sealed class ProjectileTests : IDisposable
{
    readonly TestGame game = new();
    readonly ProjectileController shooter = new GameObject("Shooter").Add<ProjectileController>();
    readonly List<double> hits = [];

    public void Dispose() => game.Dispose();

    void Load(float speed, bool isBeam = false)
    {
        shooter.projectilePrefab = new("test/shot", () =>
        {
            var shot = SkillShot.Template("effects/streak", speed: speed).Create();
            shot.scaleToTarget = isBeam;
            shot.scaleToTargetSprite = shot.GameObject.GetInChildren<SpriteRenderer>();
            return shot;
        });
        shooter.projectileSpawnTransform = shooter.Transform;
        shooter.Init();
    }

    void Shoot(int chainLength = 0, bool otherHand = true) =>
        shooter.ShootProjectile(new(600, 0, 0), (Character?)null, _ => hits.Add(Clock.Game), chainLength, otherHand);

    /// <summary>
    /// Only the first shot flies: 0.2 of delay and 600 / 1000 = 0.6 of flight make 0.8. A speed of
    /// 0.5, a beam and a shot without the other hand hit as soon as the delay is over.
    /// </summary>
    [Theory]
    [InlineData(1000, false, 0.2f, true, 0.8)]
    [InlineData(0.5f, false, 0.2f, true, 0.2)]
    [InlineData(5, true, 0.1f, true, 0.1)]
    [InlineData(1000, false, 0, false, 0)]
    public void Shots_hit_when_they_arrive(float speed, bool isBeam, float delay, bool hasHand, double time)
    {
        Load(speed, isBeam);
        shooter.delayProjectileShoot = delay;
        Shoot(otherHand: hasHand);
        game.Run(3);
        Assert.Equal(time, Assert.Single(hits), 0.06);
    }

    /// <summary>
    /// At speed 100 the flight takes 6 seconds, so after one second all nine are in the air and the
    /// four shots of Init have grown to nine. The tenth finds a free one, and a second later it
    /// hasn't hit yet.
    /// </summary>
    [Fact]
    public void Many_fly_at_once_and_are_used_again()
    {
        Load(100);
        int before = shooter.Transform.ChildCount;
        for (int i = 0; i < 9; i++) Shoot(chainLength: i);
        game.Run(1);
        Assert.Equal((4, 9), (before, shooter.Transform.ChildCount));
        game.Run(9);
        Shoot();
        game.Run(1);
        Assert.Equal((9, 9), (hits.Count, shooter.Transform.ChildCount));
    }

    [Fact]
    public void One_shown_in_the_hand_is_shot_next_or_dropped()
    {
        Load(1000);
        // Asked for twice, yet one call of Shoot may give only one hit.
        shooter.PrespawnProjectile();
        shooter.PrespawnProjectile();
        Shoot(chainLength: 3);
        game.Run(3);
        Assert.Single(hits);
        shooter.PrespawnProjectile();
        shooter.GameObject.SetActive(false);
        game.Run(0.1);
        Assert.All(Enumerable.Range(0, shooter.Transform.ChildCount), i => Assert.False(shooter.Transform.Child(i).GameObject.ActiveSelf));
    }

    /// It may lie there for hours, with all that its target has.
    [Fact]
    public void A_shot_that_has_hit_forgets_whom()
    {
        Load(1000);
        Shoot();
        game.Run(4);
        Assert.Single(hits);
        Assert.All(Enumerable.Range(0, shooter.Transform.ChildCount), i => Assert.Null(shooter.Transform.Child(i).GameObject.GetInChildren<ProjectileEffect>()?.EffectData.onHitCallback));
    }
}
