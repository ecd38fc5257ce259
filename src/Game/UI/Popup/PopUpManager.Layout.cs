namespace Trovanites.Game;

partial class PopUpManager
{
    const int Order = 100;

    /// Above menu and battle, below the lessons and the system's questions.
    public static PopUpManager Build()
    {
        var canvas = Canvas.Create("Pop-ups", Order).Transform;
        var manager = canvas.GameObject.Add<PopUpManager>();
        manager.popupParent = canvas.Group("Open").Fill();
        manager.alertMessage = AlertMessageEffect.Build(canvas);
        manager.eventJoinedEffect = EventJoinedEffect.Build(canvas);
        return manager;
    }
}
