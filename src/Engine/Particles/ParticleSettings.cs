using System.Collections.Concurrent;

namespace Trovanites.Engine;

/// Where particles are born. From a point, disc or ring they leave in all directions; from a rectangle or cone along `Direction`.
public enum EmitShape { Point, Disc, Ring, Rectangle, Cone }

public readonly record struct Burst(int Count, float Time = 0);

/// Look and motion of a particle system, in units, seconds and degrees counter-clockwise. Lists over life are evenly spaced.
public sealed record ParticleSettings
{
    static readonly ConcurrentDictionary<string, Dictionary<string, ParticleSettings>> Folders = new();

    public float Duration { get; init; } = 1;
    public bool Loop { get; init; }
    public float Delay { get; init; }
    /// Births a second.
    public float Rate { get; init; }
    public Burst[] Bursts { get; init; } = [];
    public int Most { get; init; } = 100;

    public EmitShape Shape { get; init; }
    /// Of disc, ring and the foot of a cone.
    public float Radius { get; init; }
    public float Width { get; init; }
    public float Height { get; init; }
    public float Direction { get; init; } = 90;
    public float Spread { get; init; }

    public ValueRange Life { get; init; } = 1;
    public ValueRange Speed { get; init; } = 0;
    /// The width of the picture.
    public ValueRange Size { get; init; } = 20;
    public ValueRange Turn { get; init; } = 0;
    public ValueRange Spin { get; init; } = 0;
    public float Gravity { get; init; }
    /// Share of the speed lost in a second, as a rate: 1 leaves 37 %.
    public float Drag { get; init; }

    public Color Color { get; init; } = Color.White;
    public float[] Sizes { get; init; } = [1];
    public Color[] Colors { get; init; } = [Color.White];
    /// Several are shown one after another over a life.
    public string[] Pictures { get; init; } = ["effects/glow"];
    public bool Additive { get; init; }
    /// Particles stay where they were when the emitter moves.
    public bool World { get; init; }
    /// Above 0 the picture lies along the motion, begins at the particle and is this many times longer.
    public float Stretch { get; init; }

    public static IEnumerable<string> Names => All.Keys;
    static Dictionary<string, ParticleSettings> All =>
        Folders.GetOrAdd(Application.ContentFolder, static folder => ContentTable.Read<ParticleSettings>(folder, "effects"));

    /// From content/effects, where entries have their names.
    public static ParticleSettings Load(string name) => All.GetValueOrDefault(name) ?? throw new ArgumentException($"There is no effect '{name}'");
}
