/*
 * Stretches a band of parallel blades from the point where the object is first seen to where it is
 * now, so whatever moves the object drives the sweep. Build makes the blades and leaves once,
 * OnEnabled clears the last run, and OnUpdate measures the way anew each frame. After the hold the
 * tails catch up with the object and the leaves stop.
 */
namespace Trovanites.Game;

/// Drawn across the screen, its blades reach from where it began to where it is. They hide the ground while it changes, then follow.
public sealed class StageSweep : Component
{
    const int Blades = 11;
    const float Direction = 137, Across = 2300, Thickness = 520, HoldsFor = 0.8f, FollowTime = 0.4f, Stagger = 0.012f;
    static readonly string[] Shades = ["#2A2052", "#3A2E70", "#4A3C89"];

    public static readonly Template<StageSweep> Template = new("effects/stage-sweep", Build);

    readonly SpriteRenderer[] blades = new SpriteRenderer[Blades];
    ParticleSystem leaves = null!;
    Vector3? start;
    float moving;

    protected override void OnEnabled()
    {
        (start, moving) = (null, 0);
        foreach (var blade in blades) blade.Size = Vector2.Zero;
    }

    protected override void OnUpdate()
    {
        start ??= Transform.Position;
        float way = Vector3.Distance(start.Value, Transform.Position);
        // Time counts only while the object is away from its start, so a wait before the move uses
        // up none of the hold.
        if (way == 0) return;
        moving += Clock.Delta;
        if (moving > HoldsFor) leaves.Stop();
        for (int i = 0; i < Blades; i++)
        {
            // 5 and 11 share no factor, so each blade gets a delay of its own in scattered order:
            // 0, 5, 10, 4 and so on, at most 10 * 0.012 = 0.12 s. The last blade is gone at 0.8 +
            // 0.12 + 0.4 = 1.32 s.
            float followed = Math.Clamp((moving - HoldsFor - i * 5 % Blades * Stagger) / FollowTime, 0, 1), length = way * (1 - followed * followed);
            blades[i].Size = new(length, Thickness);
            // Half the length back keeps the front end at the object while the tail moves.
            blades[i].Transform.LocalPosition = new(-length / 2, blades[i].Transform.LocalPosition.Y, 0);
        }
    }

    static StageSweep Build()
    {
        var sweep = new GameObject("Stage sweep").Add<StageSweep>();
        sweep.Transform.LocalEuler = new(0, 0, Direction);
        for (int i = 0; i < Blades; i++)
        {
            // The blades stand 230 apart, from -1150 to 1150; being 520 thick, they overlap and
            // leave no gap.
            var place = new Vector3(0, Across * (i / (Blades - 1f) - 0.5f), 0);
            sweep.blades[i] = sweep.Transform.WorldPicture("effects/blade", place, color: Color.Hex(Shades[i % Shades.Length]), layer: SortingLayer.OnTop);
        }
        sweep.leaves = new GameObject("Leaves", sweep.Transform).Add<ParticleSystem>();
        (sweep.leaves.Settings, sweep.leaves.Layer) = (ParticleSettings.Load("sweep-leaves"), SortingLayer.OnTop);
        return sweep;
    }
}
