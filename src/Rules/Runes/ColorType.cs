namespace Trovanites.Rules;

/// Of a rune.
public enum ColorType { Red, Blue, Green }
