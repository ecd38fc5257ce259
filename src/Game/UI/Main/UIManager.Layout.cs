namespace Trovanites.Game;

partial class UIManager
{
    public static UIManager Build()
    {
        var canvas = Canvas.Create("Main", 0);
        var manager = canvas.GameObject.Add<UIManager>();
        HUDUIManager.Build(canvas.Transform);
        OrbsRailUIView.Build(canvas.Transform);
        return manager;
    }
}
