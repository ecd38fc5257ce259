namespace Trovanites.Game;

partial class BuffUltimateSkill
{
    internal override void Build()
    {
        base.Build();
        blessEffects = Caster.AddEffects("skill-bless", "skill-bits-" + Caster.HeroSettings.Key);
    }
}
