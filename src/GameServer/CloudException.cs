namespace Trovanites.GameServer;

/// Ends a cloud call with an error instead of an answer.
sealed class CloudException(int code, string message) : Exception(message)
{
    public CloudError Error => new(code, Message);
}
