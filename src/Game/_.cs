/*
 * Holds a single empty class without members or behaviour.
 */
namespace Trovanites.Game;

internal static class Placeholder { }
