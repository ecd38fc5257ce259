/*
 * Builds the effects for the quake: hit marks, a backdrop and a fixed pool of spike groups that
 * RaiseSpikes draws from.
 */
namespace Trovanites.Game;

partial class DamageAndWeakenAllEnemySkill
{
    /// One for each enemy, and those on the way to them.
    const int MostSpikes = 4 + SpikesOnTheWay;

    protected override Template<ProjectileEffect>?[] Shots =>
    [
        Thrown(),
        Thrown(1.2f, "skill-trail-dust"),
        SkillShot.Template("skills/quake", 1, 0, "skill-trail-dust"),
        SkillShot.Template("skills/quake", 1.2f, 0, "skill-trail-dust"),
        SkillShot.Template("skills/quake", 1.6f, 0, "skill-trail-dust"),
    ];

    internal override void Build()
    {
        base.Build();
        // Strike takes index 0 for chains of 3 and 4, and index 1 for 5.
        hitEffects = [Caster.AddEffects("skill-hit-heavy", "skill-bits-bear"), Caster.AddEffects("skill-burst", "skill-bits-bear")];
        spikeEffects = [.. Enumerable.Range(0, MostSpikes).Select(_ => Spikes())];
        backdrop = Backdrop.Add(Caster, "skills/bear-backdrop");
    }

    BearSpikeEffect Spikes()
    {
        var group = new GameObject("Spikes", Transform).Add<BearSpikeEffect>();
        group.spikes = new Transform[3];
        for (int i = 0; i < group.spikes.Length; i++)
        {
            group.spikes[i] = new GameObject("Spike", group.Transform).Transform;
            // Side by side at x -60, 0 and 60, each a little lower and at a smaller z than the one
            // before.
            group.spikes[i].LocalPosition = new(60 * i - 60, -10 * i, -2 - i);
            var spike = group.spikes[i].WorldPicture("skills/spike");
            // Lifted by half its height so that its foot sits on the pivot.
            spike.Transform.LocalPosition = new(0, spike.Size.Y / 2, 0);
        }
        (group.toScale, group.toScale2, group.duration, group.waitDuration) = (new(0.4f), new(0.55f), new(0.08f, 0.14f), 0.6f);
        // Inactive marks a group as free; RaiseSpikes looks for just that.
        group.GameObject.SetActive(false);
        return group;
    }
}
