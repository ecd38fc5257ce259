namespace Trovanites.Game;

/// Builds what `EffectManager` hands out, from entries of content/effects laid over each other.
static class EffectTemplates
{
    /// Before the figure at whose depth it plays.
    const float Nearer = -1;

    /// Without a colour the parts keep their own.
    public static Template<ParticleSystem> Make(string name, string? colour, params string[] parts) => new("effects/" + name, () => Build(name, colour, parts));

    /// For canvases, and for what goes on while the battle is slowed.
    public static Template<ParticleSystem> MakeUnscaled(string name, string? colour, params string[] parts) =>
        new("effects/" + name, () => Unscaled(Build(name, colour, parts)));

    /// Seen while the battle is darkened.
    public static Template<ParticleSystem> MakeOnTop(string name, string? colour, params string[] parts) => new("effects/" + name, () =>
    {
        var effect = Build(name, colour, parts);
        foreach (var system in Systems(effect.GameObject)) system.Layer = SortingLayer.OnTop;
        return effect;
    });

    /// Played and stopped like the effects of skills, and dark until then.
    public static Template<ParticleSystemEffect> MakePlayed(string name, string colour, params string[] parts) => new("effects/" + name, () =>
    {
        var root = Build(name, colour, parts).GameObject;
        var effect = root.Add<ParticleSystemEffect>();
        effect.effectsParticleSystems = Systems(root);
        foreach (var system in effect.effectsParticleSystems) system.PlaysWhenShown = false;
        return effect;
    });

    /// A spirit's face goes to pieces.
    public static Template<ParticleSystem> MakeMaskBreak(string name, string colour, float size = 1) => new($"effects/{name}-mask", () =>
    {
        var effect = Unscaled(Build(name, colour, "mask-flash", "mask-spirit", "mask-splinters", "mask-piece-1", "mask-piece-2", "mask-piece-3", "mask-piece-4"));
        effect.Transform.LocalScale = new(size);
        return effect;
    });

    static ParticleSystem Build(string name, string? colour, params string[] parts)
    {
        var root = GameObject.Rect(name);
        for (int i = 0; i < parts.Length; i++)
        {
            var system = (i == 0 ? root : GameObject.Rect(parts[i], root.Transform)).Add<ParticleSystem>();
            (system.Settings, system.Layer) = (ParticleSettings.Load(parts[i]), SortingLayer.Characters);
            if (colour != null) system.StartColor = Color.Hex(colour);
            if (i > 0) system.Transform.LocalPosition = new(0, 0, Nearer);
        }
        return root.Get<ParticleSystem>()!;
    }

    static ParticleSystem Unscaled(ParticleSystem effect)
    {
        foreach (var system in Systems(effect.GameObject)) system.Unscaled = true;
        return effect;
    }

    public static ParticleSystem[] Systems(GameObject root)
    {
        var systems = new List<ParticleSystem>();
        root.GetInChildren(systems);
        return [.. systems];
    }
}
