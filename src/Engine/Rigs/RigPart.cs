namespace Trovanites.Engine;

/// A stretch of a figure's slots with shader values of its own. Without any it follows those of the whole figure.
public sealed class RigPart
{
    internal PropertyBlock? Own;

    public PropertyBlock Properties
    {
        get => Own ??= new();
        set => Own = value;
    }
}
