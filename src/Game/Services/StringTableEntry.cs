namespace Trovanites.Game;

/// A text that settings of a screen name.
public readonly record struct StringTableEntry(string sheet, string key)
{
    public string GetString() => Language.Get(key, sheet);
}
