/*
 * Holds a sprite's shader values, set by the number that ShaderProperty.Id finds for a name.
 * Ink.Of packs most of them into the vertices, while Fill reaches the renderer as its visible
 * share.
 */
namespace Trovanites.Engine;

/// Values of one sprite that the shader reads.
public sealed class PropertyBlock
{
    internal float Invert, Grayscale, Fill = 1, FillAlpha;
    internal Color Black = Color.Black, Tint = Color.White;

    public void SetFloat(int id, float value)
    {
        // The cases here and in SetColor are positions in ShaderProperty.Names, so that order must
        // not change without them. Numbers from 6 up are refused by both setters.
        switch (id)
        {
            case 0: Invert = value; break;
            case 1: Grayscale = value; break;
            case 2: Fill = value; break;
            case 3: FillAlpha = value; break;
            default: throw new ArgumentException($"{ShaderProperty.Name(id)} is no number");
        }
    }

    public void SetColor(int id, Color value)
    {
        switch (id)
        {
            case 4: Black = value; break;
            case 5: Tint = value; break;
            default: throw new ArgumentException($"{ShaderProperty.Name(id)} is no colour");
        }
    }
}

public static class ShaderProperty
{
    static readonly string[] Names = ["_InvertThreshold", "_GrayscaleThreshold", "_Fill", "_FillAlpha", "_Black", "_Color", "_AtlasPosition",
        "_OutlineColor", "_UnderlayColor", "_UnderlayDilate", "_UnderlaySoftness"];

    /// <summary>
    /// IndexOf gives -1 for an unknown name, which ends in the exception.
    /// </summary>
    public static int Id(string name) => Array.IndexOf(Names, name) is var id and >= 0 ? id : throw new ArgumentException($"The shader has no property '{name}'");
    public static string Name(int id) => Names[id];
}
