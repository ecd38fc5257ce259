/*
 * Builds the canvas of the lessons and fills the fields that the steps later show, move and hide.
 * Build runs once per manager and its order matters: the speaker needs the text made by
 * AddInfoBox, and the ultimate card needs bottomAnchor. Shade, box, hand, arrow and veil all start
 * hidden.
 */
namespace Trovanites.Game;

partial class TutorialManager
{
    const int Order = 150;

    public static TutorialManager Build()
    {
        var canvas = Canvas.Create("Lessons", Order);
        var manager = canvas.GameObject.Add<TutorialManager>();
        manager.AddShade(canvas.Transform);
        manager.AddInfoBox(canvas.Transform);
        manager.AddSpeaker();
        manager.bottomAnchor = canvas.Transform.Group("Above the dark");
        manager.clickIndicator = canvas.Transform.Picture("tutorial/hand", 0, 0, 130, 130).Rectangle;
        manager.clickIndicator.Pivot = new(0.28f, 0.85f);
        manager.clickIndicator.Bouncing(-0.25f);
        manager.arrowIndicator = canvas.Transform.Picture("tutorial/pointer", 0, 0, 90, 110).GameObject.Add<FloatEffect>();
        manager.clickIndicator.GameObject.SetActive(false);
        manager.arrowIndicator.GameObject.SetActive(false);
        manager.AddUltimateCard(manager.bottomAnchor);
        manager.AddBorders(canvas.Transform);
        manager.AddComic(canvas.Transform);
        manager.AddVeil(canvas.Transform);
        return manager;
    }

    void AddShade(Transform parent)
    {
        overlay = parent.TapArea<ImageButton>().WayOut();
        overlay.Rectangle.Fill(-200, -200, -200, -200);
        // Overlay_OnClick plays the sound itself, and only when a step is waiting for the tap, so
        // the button stays silent in both states.
        overlay.enabledAudio = overlay.disabledAudio = AudioItem.NONE;
        overlay.OnClick += Overlay_OnClick;
        shade = HoleShade.Build(overlay.Transform);
        overlayMask = parent.Group("Opening");
        // The shade takes its opening from this rectangle, so whatever moves or sizes overlayMask
        // moves the hole.
        shade.hole = overlayMask;
        var tapArea = parent.Surface(Color.Clear);
        tapArea.TakesInput = true;
        // An invisible area which ShowHole and CloseHole keep as large as the opening. Say
        // switches it on only when the target itself is to be tapped.
        tapArea.GameObject.Add<MaskingButton>();
        overlayMaskButton = tapArea.Rectangle;
        // Comes last because it touches the overlay, the opening and the tap area, which must all
        // exist.
        HideHole();
    }

    void AddVeil(Transform parent)
    {
        var surface = parent.Surface(Color.Clear);
        surface.Rectangle.Fill(-200, -200, -200, -200);
        surface.TakesInput = true;
        veil = surface.GameObject;
        veil.SetActive(false);
    }

    /// The old hedgehog knows it all; he comes with the words.
    void AddSpeaker()
    {
        const float Size = 196, TextWidth = 830;
        infoTxt.Rectangle.SetAnchoredPositionX(TextX);
        infoTxt.Rectangle.SetWidth(TextWidth);
        // Hangs on the text, so he is hidden while Say hides it. Taking off TextX cancels the
        // text's own shift: 96 - 96 - 434 puts him at -434 in the box.
        infoTxt.Transform.Picture("dialogue/elder", -TextX - 434, -8, Size, Size);
    }

    void AddInfoBox(Transform parent)
    {
        infoBox = parent.Picture("kit/row", 0, UsualY, BoxWidth, BoxHeight).Rectangle;
        infoTxt = infoBox.Label("", 0, 18, TextKind.Name, width: 980, height: 150);
        var bar = infoBox.Bar(TextX, -88, 260, 26);
        (loadingTxtBox, loadingImgTxtBox) = (bar.Transform.Parent!.GameObject, bar.bar);
        // Shares its place with the waiting bar, since Say shows first the bar and then this
        // label.
        var go = infoBox.Label(Language.Get("UI_TAP_TO_CONTINUE", "game"), TextX, -88, TextKind.Note, Palette.Gold);
        playTxtBox = go.GameObject;
        infoBox.GameObject.SetActive(false);
    }
}
