/*
 * Ties a talent's settings to the player's record of it, which InitPassiveSkill sets; the other
 * virtual methods do nothing or give one empty string until a subclass overrides them.
 */
namespace Trovanites.Game;

/// A talent at work.
public abstract partial class HeroPassiveSkill : HeroSkill
{
    internal PassiveSkillSettings skillSettings = null!;
    public PassiveSkillSettings Settings => skillSettings;
    public HeroData.PassiveSkill? Data { get; private set; }
    /// <summary>
    /// Without a record the talent counts as level 0.
    /// </summary>
    public int Level => Data?.Level ?? 0;
    public virtual void InitPassiveSkill(HeroData.PassiveSkill? data) => Data = data;
    public virtual void CheckEffectState() { }
    public virtual string[] GetValueString(int level) => [""];
    public virtual string[] GetNextLevelValueString() => [""];
}
