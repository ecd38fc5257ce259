using Trovanites.Game;
using Trovanites.GameServer;
using Trovanites.Rules;

namespace Trovanites.Desktop;

/// Puts the game server beside the game, in the same process and folder.
static class LocalServer
{
    public static void Start()
    {
        var engine = GameEngine.Current;
        EmbeddedServer server;
        try { server = new(Application.DataFolder!, CurrentGame.Content, () => engine.Host.UtcNow, engine.Options.Seed); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { throw DataFolder.Unusable(Application.DataFolder!, e.Message); }
        engine.OnAwaitWork += server.WaitIdle;
        engine.OnEnd += server.Dispose;
        CurrentGame.Cloud = server;
    }
}
