namespace Trovanites.Game;

partial class BuffAllyDodgeSkill
{
    internal override void Build()
    {
        base.Build();
        fog = Caster.AddEffect("skill-fog", "skill-bits-mouse");
    }
}
