namespace Trovanites.Game;

/// Where a charm's picture lies among those for sale.
public sealed class PositionPerk : Component
{
    public Perk? AssignedPerk;

    public Transform Position => field ??= Transform;
}
