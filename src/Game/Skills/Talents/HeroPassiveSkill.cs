namespace Trovanites.Game;

/// A talent at work. It is on from level 1, unless it has a condition of its own.
public abstract class HeroPassiveSkill : HeroSkill
{
    /// Strengthens another talent; 0 while it is off.
    public interface IPassiveSkillEffectModifier
    {
        float GetModifier();
    }

    internal PassiveSkillSettings skillSettings = null!;

    public PassiveSkillSettings Settings => skillSettings;
    public HeroData.PassiveSkill? Data { get; private set; }
    public bool IsDataInit { get; private set; }
    public int Level => Data?.Level ?? 0;

    /// Learned, and the hero lives.
    protected bool IsReady => Level > 0 && Caster.CurrentState == Character.State.Alive;
    protected virtual bool Condition => Level > 0;

    /// In the order of the description.
    protected virtual TalentValue[] Values => [];

    public virtual void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        if (data == null) Log.Error("InitPassiveSkill passiveSkillData should not be null! " + GameObject.Name);
        Data = data;
        data?.OnLevelUpdated += Upgrade;
        IsDataInit = true;
    }

    protected override void OnDestroyed()
    {
        DeactivateEffect();
        Data?.OnLevelUpdated -= Upgrade;
    }

    protected virtual void Upgrade()
    {
        UpdateEffect();
        CheckEffectState();
    }

    public virtual void CheckEffectState()
    {
        if (Condition) ActivateEffect();
        else DeactivateEffect();
    }

    /// False when it was on already; overrides stop then.
    public virtual bool ActivateEffect()
    {
        if (IsActive) return false;
        // The level may have come from a save, which tells nobody.
        UpdateEffect();
        return IsActive = true;
    }

    public virtual bool DeactivateEffect()
    {
        if (!IsActive) return false;
        IsActive = false;
        return true;
    }

    protected virtual void UpdateEffect() { }

    public override string[] GetValueString() => GetValueString(Level);
    public virtual string[] GetValueString(int level) => Values is { Length: > 0 } values ? Array.ConvertAll(values, v => v.TextAt(level)) : [""];
    public virtual string[] GetNextLevelValueString() => Values is { Length: > 0 } values ? Array.ConvertAll(values, static v => v.GainText) : [""];
}
