namespace Trovanites.Game;

partial class VoidWarpEffect
{
    /// The tunnel hangs on the portal's right edge and is gone when the heroes land.
    const float PortalSize = 2600, TunnelLength = 8600, TunnelHeight = 2300;

    public static readonly Template<VoidWarpEffect> Template = new("effects/void-warp", static () =>
    {
        var warp = new GameObject("Void warp").Add<VoidWarpEffect>();
        warp.tunnel = new("Tunnel", warp.Transform);
        warp.tunnel.Transform.LocalPosition = new(TunnelLength / 2, 0, 0);
        Picture("Night", warp.tunnel.Transform, Sprite.White, new(TunnelLength, TunnelHeight), "#0B0720").Layer = SortingLayer.OnTop;
        for (int i = 0; i < 160; i++)
        {
            var star = Picture("Star", warp.tunnel.Transform, Art.Sprite("effects/streak"), new(90 + i * 37 % 260, 4 + i % 3 * 3), i % 4 == 0 ? "#FFD27A" : "#C9BBFF");
            star.Transform.LocalPosition = new(i * 5407 % TunnelLength - TunnelLength / 2, i * 911 % TunnelHeight - TunnelHeight / 2, -1);
            (star.Layer, star.Blend) = (SortingLayer.OnTop, Blend.Additive);
        }
        warp.portalParent = new GameObject("Portal", warp.Transform).Transform;
        warp.portalBg = Picture("Rim", warp.portalParent, Art.Sprite("effects/portal"), new(PortalSize), "#FFFFFF");
        warp.portalMid = Picture("Depth", warp.portalParent, Art.Sprite("effects/portal"), new(PortalSize * 0.62f), "#B48CFF");
        warp.portalMid.Transform.LocalPosition = new(0, 0, -1);
        return warp;
    });

    static SpriteRenderer Picture(string name, Transform parent, Sprite? picture, Vector2 size, string color)
    {
        var sprite = new GameObject(name, parent).Add<SpriteRenderer>();
        (sprite.Sprite, sprite.Size, sprite.Color) = (picture, size, Color.Hex(color));
        return sprite;
    }
}
