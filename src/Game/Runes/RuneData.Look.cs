namespace Trovanites.Game;

partial class RuneData
{
    const int LevelsPerSetting = 4, HighestSetting = 6;

    static readonly string[] Shapes = ["diamond", "round", "hexagon"];

    /// What surrounds the stone grows every four levels. White, to take a colour; the first levels have none.
    public Sprite? SettingSprite =>
        Math.Clamp((Level + LevelsPerSetting - 1) / LevelsPerSetting, 1, HighestSetting) is var setting and > 1 ? Art.Sprite($"runes/{Shapes[(int)Shape]}-{setting}") : null;

    /// The level's digits; the second is missing below 10.
    public (Sprite? First, Sprite? Second) NumberSprites => Level < 10
        ? (NumberSpriteDictionary.GetSprite(Level), null)
        : (NumberSpriteDictionary.GetTens(Level / 10), NumberSpriteDictionary.GetSprite(Level % 10));

    /// An empty slot.
    public static Sprite? EmptySprite(ShapeType shape) => Art.Sprite($"runes/{Shapes[(int)shape]}-empty");
    /// Around a chosen one.
    public static Sprite? HighlightSprite(ShapeType shape) => Art.Sprite($"runes/{Shapes[(int)shape]}-frame");
    public static Sprite? LightSprite(ShapeType shape) => Art.Sprite($"runes/{Shapes[(int)shape]}-light");
}
