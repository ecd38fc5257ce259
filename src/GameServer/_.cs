/*
 * Holds one empty static class and runs nothing.
 */
namespace Trovanites.GameServer;

internal static class Placeholder { }
