namespace Trovanites.Game;

/// The digits of rune levels: 0 to 9, then the tens of 10 to 19 and of 20. White, to take a colour.
public static class NumberSpriteDictionary
{
    public static Sprite? GetSprite(int index) => Art.In(Application.ContentFolder).Find($"runes/level-{index}");
}
