namespace Trovanites.Game;

partial class OrbsRailUIView
{
    /// 0: the orb-speed power-up, 1: a pet's, 2: a pet that brings orbs.
    public void ToggleGlowEffect(bool playEffect, int effectIndex) { }
    public void ToggleFairyPortalEffect(bool play) { }
    public void ToggleOrbsBarOverlay(bool on) { }
    /// The hero's ultimate flies to its button.
    public void UltiMaxChargeEffect(Hero hero, Vector3 endPosition, Action? midCallback, Action? completeCallback) { }
    public Transform UltiSpawnTransform => Transform;
    public Transform FairyPortalParent => Transform;
}
