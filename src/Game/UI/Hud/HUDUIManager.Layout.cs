namespace Trovanites.Game;

partial class HUDUIManager
{
    public static HUDUIManager Build(Transform parent)
    {
        var root = GameObject.Rect("HUD", parent);
        root.Rectangle.Fill();
        var hud = root.Add<HUDUIManager>();
        hud.GoldText = GameObject.Rect("Gold", root.Transform).Add<Text>();
        hud.GoldText.Size = 44;
        hud.GoldText.Transform.LocalPosition = new(-340, 918, 0);
        return hud;
    }
}
