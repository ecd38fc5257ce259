/*
 * Builds the team-wide ring and the leaf circles once, then lets GiveBuffs place a circle for each
 * ally by index.
 */
namespace Trovanites.Game;

/// A green ring runs through the team, and leaves turn at everybody's feet.
partial class BuffAllyAttackSpeedSkill
{
    const float Flat = 0.36f, LeafTurn = 500, LeafTime = 3;

    ParticleSystemEffect[] wave = [], leaves = [];

    internal override void Build()
    {
        base.Build();
        wave = [Caster.AddEffect("ultimate-wave")];
        leaves = Caster.AddEffects("ultimate-leaves");
        foreach (var circle in leaves) circle.Transform.LocalScale = new(1, Flat, 1);
    }

    void TurnLeaves(int index, Vector3 feet)
    {
        leaves.PlayAt(index, feet);
        // Allies past the last circle get no turn.
        if (!leaves.HasIndex(index)) return;
        var circle = leaves[index].effectsParticleSystems[0].Transform;
        // An older turn on this circle is ended first, or two rotations would add up.
        Tweens.Kill(circle);
        circle.RotateBy(LeafTurn, LeafTime).Ease(Ease.Linear);
    }
}
