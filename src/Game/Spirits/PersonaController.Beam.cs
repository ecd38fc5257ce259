/*
 * Leads a persona through a team burst. ActivateSpecial raises him, AimBeam gives the target,
 * ActivateBeam charges and shoots, DeactivateBeam sends the beam off, and EndBeam settles what
 * follows. The steps hang on the ends of animations; where the figure lacks one, the next step
 * comes at once. afterBurst links the burst to the ultimate: it holds the wish to carry out
 * afterwards, or null if he is to leave.
 */
namespace Trovanites.Game;

/// The beam of a team burst. An ultimate that is on only lends him.
partial class PersonaController
{
    const float GrowTime = 0.2f, Away = 2000, BackdropAlpha = 0.8f, Tremble = 1.1f, TrembleTime = 0.01f, SecondTremble = 0.1f, VanishDelay = 0.5f;

    internal Transform beamAim = null!, beamRect = null!, beamBgRect = null!;
    internal SpriteRenderer beamBg = null!;
    /// Two that tremble.
    internal Transform[] beamVibrateEffects = [];
    internal ParticleSystemEffect beamChargeEffect = null!, beamShootEffect = null!;

    Vector3? beamTarget;
    /// What his ultimate wants of him when the burst is over.
    Action? afterBurst;

    protected bool IsBursting { get; private set; }

    public virtual void ActivateSpecial()
    {
        IsBursting = true;
        // IsActive has to be read before the next line sets it, or each burst would seem to have
        // interrupted an ultimate.
        afterBurst = IsActive && !LeavesByHimself ? Activate : null;
        IsActive = true;
        SetSortingLayer(SortingLayer.OnTop);
        PlayRiseAnimation();
    }

    /// Who leaves by himself misses it.
    bool WaitsForBurst(Action wish)
    {
        // A later wish replaces the earlier one. True tells the caller to do nothing now, also
        // when the wish was dropped.
        if (IsBursting && !LeavesByHimself) afterBurst = wish;
        return IsBursting;
    }

    /// However the mouth turns meanwhile.
    public void AimBeam(Vector3 target) => beamTarget = target;

    protected override void OnLateUpdate()
    {
        // Done anew in each late update, because the aim hangs on the mouth and the animation
        // keeps moving that.
        if (beamTarget is { } target) beamAim.LookAtX2D(target);
    }

    public virtual void ActivateBeam()
    {
        // Takes the hero's own depth off again: with the hero at Z 30 the beam gets -30.
        // DeactivateBeam sets it back to 0.
        beamRect.SetLocalPositionZ(-hero.Transform.LocalPosition.Z);
        // The last burst left the beam 2000 units along its axis.
        beamRect.SetLocalPositionX(0);
        beamRect.LocalScale = beamBgRect.LocalScale = Vector3.Zero;
        beamBg.SetAlpha(BackdropAlpha);
        beamChargeEffect.PlayEffect();
        var charge = Animation("beam1") is { } beam1 ? skeletonAnimation!.Set(0, beam1, false) : null;
        // Loops behind the charge until DeactivateBeam puts beam3 on the same track.
        if (Animation("beam2") is { } beam2) skeletonAnimation!.Queue(0, beam2, true);
        if (charge == null) Shoot(null);
        else charge.OnComplete += Shoot;
    }

    void Shoot(RigTrack? track)
    {
        beamShootEffect.PlayEffect();
        beamRect.ScaleTo(1, GrowTime).Ease(Ease.InCubic).Unscaled().Id(this);
        beamBgRect.ScaleTo(1, GrowTime).Ease(Ease.InCubic).Unscaled().Id(this).OnComplete(BeginTrembling);
    }

    void BeginTrembling()
    {
        for (int i = 0; i < beamVibrateEffects.Length; i++)
        {
            var layer = beamVibrateEffects[i];
            // These tweens go by the layer, not by this persona's id, so here and in
            // DeactivateBeam they are ended layer by layer.
            Tweens.Kill(layer);
            layer.LocalScale = Vector3.One;
            // The first layer starts at once, the second after 0.1 s. Each becomes visible only at
            // its own start, and the loop has no end.
            layer.ScaleYTo(Tremble, TrembleTime).Delay(i * SecondTremble).Loops(-1).Unscaled().OnStart(() => layer.GameObject.SetActive(true));
        }
    }

    public virtual void DeactivateBeam()
    {
        // The aim keeps its last direction, so the beam flies off straight along it.
        beamTarget = null;
        // As his hero does.
        skeletonAnimation?.Layer = SortingLayer.Characters;
        beamBg.FadeTo(0, GrowTime).Unscaled().Id(this);
        beamRect.LocalMoveXTo(Away, GrowTime).Relative().Unscaled().Id(this);
        foreach (var layer in beamVibrateEffects)
        {
            Tweens.Kill(layer);
            layer.LocalScale = Vector3.One;
            layer.GameObject.SetActive(false);
        }
        var end = Animation("beam3") is { } beam3 ? skeletonAnimation!.Set(0, beam3, false) : null;
        if (end == null) EndBeam(null);
        else end.OnComplete += EndBeam;
        // Delegates are equal if method and target are, so he stays active only if the ultimate
        // wants him back. This also holds if EndBeam has already run above, since it leaves
        // afterBurst as it is.
        IsActive = afterBurst == Activate;
        beamRect.SetLocalPositionZ(0);
    }

    void EndBeam(RigTrack? track)
    {
        // Cleared before the wish is carried out, because WaitsForBurst puts wishes off as long as
        // it is true.
        IsBursting = false;
        if (afterBurst == null)
        {
            LeaveBurst();
            return;
        }
        SetSortingLayer(SortingLayer.Characters);
        afterBurst();
    }

    protected virtual void LeaveBurst() => Tweens.After(VanishDelay, VanishUnlessCalled).Id(this);

    void VanishUnlessCalled()
    {
        // He may have been called again during the half second of delay, and then he stays.
        if (!IsActive) PlayVanishAnimation();
    }
}
