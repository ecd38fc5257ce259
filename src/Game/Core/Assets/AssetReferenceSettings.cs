namespace Trovanites.Game;

/// Settings of referenced assets. There are none so far.
public sealed record AssetReferenceSettings;
