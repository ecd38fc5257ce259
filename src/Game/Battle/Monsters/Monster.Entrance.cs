/*
 * Brings monsters onto the field and takes them off again. Activate picks Appear, for a spawn on
 * the spot, or ReturnFromLimbo, where a cloud flies in and the figure grows out of it. Leave picks
 * the way out, and whichever it takes ends in DisableMonster. Size is handled as a share of the
 * place's own scale, so the same tweens fit places of different sizes. Tweens on the figure carry
 * the monster's Id and are completed when it is used again, while the clouds live on their own.
 */
namespace Trovanites.Game;

/// How monsters come and go.
partial class Monster
{
    const float GrowTime = 0.2f, FlightTime = 0.5f, FromEdge = 50, CloudSmall = 50, CloudLarge = 200;

    public Color ColorValue { get => skeleton.Color; set => skeleton.Color = value; }

    /// What the dark parts of the body become.
    public Color BlackPointColorValue
    {
        get;
        // The initial value goes straight to the backing field without running this setter, so no
        // rig is needed while the object is constructed.
        set
        {
            field = value;
            foreach (var part in skeleton.Parts) part.Properties.SetColor(ShaderDef.black, value);
        }
    } = Color.Black;

    public Tween PlaySkeletonToBlack(float duration) =>
        Tweens.Make(this, ColorPlugin.Instance, static m => m.ColorValue, static (m, v) => m.ColorValue = v, Color.Black, duration);

    /// <summary>
    /// A place scaled to 0.8 and a share of 0.5 give the figure 0.4. Without a place the share
    /// itself is the scale.
    /// </summary>
    void SetScale(float share)
    {
        var full = place == null ? Vector3.One : place.ThisTransform.LocalScale;
        skeleton.Transform.LocalScale = new(full.X * share, full.Y * share, 1);
    }

    /// <summary>
    /// The inverse of SetScale, read from X alone. It needs a place whose X scale is not zero.
    /// </summary>
    float Share => place == null ? skeleton.Transform.LocalScale.X : skeleton.Transform.LocalScale.X / place.ThisTransform.LocalScale.X;
    Tween ScaleShareTo(float share, float duration) => Tweens.Make(this, static m => m.Share, static (m, v) => m.SetScale(v), share, duration);

    void Appear()
    {
        // The last exit may have left the figure black at a share of 0.2, or shrunk to 0. The
        // scale must be back before PlaceBars reads it below.
        SetScale(1);
        (ColorValue, BlackPointColorValue) = (Color.White, Color.Black);
        PlaceBars(skeleton.Data.Height * skeleton.Transform.LocalScale.Y);
        ToggleUI(false);
        Tweens.AfterReal(0.2f, ShowBars).Id(this);
        if (spawnAnimation != null)
        {
            var spawn = skeleton.Set(0, spawnAnimation, false);
            (spawn.Mix, spawn.EventsWhileFading) = (0, true);
            Breathe(skeleton.Queue(0, idleAnimation, true));
        }
        else Breathe(skeleton.Set(0, idleAnimation, true));
        skeleton.ApplyNow();
        appearParticleSystem?.Play();
    }

    /// Unless it has fallen at once.
    void ShowBars() => ToggleUI(CurrentState == State.Alive);

    /// Nobody in step with his neighbours.
    static void Breathe(RigTrack idle) => idle.Time = EffectRandom.Range(0, idle.Animation.Duration);

    static Vector3 TopCentre => new(0, Camera.Battle.ScreenToWorld(Screen.Size).Y, 0);

    /// By the right edge of the screen, in a curve.
    static Vector3[] Way(Vector3 from, Vector3 to)
    {
        var corner = Camera.Battle.ScreenToWorld(Screen.Size);
        // The waypoint lies halfway between the screen's top and the lower end of the flight. With
        // the corner at (1000, 600) and the lower end at Y 0 it is (950, 300).
        var lower = from.Y < to.Y ? from : to;
        return [new(corner.X - FromEdge, (corner.Y + lower.Y) / 2, 0), to];
    }

