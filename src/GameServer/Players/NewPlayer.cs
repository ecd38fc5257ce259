/*
 * Fills a new player's state with a default mask for each hero, plus one mask and one rune for the
 * lessons. DefaultMask also serves PlayerLoad, when a save wears a default mask that the state
 * lacks.
 */
namespace Trovanites.GameServer;

/// What everybody starts with. The game hides the lessons' mask and rune until their milestones.
static class NewPlayer
{
    public static void Equip(Turn turn)
    {
        foreach (var hero in turn.Content.Heroes) turn.State.Masks.Put(DefaultMask(turn, hero));
        turn.State.Masks.Put(new()
        {
            id = LessonItems.Id, heroId = LessonItems.MaskHero, skin = LessonItems.MaskSkin, rarity = RarityType.Rare, iLevel = 1, runeBonuses = turn.RuneColors(),
            rollable = Chances.Distinct(turn.Random, turn.Content.Masks.RollableFor(Element.Neutral), 2),
        });
        // The same id as the lesson mask's, but kept among the runes.
        turn.State.Runes.Put(new() { id = LessonItems.Id, color = ColorType.Red, shape = ShapeType.Round, level = 1 });
    }

    public static MaskReturnData DefaultMask(Turn turn, HeroSettings hero) =>
        new() { id = hero.DefaultMaskId, heroId = hero.HeroId, iLevel = 1, rollable = [turn.Content.Masks.DefaultMaskRollableBonus.Stat], runeBonuses = turn.RuneColors() };
}
