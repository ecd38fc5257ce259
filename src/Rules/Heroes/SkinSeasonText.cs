namespace Trovanites.Rules;

/// The season that a costume or cosmetic mask belongs to.
public sealed record SkinSeasonText(int Index, string StringTableKey, string AnalyticName, SeasonalEvent Season = SeasonalEvent.None);
