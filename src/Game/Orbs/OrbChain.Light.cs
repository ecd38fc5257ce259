namespace Trovanites.Game;

/// What a chain shows when it has grown: a light runs along it, its new link snaps in, and it sounds a tone higher.
partial class OrbChain
{
    const float OrbsPerSecond = 9, LightSize = 170, LightReach = 1.2f, SnapTime = 0.2f, SnapSize = 1.2f;

    Image lightImage = null!;
    /// In orbs from the front; beyond the last one it is gone.
    float lightPlace = float.PositiveInfinity, snapLeft;

    bool IsLit => lightPlace < containedOrbs.Count - 1 + LightReach;

    void Celebrate() => (lightPlace, snapLeft) = (-LightReach, SnapTime);

    void MoveLight()
    {
        if (lightPlace == float.PositiveInfinity) return;
        if (lightPlace == -LightReach && containedOrbs.Count > 1) OrbsRailUIView.Instance.SoundChain(containedOrbs.Count);
        lightPlace += Clock.UnscaledDelta * OrbsPerSecond;
        for (int i = 0; i < containedOrbs.Count; i++) containedOrbs[i].Swell(MathF.Max(0, 1 - MathF.Abs(lightPlace - i) / LightReach));
        int last = containedOrbs.Count - 1;
        bool isSeen = lightPlace > 0 && lightPlace < last;
        if (isSeen)
        {
            int i = (int)lightPlace;
            lightImage.Transform.Position = Vector3.Lerp(containedOrbs[i].Transform.Position, containedOrbs[i + 1].Transform.Position, lightPlace - i);
        }
        lightImage.GameObject.SetActive(isSeen);
        if (!IsLit) lightPlace = float.PositiveInfinity;
    }

    void SnapNewLink()
    {
        if (snapLeft <= 0 || linkImages == null || containedOrbs.Count < 2) return;
        snapLeft = MathF.Max(0, snapLeft - Clock.UnscaledDelta);
        float share = snapLeft / SnapTime;
        // The one before may still have been snapping in.
        for (int i = 0; i < linkImages.Length; i++)
            linkImages[i].Transform.LocalScale = i == containedOrbs.Count - 2 ? new(1 + SnapSize * share * share) : Vector3.One;
    }

    void EndLight()
    {
        (lightPlace, snapLeft) = (float.PositiveInfinity, 0);
        lightImage.GameObject.SetActive(false);
        if (linkImages != null) foreach (var link in linkImages) link.Transform.LocalScale = Vector3.One;
    }
}
