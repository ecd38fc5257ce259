/*
 * Behaves just as OrbPosePersonaController; PersonaController.Add picks it for "dog".
 */
namespace Trovanites.Game;

public sealed class DogPersonaController : OrbPosePersonaController;
