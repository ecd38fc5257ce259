namespace Trovanites.Game;

/// The digits of rune levels: 0 to 9, then the narrower tens of 10 to 19 and of 20 to 29. White, to take a colour.
public static class NumberSpriteDictionary
{
    const int Tens = 9;

    public static Sprite? GetSprite(int index) => Art.In(Application.ContentFolder).Find($"runes/level-{index}");
    public static Sprite? GetTens(int tens) => GetSprite(tens < 3 ? Tens + tens : tens);
}
