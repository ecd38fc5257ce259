/*
 * Lays out the pop-up shared by fairy offers: a scene plate with the fairy, her glow and dust on
 * the left and the gift's box on the right, then a description and the buttons. `Build` creates
 * the parts and leaves the texts empty; a subclass adds its own through `add` and fills them once
 * it has data. `ShowFairy` must be called with the fairy's kind to give the scene its figure and
 * colour.
 */
namespace Trovanites.Game;

partial class FairyOffer<T>
{
    /// <summary>
    /// `SceneY` is the plate's centre: half its height, 160, below the top of the content.
    /// </summary>
    const float SceneHeight = 320, SceneY = PopUpFrame.ContentY - SceneHeight / 2;

    protected Text descText = null!, centreDescText = null!;
    protected Image centreIcon = null!, centreBg = null!;
    protected RectTransform centreIconParent = null!;
    Image glow = null!;
    Rig fairyImageObject = null!;
    ParticleSystem dust = null!;
    internal ImageButton watchAdButton = null!, noAdsButton = null!;

    protected Vector3 FairyImagePosition => dust.Transform.Position;
    protected Vector3 CentreIconPosition => centreIcon.Transform.Position;

    protected void ShowFairy(Fairy.Type kind)
    {
        Fairy.Carry(fairyImageObject, kind);
        glow.Color = Fairy.ColorOf(kind).WithAlpha(0.45f);
        dust.StartColor = Fairy.ColorOf(kind);
    }

    /// She stands beside what she brings; `add` lays out the rest.
    protected static TPop Build<TPop>(string title, Action<TPop>? add = null) where TPop : FairyOffer<T>, new() => PopUpFrame.Small<TPop>(title, pop =>
    {
        // A hurried tap beside it mustn't send her away.
        pop.clickableOuterArea = null;
        var scene = pop.Panel.Plate(Palette.Ground, 0, SceneY, 788, SceneHeight);
        scene.GameObject.Add<Viewport>();
        pop.glow = scene.Transform.Glow("effects/glow", -190, 0, 620, 520);
        pop.dust = scene.Transform.Effect("fairy-dust", -190, 0, playsWhenShown: true);
        pop.fairyImageObject = Fairy.AddFigure(scene.Transform, -190, -140, 1.05f);
        pop.centreIconParent = scene.Transform.Group("Gift", 195);
        pop.centreBg = pop.centreIconParent.Plate(Palette.Raised, 0, 0, 310, 240);
        pop.centreIcon = pop.centreIconParent.Place(0, 32, 130, 130);
        pop.centreDescText = pop.centreIconParent.Label("", 0, -74, TextKind.Heading, width: 280);
        pop.descText = pop.Panel.Label("", 0, -610, TextKind.Number, width: 740, height: 130);
        // Both buttons take the same place, since `ReadyThePop` shows only one of them, by whether
        // the player has the no-ads stat.
        pop.watchAdButton = pop.Panel.TextButton(Util.InsertSprite(Util.SpriteType.WatchAd) + Language.Get("FAIRY_WATCH", FairyBonusData.Sheet), 0, -755, 480);
        pop.noAdsButton = pop.Panel.TextButton(Language.Get("FAIRY_TAKE", FairyBonusData.Sheet), 0, -755, 480);
        // Runs last, so that `add` can rely on the parts above, such as `centreIconParent`.
        add?.Invoke(pop);
    }, 865);
}
