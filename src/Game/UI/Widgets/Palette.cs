namespace Trovanites.Game;

/// Colours by their use.
public static class Palette
{
    public static readonly Color Ink = Color.Hex("#1B1532"), Screen = Color.Hex("#1F1842"), Ground = Color.Hex("#2A2052"), Raised = Color.Hex("#4A3C89"), Edge = Color.Hex("#8A74DC"),
        Soft = Color.Hex("#C3B8EE"), Gold = Color.Hex("#FFD95E"), TooDear = Color.Hex("#FF9A9A"), Good = Color.Hex("#6FDC6A"), Harm = Color.Hex("#FF5A5F"), Hint = Color.Hex("#5C9BFF"),
        /// What rests, like a fallen hero's strength.
        Faint = Color.Hex("#8E86B4"),
        /// Of whoever isn't found yet.
        Unfound = Color.Hex("#2B2060");

    public static Color Of(RarityType rarity) => Color.Hex(Content.Masks.ColorOf(rarity));
    public static Color Of(Element element) => Color.Hex(Content.Masks.ColorOf(element));

    /// Red is darker than green for whoever can't tell them apart otherwise.
    public static Color Of(ColorType rune) => rune switch { ColorType.Red => Color.Hex("#E8404C"), ColorType.Blue => Hint, _ => Good };
    public static Color Of(PetStatType family) => family switch { PetStatType.Attack => Harm, PetStatType.Health => Good, _ => Gold };
}
