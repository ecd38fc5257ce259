namespace Trovanites.GameServer;

/// One cloud call with whose it is.
sealed class Request(Server server, string? session, CloudCall call)
{
    public Server Server => server;
    public CloudCall Call => call;

    /// Null without a valid session.
    public string? User { get; } = server.Sessions.Find(session);
    public string DemandUser() => User ?? throw new CloudException(CloudError.InvalidSession, "Invalid session token");
}
