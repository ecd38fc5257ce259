/*
 * Builds the shooter and three portals, which stay hidden until a dodge shows one.
 */
namespace Trovanites.Game;

partial class AttackWhenAnyHeroDodgePassiveSkill
{
    internal override void Build()
    {
        projectileController = Caster.AddShooter("hand", Thrown(1, "skill-trail"));
        // The shots start at a portal, so there is no flash at the hand.
        projectileController.staticEffectOnSpawnPoint = null;
        portalEffects = [Portal(0), Portal(1), Portal(2)];
    }

    GameObject Portal(int index)
    {
        var portal = FighterEffect.Add(Transform, "skill-portal", 240 + 90 * index);
        // Side by side at -90, -30 and 30.
        portal.Transform.SetLocalPositionX(-90 + 60 * index);
        (portal.StartColor, portal.PlaysWhenShown) = (Caster.HeroSettings.LinkColor, true);
        // Hiding a finished portal also marks it as free for the next dodge.
        portal.GameObject.Add<HideWhenOver>();
        portal.GameObject.SetActive(false);
        return portal.GameObject;
    }

    sealed class HideWhenOver : Component
    {
        protected override void OnUpdate()
        {
            if (!Get<ParticleSystem>()!.IsAlive) GameObject.SetActive(false);
        }
    }
}
