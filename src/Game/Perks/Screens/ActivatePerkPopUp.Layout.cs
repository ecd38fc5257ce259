/*
 * Lays out the full-screen show of a charm or the Empress and gives it its look. Build makes the
 * parts once, Show fills them from PopUpData, and Burst plays the particles while the glow grows
 * and fades. The picture, its glow and its flash hang in the pivot and move with it; the burst
 * hangs beside the pivot and stays in place.
 */
namespace Trovanites.Game;

partial class ActivatePerkPopUp
{
    const float PictureSize = 340, GlowSize = 1100;

    /// It stands where the picture was before; all that moves hangs in its pivot.
    RectTransform perkObject = null!, pivot = null!;
    Image perkImage = null!, perkFlashImage = null!, glowImage = null!;
    ParticleSystem buffGlowEffect = null!, burst = null!;

    /// <summary>
    /// Kill and Damage share one red. A type without a line of its own gets the last colour instead
    /// of an exception.
    /// </summary>
    public static Color ColorOf(PerkType type) => Color.Hex(type switch
    {
        PerkType.Gold => "#FFC53D",
        PerkType.Kill or PerkType.Damage => "#FF5A5F",
        PerkType.Ultimate => "#FFE45C",
        PerkType.Revive => "#6FDC6A",
        PerkType.Orb => "#7FE3FF",
        _ => "#FFB0E0",
    });

    void Show()
    {
        var color = ColorOf(PopUpData.perkType);
        // Puts the charm where its picture was seen before, so that it seems to be the same one.
        perkObject.SetPositionXY(PopUpData.popUpPerkPos);
        // Without a perk in the data, the Empress's picture is shown.
        perkImage.Sprite = PopUpData.perk?.IconSprite ?? Art.Sprite("charms/empress");
        // Takes the colour but stays invisible until its alpha is raised.
        glowImage.Color = color.WithAlpha(0);
        buffGlowEffect.StartColor = burst.StartColor = color;
    }

    void Burst()
    {
        burst.Play();
        // Taken out of the pivot, so that the pivot's movement no longer carries it while it
        // fades.
        glowImage.Transform.SetParent(burst.Transform);
        // Goes to white and to nothing at once, over the same time as the growth below. Both are
        // unscaled, so they run while the game stands still.
        glowImage.ColorTo(Color.White.WithAlpha(0), GoldFades).Unscaled().Id(this);
        glowImage.Transform.ScaleTo(2, GoldFades).Unscaled().Id(this);
    }

    public static ActivatePerkPopUp Build() => PopUpFrame.FullScreen<ActivatePerkPopUp>(static pop =>
    {
        pop.clickableOuterArea = null;
        pop.perkObject = pop.popMain.Group("Perk");
        pop.burst = pop.perkObject.Effect("charm-burst");
        pop.pivot = pop.perkObject.Group("Pivot");
        pop.glowImage = pop.pivot.Glow("reveal/rays", 0, 0, GlowSize, GlowSize).Turning(12);
        pop.buffGlowEffect = pop.pivot.Effect("charm-awakes");
        pop.perkImage = pop.pivot.Place(0, 0, PictureSize, PictureSize);
        // Wider than the picture, 340 * 1.4 = 476, so that it shines past the edges. It begins
        // invisible.
        pop.perkFlashImage = pop.pivot.Glow("effects/glow", 0, 0, PictureSize * 1.4f, PictureSize * 1.4f);
        pop.perkFlashImage.SetAlpha(0);
    });
}
