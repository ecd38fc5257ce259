/*
 * Declares an empty static class without members or behaviour.
 */
namespace Trovanites.Engine;

internal static class Placeholder { }