    void ReturnFromLimbo()
    {
        SetScale(0);
        (ColorValue, BlackPointColorValue) = (Color.White, Color.Black);
        ToggleUI(false);
        Breathe(skeleton.Set(0, idleAnimation, true));
        // The figure's own scale is 0 at this moment, so the height of the bars comes from the
        // place.
        PlaceBars(skeleton.Data.Height * (place?.ThisTransform.LocalScale.Y ?? 1));
        FlyCloud(TopCentre, LeaveEffectPoint, CloudLarge, CloudSmall, 0, 0.1f);
        // The cloud lands at 0.5 seconds, the figure grows until 0.7, and then the bars may show.
        Tweens.Sequence().Id(this).Insert(FlightTime, ScaleShareTo(1, GrowTime)).CallAt(FlightTime + GrowTime, ShowBars);
        Tweens.After(0.45f, () => EffectManager.Instance.CreateMiniBossEnterLimbo2(Transform.Position + new Vector3(0, 200, 0))).Id(this);
    }

    static Tween RadiusTo(ParticleSystem cloud, float radius, float duration) =>
        Tweens.Make(cloud, static c => c.Radius, static (c, v) => c.Radius = v, radius, duration);

    /// <summary>
    /// The order of the cases counts: a hidden monster is freed at once, even a boss.
    /// </summary>
    void Leave()
    {
        ToggleUI(false);
        var manager = MonstersManager.Instance;
        // A prestige has hidden him: no cloud flies through its lights.
        if (!GameObject.ActiveSelf) DisableMonster();
        else if (IsBossLevel) LeaveToLimbo();
        else if (manager.PlayTransition || manager.SaveMonsterType != MonsterType.Normal) Vanish();
        else DisableMonster();
    }

    void LeaveToLimbo()
    {
        FlyCloud(LeaveEffectPoint, TopCentre, CloudSmall, CloudLarge, GrowTime, GrowTime);
        // Shrinks for 0.2 seconds, then waits out the cloud's 0.5 seconds of flight, so the
        // monster is not free before the cloud arrives at 0.7.
        Tweens.Sequence().Id(this).Append(ScaleShareTo(0, GrowTime)).Interval(FlightTime).OnComplete(DisableMonster);
    }

    /// Arrives even when the monster is called back meanwhile.
    static void FlyCloud(Vector3 from, Vector3 to, float radius, float lastRadius, float start, float startOfChange)
    {
        if (EffectManager.Instance.CreateMiniBossEnterLimbo(from) is not { } cloud) return;
        // Stops what an earlier flight left on this cloud. Its last step would otherwise switch
        // the cloud off in the middle of the new flight.
        Tweens.Kill(cloud);
        cloud.Radius = radius;
        Tweens.Sequence().Id(cloud).Insert(start, cloud.Transform.Path(Way(from, to), FlightTime)).Insert(startOfChange, RadiusTo(cloud, lastRadius, 0.4f))
            .CallAt(start + FlightTime + 0.1f, () => cloud.GameObject.SetActive(false));
    }

    void Vanish()
    {
        var cloud = EffectManager.Instance.CreateNormalMonsterExitLimbo(Transform.Position + new Vector3(0, 50, 0));
        if (cloud != null)
        {
            cloud.Radius = 70;
            var to = GameViewManager.Instance.bossMonsterPosition.ThisTransform.Position + new Vector3(0, 200, 0);
            var middle = (to + cloud.Transform.Position) / 2;
            // After the figure's 0.2 seconds of shrinking, the cloud bends 200 to the left of the
            // midpoint on its way to the boss's place. It has no Id, so completing the monster's
            // tweens leaves it alone.
            Tweens.Sequence().Interval(GrowTime).Append(cloud.Transform.Path([new(middle.X - 200, middle.Y, 0), to], 0.25f).Ease(Ease.InSine))
                .Join(RadiusTo(cloud, 10, 0.15f)).Call(() => cloud.Stop());
        }
        Tweens.Sequence().Id(this).Append(ScaleShareTo(0.2f, GrowTime)).Join(PlaySkeletonToBlack(GrowTime)).OnComplete(DisableMonster);
    }

    public void SetSkin(string skinName)
    {
        skeleton.Skin = new(skinName);
        skeleton.Skin.Add(skeleton.Data.Skin(skinName));
        skeleton.ResetSlots();
    }

    /// <summary>
    /// Resuming sets the speed to 1, whatever it was before the pause.
    /// </summary>
    public void TogglePauseAnimation(bool on) => skeleton.TimeScale = on ? 0 : 1;
}
