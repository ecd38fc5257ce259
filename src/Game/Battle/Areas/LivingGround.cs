namespace Trovanites.Game;

/// What moves in a ground: masks sway on their cords, and something drifts through the air.
public static class LivingGround
{
    /// So that the air isn't empty at first.
    const float LookAhead = 6;

    public static void Show(string ground, Rig masks, ParticleSystem air)
    {
        var data = RigData.Load("grounds/" + ground);
        masks.Data = data;
        int track = 0;
        foreach (string name in data.AnimationNames) masks.Set(track++, data.Animation(name)!, true);
        air.Transform.Position = masks.Bone("air")!.WorldPosition with { Z = air.Transform.Position.Z };
        air.Settings = ParticleSettings.Load("ground-" + ground);
        air.Simulate(LookAhead, children: false, restart: true);
    }

    /// The whole ground, on a canvas; gives its hanging masks. `behindTrees` adds what stands far off.
    public static Rig Ground(this Transform parent, string ground, Action<Transform>? behindTrees = null)
    {
        parent.Picture($"backgrounds/{ground}-far");
        behindTrees?.Invoke(parent);
        var masks = parent.Group("Masks").GameObject.Add<Rig>();
        parent.Picture($"backgrounds/{ground}-middle");
        parent.Picture($"backgrounds/{ground}-ground");
        Show(ground, masks, parent.Group("Air").GameObject.Add<ParticleSystem>());
        return masks;
    }
}
