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
        var server = new EmbeddedServer(Application.DataFolder!, CurrentGame.Content, () => engine.Host.UtcNow, engine.Options.Seed);
        engine.OnAwaitWork += server.WaitIdle;
        engine.OnEnd += server.Dispose;
        CurrentGame.Cloud = server;
    }
}
