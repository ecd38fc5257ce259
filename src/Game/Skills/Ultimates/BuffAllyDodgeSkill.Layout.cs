namespace Trovanites.Game;

partial class BuffAllyDodgeSkill
{
    const float BankDepth = -90;
    static readonly Vector3 Flat = new(1.1f, 0.55f, 1);

    /// At the monsters' feet until the ultimate ends.
    ParticleSystemEffect fogBank = null!;

    internal override void Build()
    {
        base.Build();
        fog = Caster.AddEffect("skill-fog", "skill-bits-mouse");
        fogBank = Caster.AddEffect("skill-fog-bank");
        fogBank.Transform.LocalScale = Flat;
        // Behind the figures: nobody has to be looked for.
        fog.effectsParticleSystems[0].Layer = fogBank.effectsParticleSystems[0].Layer = SortingLayer.Default;
    }

    void ShowFog()
    {
        var middle = GameViewManager.Instance.monsterCenterPosition.Position;
        fog.Transform.Position = middle;
        fogBank.Transform.Position = middle + new Vector3(0, BankDepth, 0);
        fog.PlayEffect();
        fogBank.PlayEffect();
    }
}
