/*
 * Builds the object tree of the warp: a dark tunnel strewn with glows and streaks, a portal at its
 * far end, and two portal discs under a parent of their own. The tunnel's centre lies half its
 * length to the right, so its left end is at the warp's origin, where the discs are. The fields
 * filled here are those that Init and PlayEffect show, spin and move.
 */
namespace Trovanites.Game;

partial class VoidWarpEffect
{
    /// The tunnel hangs on the portal's right edge, lies behind the heroes who drift through it, and is gone when they land.
    const float PortalSize = 2600, TunnelLength = 7700, TunnelHeight = 2300;
    const int Clouds = 14, Stars = 240;

    public static readonly Template<VoidWarpEffect> Template = new("effects/void-warp", static () =>
    {
        var warp = new GameObject("Void warp").Add<VoidWarpEffect>();
        warp.tunnel = new("Tunnel", warp.Transform);
        warp.tunnel.Transform.LocalPosition = new(TunnelLength / 2, 0, 0);
        warp.tunnel.Transform.WorldPicture(null, size: new(TunnelLength, TunnelHeight), color: Color.Hex("#0B0720"), layer: SortingLayer.Default).Sprite = Sprite.White;
        for (int i = 0; i < Clouds; i++) Light(warp, "effects/glow", new(2600, 700 + i % 3 * 300), i % 2 == 0 ? "#5B2FB8" : "#2C4FA8", i * 5407, i * 1571);
        // The width is 160 plus the remainder of i * 37 by 620, so it stays below 780: i = 20
        // gives 740 % 620 = 120, thus 280.
        for (int i = 0; i < Stars; i++) Light(warp, "effects/streak", new(160 + i * 37 % 620, 5 + i % 4 * 4), i % 4 == 0 ? "#FFD27A" : "#D9CCFF", i * 5407, i * 911);
        warp.tunnel.Transform.WorldPicture("effects/portal", new(TunnelLength / 2, 0, -2), new(PortalSize), layer: SortingLayer.Default);
        warp.portalParent = new GameObject("Portal", warp.Transform).Transform;
        warp.portalBg = warp.portalParent.WorldPicture("effects/portal", size: new(PortalSize), layer: SortingLayer.Default);
        warp.portalMid = warp.portalParent.WorldPicture("effects/portal", new(0, 0, -1), new(PortalSize * 0.62f), Color.Hex("#B48CFF"), SortingLayer.Default);
        return warp;
    });

    /// Somewhere in the tunnel.
    static void Light(VoidWarpEffect warp, string picture, Vector2 size, string color, int x, int y)
    {
        // Remainders scatter the pictures the same way in each build and keep their centres inside
        // the tunnel. Cloud 2 has x = 10814 and y = 3142, which gives 3114 - 3850 = -736 and 842 -
        // 1150 = -308.
        var place = new Vector3(x % TunnelLength - TunnelLength / 2, y % TunnelHeight - TunnelHeight / 2, -1);
        warp.tunnel.Transform.WorldPicture(picture, place, size, Color.Hex(color), SortingLayer.Default).Blend = Blend.Additive;
    }
}
