/*
 * Draws the links between neighbouring orbs and drives the chain's other moving pictures once per
 * late update. Link i joins orbs i and i + 1, so it follows them wherever they slide.
 */
namespace Trovanites.Game;

partial class OrbChain
{
    Image linkImage = null!;
    /// Between neighbours; made when first needed.
    Image[]? linkImages;

    void UpdateImages()
    {
        if (Owner == null) return;
        // The link from the layout comes first and three more follow, as five orbs have four gaps.
        linkImages ??= [linkImage, .. Enumerable.Range(0, MAX_POSSIBLE_CHAIN - 2).Select(_ => BuildLink(linkImage.Transform.Parent!))];
        foreach (var link in linkImages) link.Color = Owner.OrbChainColor;
    }

    void HideLinks()
    {
        HideFrame();
        if (linkImages == null) return;
        foreach (var link in linkImages) link.GameObject.SetActive(false);
    }

    /// After the orbs have moved.
    protected override void OnLateUpdate()
    {
        MoveLight();
        SnapNewLink();
        Frame();
        if (linkImages == null) return;
        for (int i = 0; i < linkImages.Length; i++)
        {
            // An orb that is switched off, such as a tapped one, takes the links on both its sides
            // with it.
            bool isSeen = i + 1 < containedOrbs.Count && containedOrbs[i].GameObject.ActiveSelf && containedOrbs[i + 1].GameObject.ActiveSelf;
            if (isSeen) Span(linkImages[i].Transform, containedOrbs[i].Transform.Position, containedOrbs[i + 1].Transform.Position);
            linkImages[i].GameObject.SetActive(isSeen);
        }
    }

    static void Span(Transform link, Vector3 from, Vector3 to)
    {
        link.Position = (from + to) / 2;
        link.LocalEuler = new(0, 0, MathF.Atan2(from.Y - to.Y, from.X - to.X) * 180 / MathF.PI);
    }
}
