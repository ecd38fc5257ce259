/*
 * Builds the texts of a team burst: a damage number and a banner with the count of waves passed.
 * Build stores each piece in the component's fields and leaves both hidden until they are played.
 * The banner's pieces are added from back to front: streaks, frames, glow, texts.
 */
namespace Trovanites.Game;

partial class TeamBurstTexts
{
    static readonly string[] Rainbow = ["#FF5E57", "#FF9F3F", "#FFE45C", "#7ED957", "#4FC3F7", "#B388FF"];

    public static TeamBurstTexts Build(Transform parent)
    {
        var root = parent.Group("Team burst");
        var texts = root.GameObject.Add<TeamBurstTexts>();
        texts.teamBurstDmgText = root.Label("", 0, 180, TextKind.Title, Palette.Gold);
        texts.teamBurstDmgText.GameObject.SetActive(false);
        var banner = texts.teamBurstWaveBg = root.Group("Waves", 0, 180, 560, 260);
        texts.teamBurstRainbowLines = [.. Rainbow.Select((color, i) =>
        {
            var line = banner.Glow("effects/streak", 0, 0, LineWidth, 1);
            line.Color = Color.Hex(color);
            // Six streaks 30 degrees apart, from 15 to 165, spread the colours evenly over a half
            // turn.
            line.Transform.LocalEuler = new(0, 0, 30 * i + 15);
            line.Transform.LocalScale = new(1, BeyondCorners, 1);
            return line;
        })];
        // The plate is 40 larger each way than the panel, which leaves an edge of 20 on all sides.
        texts.teamBurstWaveFrames = [banner.Plate(Palette.Edge, 0, 0, 600, 300), banner.Picture("kit/panel", 0, 0, 560, 260)];
        texts.teamBurstGlowCover = banner.Glow("effects/glow", 0, 0, 900, 520);
        texts.teamBurstGlowCover.Color = Color.Hex("#FFF3C4");
        texts.teamBurstWaveNumText = banner.Label("", 0, 34, new(150, Font.Black, Palette.Gold), width: 500);
        texts.teamBurstWaveText = banner.Label("", 0, -70, TextKind.Heading, width: 500);
        texts.teamBurstGlow = banner.Effect("burst");
        banner.GameObject.SetActive(false);
        return texts;
    }
}
