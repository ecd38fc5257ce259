using Trovanites.Desktop;

return GameLoop.Run("Trovanites", args, static () =>
{
    LocalServer.Start();
    SampleScene.Begin();
});
