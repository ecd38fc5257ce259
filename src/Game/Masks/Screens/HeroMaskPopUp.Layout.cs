/*
 * Lays out the window in which one hero's mask is chosen: the worn mask's card at the left, the
 * hero's figure at the right and a scrolling tray of tiles below them. Build creates the parts
 * before any hero is known, so the name stays empty and the second card hidden until SetData and
 * SelectMask in the other half of the class fill them.
 */
namespace Trovanites.Game;

partial class HeroMaskPopUp
{
    const float CardX = 268, CardY = -520, TrayTop = 930;
    /// <summary>
    /// The two places mirror each other around the middle, at -268 and 268. SelectMask puts the
    /// card at the right one, and PlayChange slides it to the left one.
    /// </summary>
    static readonly Vector2 EquippedPlace = new(-CardX, CardY), SelectedPlace = new(CardX, CardY);

    Text heroNameText = null!;
    DustBox dust = null!;
    Rig figure = null!;
    ParticleSystem dressEffect = null!;
    internal MaskInfoItem equippedMaskInfoItem = null!, selectedMaskInfoItem = null!;
    internal MaskGrid smallMaskGrid = null!;

    public static HeroMaskPopUp Build() => PopUpFrame.FullScreen<HeroMaskPopUp>(static pop =>
    {
        var panel = pop.Panel;
        panel.Surface(Palette.Screen, 0, -990, 1400, 2400);
        pop.heroNameText = panel.Label("", 0, -66, TextKind.Title, width: 560);
        pop.closeButton = panel.CloseButton(476, -66);
        pop.AddHero(panel);
        pop.equippedMaskInfoItem = MaskInfoItem.Build(panel, EquippedPlace.X, EquippedPlace.Y);
        pop.selectedMaskInfoItem = MaskInfoItem.Build(panel, SelectedPlace.X, SelectedPlace.Y).Hidden();
        pop.AddMasks(panel);
        pop.dust = DustBox.Build(panel, -390, -66);
    });

    /// He stands where the second card unfolds.
    void AddHero(RectTransform panel)
    {
        var light = panel.Glow("effects/glow", CardX, CardY, 760, 760);
        light.Color = Palette.Edge.WithAlpha(0.5f);
        panel.Picture("effects/shadow", CardX, CardY - 236, 260, 64);
        figure = panel.Figure(CardX, CardY - 240, 1.3f);
        dressEffect = panel.Effect("mask-enhance", CardX, CardY + 60);
        panel.Label(Language.Get("UI_MASK_CHOOSE", "game"), CardX, CardY - 320, TextKind.Label, width: 480);
    }

    void AddMasks(RectTransform panel)
    {
        // The tray reaches from 930 to 1980 below the upper edge, so its middle lies at -1455 and
        // its height is 1050.
        var tray = panel.Picture("kit/panel", 0, -(TrayTop + 1980) / 2, 1080, 1980 - TrayTop);
        tray.TakesInput = true;
        tray.Rectangle.Top().StackList(0, -20, 1052, 1900 - TrayTop, 0, out var rows);
        rows.Padding = new(0, 16, 0, 0);
        smallMaskGrid = MaskGrid.Build(rows.Transform);
        // A tile that is shown after the choice was made gets its mark here, since MarkSelected
        // reaches just the tiles that exist when it runs.
        smallMaskGrid.OnTileShown = tile => tile.SetSelectedBackground(tile.MaskData == selected);
    }
}
