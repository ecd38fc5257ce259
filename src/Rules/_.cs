/*
 * Declares one empty static class, which holds no state or behaviour.
 */
namespace Trovanites.Rules;

internal static class Placeholder { }
