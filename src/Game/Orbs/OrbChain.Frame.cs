namespace Trovanites.Game;

/// A long chain is framed: one line around all its orbs, within their slots, pulsing in their colour.
partial class OrbChain
{
    const int FramedLength = 4;
    const float EdgeSize = 156, InsideSize = 142, FrameBeats = 0.8f;
    /// The rail's own.
    static readonly Color Inside = Color.Hex("#1A1338");

    /// From each orb to the next; the insides leave only the rim of the edges. Made when first needed.
    Image[] edges = [], insides = [];

    void Frame()
    {
        int spans = Owner != null && ChainLength >= FramedLength ? ChainLength - 1 : 0;
        if (spans > 0 && edges.Length == 0) (edges, insides) = OrbsRailUIView.Instance.AddChainFrame(MAX_POSSIBLE_CHAIN - 1);
        float beat = 0.65f + 0.35f * MathF.Sin((float)(Clock.Real % FrameBeats) / FrameBeats * MathF.Tau);
        for (int i = 0; i < edges.Length; i++)
        {
            Span(edges[i], EdgeSize, i, i < spans);
            Span(insides[i], InsideSize, i, i < spans);
            edges[i].Color = Color.Lerp(Inside, linkImage.Color, beat).WithAlpha(1);
        }
    }

    void Span(Image capsule, float size, int first, bool isSeen)
    {
        capsule.GameObject.SetActive(isSeen);
        if (!isSeen) return;
        Transform from = containedOrbs[first].Transform, to = containedOrbs[first + 1].Transform;
        capsule.Rectangle.SizeDelta = new(Vector3.Distance(from.LocalPosition, to.LocalPosition) + size, size);
        Span(capsule.Transform, from.Position, to.Position);
    }

    void HideFrame()
    {
        foreach (var capsule in edges) capsule.GameObject.SetActive(false);
        foreach (var capsule in insides) capsule.GameObject.SetActive(false);
    }

    public static Image BuildCapsule(Transform parent)
    {
        var capsule = parent.Picture("kit/capsule").Hidden();
        capsule.Color = Inside;
        return capsule;
    }
}
