/*
 * Chooses and places the particles for a breaking mask, in the battle or on the boss's icon. Both
 * methods pick a template by species and return null when none fits or no effect can be had.
 */
namespace Trovanites.Game;

partial class EffectManager
{
    /// Null for those that wear none.
    public GameObject? CreateMonsterMaskBreakEffect(Monster? monster, Vector3 position)
    {
        // The type matters only when the species is None; a golden reptile breaks a reptile's
        // mask. A null monster falls to the last case.
        var effect = monster?.Species switch
        {
            MonsterSpecies.Reptile => monsterReptMaskBreakEffect,
            MonsterSpecies.Fish => monsterFishMaskBreakEffect,
            MonsterSpecies.Amphibian => monsterAmphibianMaskBreakEffect,
            MonsterSpecies.Insect => monsterInsectMaskBreakEffect,
            MonsterSpecies.None => monster.Type switch
            {
                MonsterType.Golden => monsterSparkMaskBreakEffect,
                MonsterType.Void => monsterVoidMaskBreakEffect,
                MonsterType.Jester => monsterJesterMaskBreakEffect,
                MonsterType.Mask => monsterMaskMaskBreakEffect,
                _ => null,
            },
            _ => null,
        };
        // Front is added to the depth here, so Z 200 becomes 150.
        return effect == null ? null : Take(effect, position + new Vector3(0, 0, Front))?.GameObject;
    }

    /// On the icon of the boss.
    public GameObject? CreateUIBossMaskBreakEffect(MonsterSpecies species, Transform at, bool isJester)
    {
        // The jester's mask goes before any species.
        var effect = isJester ? uiJesterMaskBreakEffect : species switch
        {
            MonsterSpecies.Reptile => uiReptMaskBreakEffect,
            MonsterSpecies.Fish => uiFishMaskBreakEffect,
            MonsterSpecies.Amphibian => uiAmphibianMaskBreakEffect,
            MonsterSpecies.Insect => uiInsectMaskBreakEffect,
            _ => null,
        };
        if (effect == null || EffectPool.Next(effect) is not { } broken) return null;
        // Parent first: the anchored position and local depth set below are measured from it.
        broken.Transform.SetParent(at);
        broken.Rectangle.AnchoredPosition = Vector2.Zero;
        broken.Transform.SetLocalPositionZ(0);
        return broken.GameObject;
    }
}
