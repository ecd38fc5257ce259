/*
 * Builds the warp from plain sprite objects: a night-coloured tunnel with lights in it, and two
 * portal discs under their own parent. The tunnel is shifted right by half its length, so it
 * begins at the warp's origin. Its pictures are put on the top layer here, while the discs keep
 * the renderer's own layer until ToggleSortingLayer chooses one.
 */
namespace Trovanites.Game;

partial class VoidWarpEffect
{
    /// The tunnel hangs on the portal's right edge and is gone when the heroes land.
    const float PortalSize = 2600, TunnelLength = 8600, TunnelHeight = 2300;
    const int Clouds = 14, Stars = 240;

    public static readonly Template<VoidWarpEffect> Template = new("effects/void-warp", static () =>
    {
        var warp = new GameObject("Void warp").Add<VoidWarpEffect>();
        warp.tunnel = new("Tunnel", warp.Transform);
        warp.tunnel.Transform.LocalPosition = new(TunnelLength / 2, 0, 0);
        Picture("Night", warp.tunnel.Transform, Sprite.White, new(TunnelLength, TunnelHeight), "#0B0720").Layer = SortingLayer.OnTop;
        // The clouds take turns in three heights, 700, 1000 and 1300, and in two colours.
        for (int i = 0; i < Clouds; i++) Light(warp, "effects/glow", new(2600, 700 + i % 3 * 300), i % 2 == 0 ? "#5B2FB8" : "#2C4FA8", i * 5407, i * 1571);
        for (int i = 0; i < Stars; i++) Light(warp, "effects/streak", new(160 + i * 37 % 620, 5 + i % 4 * 4), i % 4 == 0 ? "#FFD27A" : "#D9CCFF", i * 5407, i * 911);
        warp.portalParent = new GameObject("Portal", warp.Transform).Transform;
        warp.portalBg = Picture("Rim", warp.portalParent, Art.Sprite("effects/portal"), new(PortalSize), "#FFFFFF");
        warp.portalMid = Picture("Depth", warp.portalParent, Art.Sprite("effects/portal"), new(PortalSize * 0.62f), "#B48CFF");
        // The inner disc, 2600 * 0.62 = 1612 wide, shares its centre with the rim; the step in
        // depth keeps the two apart.
        warp.portalMid.Transform.LocalPosition = new(0, 0, -1);
        return warp;
    });

    /// Somewhere in the tunnel.
    static void Light(VoidWarpEffect warp, string picture, Vector2 size, string color, int x, int y)
    {
        var light = Picture(picture, warp.tunnel.Transform, Art.Sprite(picture), size, color);
        // Gives fixed, scattered places without chance, with centres inside the tunnel. Cloud 3
        // has x = 16221 and y = 4713, which gives 7621 - 4300 = 3321 and 113 - 1150 = -1037.
        light.Transform.LocalPosition = new(x % TunnelLength - TunnelLength / 2, y % TunnelHeight - TunnelHeight / 2, -1);
        (light.Layer, light.Blend) = (SortingLayer.OnTop, Blend.Additive);
    }

    /// <summary>
    /// Sets neither layer nor blend; a caller that needs others than the renderer's own sets them
    /// on the result.
    /// </summary>
    static SpriteRenderer Picture(string name, Transform parent, Sprite? picture, Vector2 size, string color)
    {
        var sprite = new GameObject(name, parent).Add<SpriteRenderer>();
        (sprite.Sprite, sprite.Size, sprite.Color) = (picture, size, Color.Hex(color));
        return sprite;
    }
}
