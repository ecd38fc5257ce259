namespace Trovanites.Game;

/// Size, font and colour of a text by its use. A plain number works too.
public readonly record struct TextKind(float Size, Font Font, Color Color)
{
    public static readonly TextKind Title = 60, Heading = 54, Name = 46, Amount = 44, Value = 40, Number = 36,
        Words = new(34, Font.Bold, Color.White), Label = new(32, Font.Bold, Palette.Soft), Note = new(28, Font.Bold, Palette.Soft);

    public static implicit operator TextKind(float size) => new(size, size < 34 ? Font.Bold : Font.Black, Color.White);
}
