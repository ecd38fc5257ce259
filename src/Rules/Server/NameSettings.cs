using System.Collections.Immutable;

namespace Trovanites.Rules;

/// `RivalNames` appear in tournament rooms. A player's name may not contain a blocked word.
public sealed record NameSettings(ImmutableArray<string> RivalNames, ImmutableArray<string> BlockedWords);
