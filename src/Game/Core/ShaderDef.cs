namespace Trovanites.Game;

/// Values that colour effects set on single sprites.
public static class ShaderDef
{
    public static readonly int invert = ShaderProperty.Id("_InvertThreshold");
    public static readonly int grayscale = ShaderProperty.Id("_GrayscaleThreshold");
    public static readonly int black = ShaderProperty.Id("_Black");
    public static readonly int color = ShaderProperty.Id("_Color");
}
