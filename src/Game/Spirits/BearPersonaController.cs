/*
 * Differs from the base only by two switches; LeavesByHimself drops wishes made during a burst.
 */
namespace Trovanites.Game;

public sealed class BearPersonaController : PersonaController
{
    protected override bool LeavesByHimself => true;
    protected override bool VanishesAtOnce => true;
}
