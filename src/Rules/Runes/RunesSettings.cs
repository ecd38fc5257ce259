using System.Collections.Immutable;

namespace Trovanites.Rules;

/// `RuneMasteryExpReq`: the experience in all that each further mastery rank takes.
public sealed record RunesSettings(ImmutableArray<RuneSettings> AllRuneSettings, ImmutableArray<int> RuneMasteryExpReq)
{
    public RuneSettings this[ColorType color, ShapeType shape] => AllRuneSettings.First(r => r.Color == color && r.Shape == shape);

    /// From 1 on.
    public int RankAt(int experience)
    {
        int rank = 1;
        foreach (int needed in RuneMasteryExpReq)
        {
            if (experience < needed) break;
            rank++;
        }
        return rank;
    }
}
