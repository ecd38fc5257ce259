namespace Trovanites.Game;

/// The great moment of a hero: the battle slows, he and his spirit animal stand in the light.
public abstract class HeroUltimateSkill : HeroSkill
{
    /// How a legendary mask changes an ultimate; 0 for not at all.
    public interface IUltiSkillModifier
    {
        float GetUltiModifier();
        float GetExtraUltiModifier();
        void ShowOn(Character who);
    }

    /// Unscaled seconds.
    const float SPOTLIGHT_DURATION = 2, FadeDuration = 0.2f;

    AudioItem ultimateAudio;
    RigAnimation? animationReference;
    IUltiSkillModifier? ultiSkillModifier;
    protected VisualEffectSequence visualEffectSequence = null!;

    public event Action? OnActivated, OnDeactivated;

    protected PersonaController? Persona => Caster.PersonaController;
    protected bool IsCasterAlive => Caster.CurrentState == Character.State.Alive;
    protected float Modifier => ultiSkillModifier?.GetUltiModifier() ?? 0;
    protected float ExtraModifier => ultiSkillModifier?.GetExtraUltiModifier() ?? 0;

    /// At 30 a second.
    protected virtual float PersonaEntranceFrame => 25;

    /// Tells that this fighter owes something to the mask.
    protected void ShowMask(Character who) => ultiSkillModifier?.ShowOn(who);

    public void RegisterSkillModifier(IUltiSkillModifier modifier) => ultiSkillModifier = modifier;

    internal override void Build()
    {
        ultimateAudio = Caster.HeroSettings.Sound("ULTIMATE");
        animationReference = Caster.HeroSettings.SkeletonDataAsset.Animation("ultimate");
        visualEffectSequence = new GameObject("Ultimate", Transform).Add<VisualEffectSequence>();
        visualEffectSequence.ignoreTimeScale = true;
    }

    protected override void Init() => visualEffectSequence.AddCallbackByFrame(PersonaEntranceFrame, BringPersona);

    /// Unless the hero has fallen meanwhile.
    void BringPersona()
    {
        if (Caster.IsUltiActive) Persona?.Activate();
    }

    public virtual void Activate()
    {
        IsActive = true;
        OnActivated.Raise();
        StartRoutine(SlowTime(SPOTLIGHT_DURATION));
        AudioManager.Instance.PlayAudio(ultimateAudio);
    }

    public virtual void Deactivate()
    {
        if (!IsActive) return;
        IsActive = false;
        OnDeactivated.Raise();
    }

    /// The hero fell or got stuck before the ultimate took effect.
    public virtual void Abort()
    {
        if (Persona is { IsActive: true } persona) persona.Deactivate();
        End();
    }

    protected void End()
    {
        Caster.ToggleUltiActive(false);
        Deactivate();
    }

    /// What the hero does in all ultimates; the spirit animal comes with the sequence.
    protected RigTrack? Cast()
    {
        Caster.UpdateActionState(Hero.ActionState.UltimateAnimation);
        Caster.ToggleUltiActive(true);
        visualEffectSequence.PlaySequence();
        return Caster.PlayAnimationAndIdle(animationReference, false).action;
    }

    /// The dead stay down.
    protected void EndCast()
    {
        if (IsCasterAlive) Caster.UpdateActionState(Hero.ActionState.Idle);
    }

    protected virtual IEnumerator<Wait> SlowTime(float duration)
    {
        SetSortingLayer(SortingLayer.OnTop);
        GameViewManager.Instance.PlayUltimateOverlayAndSlowTime(duration, FadeDuration, FadeDuration);
        SetAnimationStateTimeScale(1 / Clock.Scale);
        yield return Wait.RealSeconds(duration);
        SetSortingLayer(SortingLayer.Characters);
        SetAnimationStateTimeScale(1);
    }

    /// A team burst has a light of its own.
    protected virtual void SetSortingLayer(SortingLayer sortingLayer)
    {
        if (GameViewManager.Instance.IsTeamBurstRunning) return;
        Caster.ChangeToSortingLayer(sortingLayer);
        Persona?.SetSortingLayer(sortingLayer);
    }

    protected virtual void SetAnimationStateTimeScale(float timeScale)
    {
        Caster.SetAnimationSpeed(timeScale);
        Persona?.SetAnimationStateTimeScale(timeScale);
    }
}
