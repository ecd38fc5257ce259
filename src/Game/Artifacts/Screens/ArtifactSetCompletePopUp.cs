/*
 * Celebrates a completed artifact set with a full-screen pop-up that opens on a timed flash. Build
 * lays out the parts and fills the fields, SetData then writes one set into them and puts the
 * animated parts into their starting state, and OpenThePop runs the sequence that reveals them.
 * That order matters, as the sequence starts from the scales and visibility that SetData leaves.
 * The pop-up cannot be cancelled until the sequence completes.
 */
using static Trovanites.Game.ArtifactsManager;

namespace Trovanites.Game;

/// The third relic of a set has come.
public sealed class ArtifactSetCompletePopUp : PopUp<ArtifactSet>
{
    Image flashBackground = null!;
    GameObject mainPart = null!;
    Image[] artifactIconImages = [], tiles = [];
    Text setNameText = null!, setBonusText = null!, setCompleteText = null!;

    public override void SetData(ArtifactSet popUpData)
    {
        base.SetData(popUpData);
        (appearAudio, isCancellable, popUpMethod) = (AudioItem.UI_SET_COMPLETED, false, PopUpMethod.DIRECT);
        // Build makes three icons, so the set must hold at least three artifacts or the index
        // fails.
        for (int i = 0; i < artifactIconImages.Length; i++) artifactIconImages[i].Sprite = popUpData.Artifacts[i].Icon;
        foreach (var tile in tiles) tile.Sprite = Art.Sprite(Kit.TileOf(popUpData.Rarity));
        setNameText.Value = popUpData.Name;
        setBonusText.Value = popUpData.BonusDesc;
        mainPart.SetActive(false);
        setCompleteText.GameObject.SetActive(false);
        setCompleteText.Transform.LocalScale = new(2);
        // At zero scale the button stays out of sight until the sequence enlarges it at 1.9 s.
        closeButton!.Transform.LocalScale = Vector3.Zero;
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        var line = flashBackground.Transform;
        (flashBackground.Color, line.LocalScale) = (Color.White.WithAlpha(0), new(0, 0.005f, 1));
        // A hairline widens in 0.15 s and opens to full height by 0.3 s, and the panel is switched
        // on at the height of the white. The white is gone at 0.6 s, the caption then shrinks from
        // 2 to 1 by 0.9 s, and the button is full size at 2.05 s, when cancelling becomes
        // possible.
        Tweens.Sequence().Unscaled().Id(line)
            .Insert(0, flashBackground.FadeTo(1, 0.3f)).Insert(0, line.ScaleTo(new Vector3(1, 0.005f, 1), 0.15f)).Insert(0.15f, line.ScaleTo(Vector3.One, 0.15f))
            .CallAt(0.3f, () => mainPart.SetActive(true)).Insert(0.3f, flashBackground.FadeTo(0, 0.3f))
            .CallAt(0.6f, () => setCompleteText.GameObject.SetActive(true)).Insert(0.6f, setCompleteText.Transform.ScaleTo(1, 0.3f).Ease(Ease.InQuart))
            .Insert(1.9f, closeButton!.Transform.ScaleTo(1, 0.15f)).OnComplete(() => isCancellable = true);
    }

    /// <summary>
    /// The sequence carries the same transform as its id, so this stops it before its callbacks
    /// touch destroyed parts.
    /// </summary>
    protected override void OnDestroyed() => Tweens.Kill(flashBackground.Transform);

    public static ArtifactSetCompletePopUp Build() => PopUpFrame.FullScreen<ArtifactSetCompletePopUp>(static pop =>
    {
        var main = pop.popMain.Group("Set");
        pop.mainPart = main.GameObject;
        main.Glow("reveal/rays", 0, 60, 1500, 1500).Turning(36).Color = Palette.Gold.WithAlpha(0.45f);
        pop.setNameText = main.Label("", 0, 300, 76, Palette.Gold, width: 980);
        pop.tiles = main.Line(3, 0, 60, 310, static (parent, x, y) => parent.Tile(RarityType.Normal, x, y, 290, 290));
        pop.artifactIconImages = [.. pop.tiles.Select(static t => t.Transform.Place(0, 0, 236, 236))];
        pop.setBonusText = main.Label("", 0, -150, TextKind.Name, width: 940, height: 130);
        pop.setCompleteText = pop.popMain.Label(Language.Get("UI_ARTIFACT_SET_COMPLETE", "game"), 0, 470, 100, width: 1040);
        pop.flashBackground = pop.popMain.Surface(Color.White);
        pop.flashBackground.Rectangle.Fill();
        pop.closeButton = pop.popMain.TextButton(Language.Get("UI_OK", "game"), 0, -420, 420, 140);
    });
}
