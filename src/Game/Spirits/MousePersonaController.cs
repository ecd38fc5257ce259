/*
 * Differs only in LeavesByHimself: a burst doesn't reactivate him.
 */
namespace Trovanites.Game;

public sealed class MousePersonaController : PersonaController
{
    protected override bool LeavesByHimself => true;
}
