namespace Trovanites.Game;

static class ShootingExtensions
{
    /// One shot at every monster's place; those at empty ones hit nobody.
    public static void ShootAtAllPlaces(this ProjectileController shooter, Action<Character[]?> onHitCallback, int chainLength, bool otherHand)
    {
        foreach (var place in GameViewManager.Instance.GetAllMonstersPosition())
        {
            if (place.AssignedCharacter is { CurrentState: Character.State.Alive } monster) shooter.ShootProjectile(monster.BodyPoint, monster, onHitCallback, chainLength, otherHand);
            else shooter.ShootProjectile(place.missPosition.Position, (Character?)null, null, chainLength, otherHand);
        }
    }

    /// The effect kept for fighter `index`, at his place.
    public static void PlayAt(this ParticleSystemEffect[] effects, int index, Vector3 place)
    {
        if (!effects.HasIndex(index)) return;
        effects[index].Transform.Position = place;
        effects[index].PlayEffect();
    }
}
