namespace Trovanites.Game;

/// Works with every hit of what the hero throws back.
public abstract class DeflectMaskSkill : LegendaryMaskHeroSkill
{
    DeflectDamagePassiveSkill? Deflecting => Get<DeflectDamagePassiveSkill>();

    protected override void Listen() => Deflecting?.OnDeflect += Skill_OnDeflect;
    protected override void StopListening() => Deflecting?.OnDeflect -= Skill_OnDeflect;
    protected abstract void Skill_OnDeflect(Character target);
}
