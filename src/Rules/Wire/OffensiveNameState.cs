/*
 * Starts with `None`, so a player whose state was never set has nothing pending.
 */
namespace Trovanites.Rules;

public enum OffensiveNameState { None, PendingName, PendingReview }
