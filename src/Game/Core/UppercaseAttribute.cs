namespace Trovanites.Game;

/// Marks texts that designers write in capitals.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class UppercaseAttribute : Attribute;
