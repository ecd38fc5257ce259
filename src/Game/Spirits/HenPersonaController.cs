/*
 * Only two switches differ from the base; LeavesByHimself keeps bursts from reactivating him.
 */
namespace Trovanites.Game;

public sealed class HenPersonaController : PersonaController
{
    protected override bool LeavesByHimself => true;
    protected override bool VanishesAtOnce => true;
}
