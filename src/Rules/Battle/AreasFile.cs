/*
 * Turns written areas into `AreaSettings`. The public `Build` crosses each area with each line-up,
 * so 2 areas and 3 line-ups give 2 results of 3 groups each. The private `Build` makes one such
 * group from the waves that the area names and the line-up's template names.
 */
using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// Areas as they are written: each names a species and a set of waves, and fields every line-up.
sealed record AreasFile(
    JesterSettings Jester, AreasFile.WaveSets Waves, [MinLength(1)] ImmutableArray<AreasFile.LineUp> LineUps,
    [MinLength(1)] ImmutableArray<AreasFile.Area> AllAreaSettings, ImmutableArray<AreasFile.Area> BeginnerAreaSettings)
{
    public enum WaveKind { First, Second, Third, Common }
    public sealed record WaveSets(WaveSet First, WaveSet Second, WaveSet Third, WaveSet Common);
    public sealed record LineUp([MinLength(1)] ImmutableArray<string> Small, [MinLength(1)] ImmutableArray<string> Normal, [MinLength(1)] ImmutableArray<string> MiniBosses, string Boss);
    public sealed record Area(MonsterSpecies Species, WaveKind Waves);

    public ImmutableArray<AreaSettings> Build(ImmutableArray<Area> areas) =>
        [.. areas.Select(a => new AreaSettings(a.Species, [.. LineUps.Select(l => Build(a, l))]))];

    AreaSettings.MonsterWaveGroup Build(Area area, LineUp lineUp)
    {
        // Lower-cased without regard to the machine's culture, so that paths are the same
        // everywhere: `Reptile` and "small1" give "monsters/reptile/small1".
        string Path(string rank) => $"monsters/{area.Species.ToString().ToLowerInvariant()}/{rank}";
        var waves = area.Waves switch
        {
            WaveKind.First => Waves.First,
            WaveKind.Second => Waves.Second,
            WaveKind.Third => Waves.Third,
            WaveKind.Common => Waves.Common,
            _ => throw new ArgumentOutOfRangeException(nameof(area), area.Waves, null),
        };
        // The groups of an area share one `WaveSet` object; only the template paths differ between
        // line-ups.
        return new(waves, [.. lineUp.Small.Select(Path)], [.. lineUp.Normal.Select(Path)], [.. lineUp.MiniBosses.Select(Path)], Path(lineUp.Boss));
    }
}
