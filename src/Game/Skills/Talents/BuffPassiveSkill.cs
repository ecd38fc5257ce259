namespace Trovanites.Game;

/// A stat while the hero enjoys buffs.
public abstract class BuffPassiveSkill : CountedStatPassiveSkill
{
    protected override bool Condition => Level > 0 && Count > 0;

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnBuffGained += Caster_OnBuffsChanged;
        Caster.OnBuffRemoved += Caster_OnBuffsChanged;
    }

    /// Only a change of the buffs switches it on.
    public override void CheckEffectState()
    {
        if (!Condition) DeactivateEffect();
    }

    void Caster_OnBuffsChanged(Character caster, BuffType type)
    {
        Count = Caster.StatContainer.GetBuffsCount;
        base.CheckEffectState();
    }
}
