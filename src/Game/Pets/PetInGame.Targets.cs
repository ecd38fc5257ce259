/*
 * Turns a skill's target kind into the points where its projectiles and marks go. GetPositions
 * gives one point per fighter or a single point on the orb rail, and LayerOf gives the parent for
 * effects there. LayerOf compares enum order, so canvas targets must stay declared from OrbBar
 * onwards and battle targets before it. A kind without a case yields no points.
 */
namespace Trovanites.Game;

/// Where skills of pets go.
partial class PetInGame
{
    const float AboveBar = 100, HalfBar = 514;

    /// The rail's places lie on a canvas.
    static Transform? LayerOf(TargetCharacter target) => target >= TargetCharacter.OrbBar ? OrbsRailUIView.Instance.EffectLayer : null;

    /// <summary>
    /// The flag only touches the monster cases; heroes are asked for with a fixed true.
    /// </summary>
    static Vector3[] GetPositions(TargetCharacter target, bool includeDeadMonsters)
    {
        var rail = OrbsRailUIView.Instance;
        // The bar's position is its middle: a burst share of 0 gives -514 from there, 0.5 gives 0
        // and 1 gives +514.
        var bar = rail.TeamBurstBarTransform.Position;
        return target switch
        {
            TargetCharacter.AllHeroesBody => Each(HeroesManager.Instance.GetAllTargets(true), static h => h.BodyPoint),
            TargetCharacter.AllHeroesGround => Each(HeroesManager.Instance.GetAllTargets(true), static h => h.Transform.Position),
            TargetCharacter.AllMonstersBody => Each(MonstersManager.Instance.GetAllTargets(includeDeadMonsters), static m => m.BodyPoint),
            TargetCharacter.AllMonstersGround => Each(MonstersManager.Instance.GetAllTargets(includeDeadMonsters), static m => m.Transform.Position),
            TargetCharacter.AllMonstersHead => Each(MonstersManager.Instance.GetAllTargets(includeDeadMonsters), static m => m.HeadPoint?.Position ?? m.BodyPoint),
            TargetCharacter.OrbBar => [bar],
            TargetCharacter.UltiOrb => [rail.UltiSpawnTransform.Position],
            TargetCharacter.Fairy => [rail.FairyPortalParent.Position],
            TargetCharacter.AboveOrbBar => [bar + new Vector3(0, AboveBar, 0)],
            TargetCharacter.TeamBurstBar => [bar + new Vector3(HalfBar * (2 * rail.TeamBurstPercent - 1), 0, 0)],
            _ => [],
        };
    }

    static Vector3[] Each(Character[] fighters, Converter<Character, Vector3> place) => Array.ConvertAll(fighters, place);
}
