/*
 * Runs the game loop, whose result becomes the process's exit code.
 */
using Trovanites.Desktop;
using Trovanites.Game;

return GameLoop.Run("Trovanites", args, static () =>
{
    LocalServer.Start();
    GameStart.Begin();
    LinkScheme.Register();
});
