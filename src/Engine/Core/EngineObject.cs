using System.Diagnostics.CodeAnalysis;

namespace Trovanites.Engine;

/// Base of game objects and components. A destroyed one stays readable; ask `Exists()` before relying on it.
public abstract class EngineObject
{
    internal bool Destroyed;
}

public static class EngineObjects
{
    /// False for null and for destroyed objects.
    public static bool Exists([NotNullWhen(true)] this EngineObject? o) => o is { Destroyed: false };
}
