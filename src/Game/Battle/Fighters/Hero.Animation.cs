/*
 * Moves the hero's skeleton and what goes with it: aim, death look, bars, skin and speed. Callers
 * play animations on numbered tracks, mostly track 0, where an idle can be queued behind an
 * action. The start of a track moves the aim bone towards a target, or back when the idle begins.
 * Death and revival play their animations while deathAnimationThreshold fades the look to grey and
 * back. Without a skeleton or an animation the play methods do nothing and return null.
 */
namespace Trovanites.Game;

partial class Hero
{
    /// Of the skeleton: the body lies behind the mask, the front arm before it.
    const int MaskPart = 1;
    static readonly int invertProp = ShaderProperty.Id("_InvertThreshold"), grayscaleProp = ShaderProperty.Id("_GrayscaleThreshold");
    static readonly Vector3 DownToFallen = new(-55, -125, 0);
    const float AimTime = 0.3f, AimBackTime = 0.8f, FadeTime = 0.5f, BarsFadeTime = 0.15f;

    /// <summary>
    /// Threshold 0 is the living look and 1 the fallen one. The speed is kept here also during a
    /// pause, so that it can be put back.
    /// </summary>
    float deathAnimationThreshold, animationSpeed = 1;
    bool isAnimationPaused;
    RigBone? targetBone;
    CanvasGroup? barsLook;
    Vector2 targetBoneSetupPosition;

    /// Skills that aim at a point set it; zero aims at the target.
    public Vector3 BoneAimTarget { get; set; }

    public RigTrack? PlayAnimation(RigAnimation? animation, bool loop, int trackIndex = 0) =>
        animation == null ? null : heroSkeleton?.Set(trackIndex, animation, loop);
    public RigTrack? QueueAnimation(RigAnimation? animation, bool loop, float delay = 0) =>
        animation == null ? null : heroSkeleton?.Queue(0, animation, loop, delay);

    /// <summary>
    /// Plays the action once and queues the looping idle on the same track. Without an action the
    /// idle is still queued, and only the first result is null.
    /// </summary>
    public (RigTrack? action, RigTrack? idle) PlayAnimationAndIdle(RigAnimation? animation, bool ignoreTimescale)
    {
        var action = PlayAnimation(animation, false);
        action?.TimeScale = ignoreTimescale ? 1 : DebugTools.animationTimeScale;
        return (action, QueueAnimation(heroSettings.IdleAnimationAsset, true));
    }

    public void TogglePauseAnimation(bool on)
    {
        isAnimationPaused = on;
        SetAnimationSpeed(animationSpeed);
    }

    /// A pause holds him at any speed.
    public void SetAnimationSpeed(float speed)
    {
        animationSpeed = speed;
        // Set to speed 3 during a pause, the skeleton stays at 0; TogglePauseAnimation(false) then
        // comes back here and gives it 3.
        heroSkeleton?.TimeScale = isAnimationPaused ? 0 : speed;
    }

    public void ChangeToSortingLayer(SortingLayer layer) => heroSkeleton?.Layer = layer;

    void FindAimBone()
    {
        if (targetBoneName == "" || heroSkeleton?.Bone(targetBoneName) is not { } bone) return;
        // Brings the bone to its setup pose before the position is read, as that position is where
        // the aim returns to.
        bone.Reset();
        targetBone = bone;
        targetBoneSetupPosition = bone.Position;
    }

    /// <summary>
    /// Does nothing for a hero without an aim bone. Another animation than the idle pulls the bone
    /// to its aim in 0.3 seconds, the idle lets it back in 0.8.
    /// </summary>
    void AnimationState_Start(RigTrack track)
    {
        if (targetBone == null) return;
        if (track.Animation == heroSettings.IdleAnimationAsset)
        {
            Tweens.Kill(targetBone);
            targetBone.MoveTo(targetBoneSetupPosition, AimBackTime).Ease(Ease.InOutSine);
            return;
        }
        // Reading CurrentTarget can pick a new target and raise OnTargetSwitched, even when
        // BoneAimTarget then decides the aim.
        var target = CurrentTarget;
        if (target == null && BoneAimTarget == Vector3.Zero) return;
        Tweens.Kill(targetBone);
        // The target can't be null here: without a set point, the test above has already returned.
        var aim = BoneAimTarget != Vector3.Zero ? BoneAimTarget : target!.BodyPoint;
        targetBone.MoveTo(heroSkeleton!.ToSkeleton(aim), AimTime).Ease(Ease.InOutSine);
    }

