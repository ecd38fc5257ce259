namespace Trovanites.Game;

/// The hero's spirit animal. He comes with the ultimate and fires a beam in team bursts.
public partial class PersonaController : Component
{
    internal Hero hero = null!;
    /// Null while nobody has drawn him.
    internal Rig? skeletonAnimation;
    const float Faint = 0.85f, FadeTime = 0.5f;
    float saveTimeScale = 1;
    CanvasGroup look = null!;

    /// From an entrance until he is told to leave.
    public bool IsActive { get; set; }

    protected Hero Hero => hero;
    protected RigAnimation? Animation(string name) => skeletonAnimation?.Data.Animation(name);

    /// Goes when his entrance is over.
    protected virtual bool LeavesByHimself => false;
    /// The ultimate of a fallen hero runs on, but nobody stands beside him. In a team burst all of them rise.
    protected virtual bool IsSeen => IsBursting || hero.CurrentState != Character.State.Dead;
    /// Without an animation.
    protected virtual bool VanishesAtOnce => false;

    public virtual void Activate()
    {
        IsActive = true;
        if (!WaitsForBurst(Activate)) PlayAppearAnimation();
    }

    public virtual void Deactivate()
    {
        IsActive = false;
        if (!WaitsForBurst(Deactivate)) PlayDisappearAnimation();
    }

    protected override void OnUpdate() => look.Alpha = Math.Clamp(look.Alpha + (IsSeen ? 1 : -1) * Clock.Delta / FadeTime, 0, 1);

    /// Kept for his next entrance.
    public virtual void SetAnimationStateTimeScale(float timeScale)
    {
        saveTimeScale = timeScale;
        skeletonAnimation?.TimeScale = timeScale;
    }

    /// Out of the light he is hardly in the way.
    public virtual void SetSortingLayer(SortingLayer sortingLayer)
    {
        skeletonAnimation?.Layer = sortingLayer;
        skeletonAnimation?.Color = Color.White.WithAlpha(sortingLayer == SortingLayer.OnTop ? 1 : Faint);
        isSmall = sortingLayer != SortingLayer.OnTop;
        Stand(isSmall && GameObject.ActiveSelf ? ShrinkTime : 0);
    }

    public virtual void PlayAppearAnimation()
    {
        var entrance = Enter("appear");
        if (LeavesByHimself)
        {
            if (entrance == null) Deactivate();
            else entrance.OnComplete += Entrance_OnComplete;
        }
        else if (Animation("idle") is { } idle) skeletonAnimation!.Queue(0, idle, true);
    }

    void Entrance_OnComplete(RigTrack track)
    {
        if (IsActive) Deactivate();
    }

    public virtual void PlayDisappearAnimation()
    {
        if (VanishesAtOnce) Hide(null);
        else Leave("disappear");
    }

    public virtual void PlayRiseAnimation() => Enter("rise");
    public virtual void PlayVanishAnimation() => Leave(Animation("vanish") == null ? "disappear" : "vanish");

    /// From the animation's first moment, without a trace of the last pose.
    protected RigTrack? Enter(string animation)
    {
        GameObject.SetActive(true);
        Stand(0);
        if (skeletonAnimation == null || Animation(animation) is not { } entrance) return null;
        skeletonAnimation.TimeScale = saveTimeScale;
        skeletonAnimation.Clear(0);
        return skeletonAnimation.Set(0, entrance, false);
    }

    protected RigTrack? Leave(string animation)
    {
        var track = Animation(animation) is { } leaving ? skeletonAnimation!.Set(0, leaving, false) : null;
        if (track == null) Hide(null);
        else track.OnComplete += Hide;
        return track;
    }

    protected void Hide(RigTrack? track)
    {
        GameObject.SetActive(false);
        SetSortingLayer(SortingLayer.Characters);
    }

    /// He may have gone unseen, and his next entrance is in slow motion: he would be faint until its end.
    protected override void OnDisabled() => look.Alpha = 1;

    protected override void OnDestroyed() => Tweens.Kill(this);
}
