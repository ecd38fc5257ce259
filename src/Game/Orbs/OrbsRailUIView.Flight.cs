/*
 * Sends a copy of a tapped orb flying to its owner, with a trail behind it. FlyToOwner borrows a
 * particle and a trail from their pools, makes the particle look like the orb and asks WayTo for
 * target, end scale and time, which depend on the kind of owner. When the sequence completes, both
 * objects go back to their pools, so the tween's end is what ends the loan.
 */
namespace Trovanites.Game;

partial class OrbsRailUIView
{
    const float ORB_PARTICLE_DURATION = 0.2f, ORB_PARTICLE_DURATION_MENU_OPEN = 0.3f, PetFlightTime = 0.4f, PetSize = 0.2f, StrangerFlightTime = 0.1f;

    /// The hero's card stands for him while the menu is open.
    static HeroUIView? ViewOf(Hero hero)
    {
        // Heroes and views are matched by index, so both have to keep the same order. A hero
        // beyond the shorter one gives null, and WayTo then uses his body point in the battle.
        var (heroes, views) = (HeroesManager.Instance.Heroes, HeroesManager.Instance.heroUIViews);
        for (int i = 0; i < heroes.Count && i < views.Length; i++) if (heroes[i] == hero) return views[i];
        return null;
    }

    /// From the battle to the canvas.
    public static Vector3 OnCanvas(Vector3 battlePoint) => Camera.Canvas.ScreenToWorld(Camera.Battle.WorldToScreen(battlePoint));

    (Vector3 Target, float Size, float Time) WayTo(IOrbOwner owner) => owner switch
    {
        Hero hero when UIManager.Instance.IsMenuOpen && ViewOf(hero) is { } view => (view.Transform.Position, 0, ORB_PARTICLE_DURATION_MENU_OPEN),
        Hero hero => (OnCanvas(hero.BodyPoint), 0, ORB_PARTICLE_DURATION),
        Pet pet => (PetsManager.GetPetInGame(pet) is { } figure ? OnCanvas(figure.BodyPosition) : default, PetSize, PetFlightTime),
        _ => (default, 0, StrangerFlightTime),
    };

    Tween FlyToOwner(Orb tapped, IOrbOwner owner)
    {
        var particle = orbParticlePool.GetObject();
        particle.Transform.Position = tapped.Transform.Position;
        particle.SetOrbImage(tapped.GetOrbImage);
        particle.SetRectTransformSizeXY(tapped.GetSize);
        particle.SetRectTransformLocalScale(ORB_ENLARGE_SIZE, true);
        particle.SetGlowRingEffect(tapped.HasGlow, tapped.GlowColor);
        particle.GameObject.SetActive(true);

        var trail = orbParticleTrailPool.GetObject();
        trail.StartColor = owner.OrbChainColor;
        trail.Transform.Position = tapped.Transform.Position;
        trail.GameObject.SetActive(true);

        // Read once at the start, so an owner who moves during the flight isn't followed.
        var (target, size, time) = WayTo(owner);
        return Tweens.Sequence().Append(particle.Transform.ScaleTo(size, time)).Join(particle.Transform.MoveTo(target, time)).Join(trail.Transform.MoveTo(target, time))
            .Unscaled().OnComplete(() =>
            {
                trail.GameObject.SetActive(false);
                orbParticleTrailPool.ReturnObject(trail);
                PutBack(particle, orbParticlePool);
            });
    }

    static void PutBack(OrbParticle particle, GameObjectPool<OrbParticle> pool)
    {
        // A flight leaves the particle at scale 0 or 0.2, so the scale is reset before the next
        // loan.
        particle.GameObject.SetActive(false);
        particle.ResetLocalScale();
        pool.ReturnObject(particle);
    }
}
