namespace Trovanites.GameServer;

/// Ends a player's request with a status. Nothing that the request did so far is kept.
sealed class Refusal(PlayerActionStatus status, object? result = null) : Exception(status.ToString())
{
    public PlayerActionStatus Status => status;
    public object? Result => result;

    public static Refusal Invalid => new(PlayerActionStatus.ACTION_INVALID);

    /// The rule that a request must keep.
    public static void Unless(bool isKept)
    {
        if (!isKept) throw Invalid;
    }

    public static void IfOwned(bool isOwned)
    {
        if (isOwned) throw new Refusal(PlayerActionStatus.ITEM_ALREADY_OWNED);
    }
}
