namespace Trovanites.Game;

/// Colours by their use.
public static class Palette
{
    public static readonly Color Ink = Color.Hex("#1B1532"), Ground = Color.Hex("#2A2052"), Raised = Color.Hex("#4A3C89"), Edge = Color.Hex("#8A74DC"),
        Soft = Color.Hex("#C3B8EE"), Gold = Color.Hex("#FFD95E"), TooDear = Color.Hex("#FF9A9A"), Good = Color.Hex("#6FDC6A"), Harm = Color.Hex("#FF5A5F"), Hint = Color.Hex("#5C9BFF"),
        /// Of heroes that are still locked.
        Locked = new(0.12f, 0.13f, 0.17f);

    public static Color Of(RarityType rarity) => rarity switch
    {
        RarityType.Rare => Color.Hex("#4FA8FF"),
        RarityType.Epic => Color.Hex("#C06BFF"),
        RarityType.Legendary => Color.Hex("#FFB52E"),
        _ => Color.Hex("#B8C0D4"),
    };

    public static Color Of(Element element) => element switch
    {
        Element.Ice => Color.Hex("#7FE3FF"),
        Element.Electric => Color.Hex("#FFE45C"),
        Element.Fire => Color.Hex("#FF6B3D"),
        _ => Color.Hex("#D9D4C7"),
    };
}