    /// The fallen turn grey, and all but their masks inverted.
    public void UpdateRendererProperty(float threshold)
    {
        // Without a skeleton the count is null, the comparison is false and the loop doesn't run.
        for (int i = 0; i < heroSkeleton?.Parts.Count; i++)
        {
            var properties = heroSkeleton.Parts[i].Properties;
            properties.SetFloat(invertProp, i == MaskPart ? 0 : threshold);
            properties.SetFloat(grayscaleProp, threshold);
        }
    }

    /// <summary>
    /// Starts from the threshold reached so far, so a hero revived at 0.6 fades from 0.6 to 0
    /// without a jump.
    /// </summary>
    void FadeTo(float threshold) =>
        Tweens.Make(this, static h => h.deathAnimationThreshold, static (h, v) => h.UpdateRendererProperty(h.deathAnimationThreshold = v), threshold, FadeTime).Id(this);

    public override void PlayDeathAnimation()
    {
        base.PlayDeathAnimation();
        PlayDeathAnimationSpecial();
        FadeTo(1);
    }

    /// Who leaps would hide his face behind them.
    void FadeBars(bool isOut)
    {
        if (barsLook == null) return;
        Tweens.Kill(barsLook);
        barsLook.FadeTo(isOut ? 0 : 1, BarsFadeTime).Unscaled().Id(barsLook);
    }

    /// They go down and up with him, so that it is seen who returns when.
    void PlaceBars(bool isAtOnce)
    {
        if (uiContainer == null || heroSkeleton == null) return;
        var bars = uiContainer.Transform;
        // Keeps the present place: the bars are first put at their goal to learn where it is, then
        // set back here and moved there over half a second.
        var from = bars.LocalPosition;
        // Reads the current state, so the state has to be changed before this is called.
        bool lies = CurrentState == State.Dead;
        Tweens.Kill(uiContainer);
        PlaceBars(heroSkeleton.Data.Height * heroSkeleton.Transform.LocalScale.Y);
        if (lies) bars.LocalPosition += DownToFallen;
        // The number is hidden while he lies, also when the bars are placed at once.
        healthText?.GameObject.SetActive(!lies);
        if (isAtOnce) return;
        var to = bars.LocalPosition;
        bars.LocalPosition = from;
        bars.LocalMoveTo(to, FadeTime).Id(uiContainer);
    }

    /// Without the fade.
    public void PlayDeathAnimationSpecial()
    {
        PlayAnimation(heroSettings.DeathAnimationAsset, false);
        QueueAnimation(heroSettings.DeathIdleAnimationAsset, true);
    }

    public virtual void PlayReviveAnimation()
    {
        PlayAnimationAndIdle(heroSettings.ReviveAnimationAsset, true);
        FadeTo(0);
    }

    /// <summary>
    /// Up ends a pause first, or the skeleton would stand still. Down slows at the pause event and
    /// starts the landing effect after a fixed 1.75 seconds, which doesn't follow the animation if
    /// its length or speed changes.
    /// </summary>
    public RigTrack? PlayPrestigeFloatAnimation(bool isUp)
    {
        heroSkeleton?.Clear(0);
        if (isUp)
        {
            TogglePauseAnimation(false);
            return PlayAnimation(heroSettings.FloatUpAnimationAsset, false);
        }
        var track = PlayAnimation(heroSettings.FloatDownAnimationAsset, false);
        track?.OnEvent += SlowAtHighestPoint;
        Tweens.After(1.75f, PlayLandEffect).Id(this);
        return track;
    }

    void PlayLandEffect() => prestigeLandBasicZoneEffect?.PlayEffect();

    public RigTrack? PlayFloatAndHoldAnimation()
    {
        // Ends what plays on track 0 before the float down takes its place.
        heroSkeleton?.Current(0)?.JumpToEnd();
        var (track, _) = PlayAnimationAndIdle(heroSettings.FloatDownAnimationAsset, false);
        track?.OnEvent += SlowAtHighestPoint;
        return track;
    }

    void SlowAtHighestPoint(RigTrack track, RigEvent moment)
    {
        // Writes the skeleton's speed directly and leaves animationSpeed alone, so the next
        // SetAnimationSpeed or TogglePauseAnimation brings the usual speed back.
        if (moment == heroSettings.PauseEventAsset) heroSkeleton!.TimeScale = 0.25f;
    }

    public void Dress()
    {
        if (heroSkeleton == null) return;
        // The skin is set before the slots are reset, so that the slots are filled from the new
        // one.
        heroSkeleton.Skin = Data.CurrentSkin;
        heroSkeleton.ResetSlots();
    }

    void HeroData_CostumeChanged() => Dress();
    void HeroData_MaskSkinChanged() => heroSkeleton?.ResetSlots();

    public void SetOrbSkillActivatedEffect(bool activate)
    {
        if (activate) orbSkillActivatedEffect?.Restart();
        else orbSkillActivatedEffect?.Stop();
    }
}
