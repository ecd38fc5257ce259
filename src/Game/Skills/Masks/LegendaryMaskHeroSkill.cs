namespace Trovanites.Game;

/// What a legendary mask lets its hero do while he wears it.
public abstract class LegendaryMaskHeroSkill : HeroSkill, HeroUltimateSkill.IUltiSkillModifier
{
    readonly List<MaskSkillSign> signs = [];

    public int ID { get; internal set; }
    /// The hero wears the mask. `IsActive`: its effect is on.
    public bool IsEquip { get; set; }

    /// Stands on the sign that shows the skill at work.
    protected abstract string Picture { get; }

    public virtual float GetUltiModifier() => 0;
    public virtual float GetExtraUltiModifier() => 0;

    protected virtual void Listen() { }
    protected virtual void StopListening() { }

    public virtual void ToggleEquip(bool on)
    {
        bool isNew = on != IsEquip;
        IsEquip = on;
        if (on) ActivateEffect();
        else DeactivateEffect();
        if (!isNew) return;
        if (on) Listen();
        else StopListening();
    }

    /// False when it was on already; overrides stop then.
    public virtual bool ActivateEffect()
    {
        if (IsActive) return false;
        return IsActive = true;
    }

    public virtual bool DeactivateEffect()
    {
        if (!IsActive) return false;
        IsActive = false;
        return true;
    }

    /// A golden sign over whoever it serves or strikes.
    public void ShowOn(Character who)
    {
        if (!who.Exists() || who.CurrentState < Character.State.Alive || signs.Exists(s => s.IsOver(who))) return;
        var sign = signs.Find(static s => !s.GameObject.ActiveSelf);
        if (sign == null) signs.Add(sign = MaskSkillSign.Build(Caster, Picture));
        sign.Play(who);
    }

    protected override void OnDestroyed()
    {
        DeactivateEffect();
        if (IsEquip) StopListening();
        foreach (var sign in signs) if (sign.Exists()) sign.GameObject.Destroy();
    }
}
