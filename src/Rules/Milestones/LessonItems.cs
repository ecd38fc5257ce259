namespace Trovanites.Rules;

/// The mask and the rune that the first lessons are about. Everybody has them from the beginning; the game hides them until their milestones.
public static class LessonItems
{
    /// The server numbers what it gives from `FirstFreeId` on.
    public const int Id = 50, FirstFreeId = 101;

    public const int MaskHero = HeroSettings.Dog, MaskSkin = 1;
}
