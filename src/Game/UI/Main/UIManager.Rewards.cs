namespace Trovanites.Game;

/// How goods of the account are shown when they come.
partial class UIManager
{
    static readonly (Color Top, Color Bottom)[] Shines = [(Color.Hex("#FFFFFF"), Color.Hex("#8FD8FF")), (Color.Hex("#FFF6B8"), Color.Hex("#FFB52E")), (Color.Hex("#FFD0F0"), Color.Hex("#C06BFF"))];
    const float shinyTextCharacterSpacing = 1;

    /// Level 1 to 3 makes a name shine; answers whether it does.
    public static bool SetVipShinyName(Text text, float shinyNameStatAmount)
    {
        int level = (int)shinyNameStatAmount;
        bool shines = level >= 1 && level <= Shines.Length;
        (text.GradientTop, text.GradientBottom) = shines ? Shines[level - 1] : default((Color?, Color?));
        text.LetterSpacing = shines ? shinyTextCharacterSpacing : 0;
        if (shines) text.Color = Color.White;
        return shines;
    }
}
