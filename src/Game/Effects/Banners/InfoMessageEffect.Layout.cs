/*
 * Builds the message's band, bar, two particle systems and two labels, and leaves it hidden until
 * PlayEffect shows it.
 */
namespace Trovanites.Game;

partial class InfoMessageEffect
{
    public static InfoMessageEffect Build(Transform parent, float y) => Templates.Build(() =>
    {
        var root = parent.Group("Info", 0, y);
        var info = root.GameObject.Add<InfoMessageEffect>();
        info.infoBackground = root.Picture("reveal/band", 0, 0, 1080, 300);
        info.middleBar = root.Picture("reveal/header", 0, -6, 900, 12);
        // Lets both pictures stretch to the sizes given, such as 900 by 12 for the bar, whatever
        // their own proportions.
        info.infoBackground.KeepsAspect = info.middleBar.KeepsAspect = false;
        info.particleSystems = [root.Effect("rise"), root.Effect("burst")];
        info.infoText = root.Label("", 0, 50, TextKind.Title, Palette.Gold, width: 1000);
        info.smallInfoText = root.Label("", 0, -60, TextKind.Value, width: 1000);
        root.GameObject.SetActive(false);
        return info;
    });
}
