/*
 * Behaves just as OrbPosePersonaController; PersonaController.Add picks it for "cat".
 */
namespace Trovanites.Game;

public sealed class CatPersonaController : OrbPosePersonaController;
