/*
 * Shows a mask's tile and icon beside the dust it gives, and on the yes button asks MasksManager
 * to disenchant it. SetData fills in the picture and the amount and hands the mask to the base,
 * whose PopUpData the click reads later. What follows the request runs in the callback given to
 * Ask: it plays the effects, closes the pop-up and raises OnDisenchanted.
 */
namespace Trovanites.Game;

/// Asks before a mask becomes dust.
public sealed class MaskDisenchantConfirmationPopUp : PopUp<MaskData>
{
    const int MostPieces = 20;

    Text disenchantRewardText = null!;
    Image maskBackground = null!, maskIcon = null!;
    internal ImageButton yesButton = null!;

    public event Action? OnDisenchanted;
    /// Where the dust flies.
    public Vector3 CurrencyIconPos { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        yesButton.OnClick += YesButton_OnClick;
    }

    public override void SetData(MaskData mask)
    {
        base.SetData(mask);
        maskBackground.Sprite = Art.Sprite(Kit.TileOf(mask.Rarity));
        maskIcon.Sprite = mask.UiIconSprite;
        Util.SetTextWithSprite(disenchantRewardText, Util.SpriteType.MaskDust, "x" + NumberUtils.ToGameDisplayString(MasksManager.GetRefund(mask)));
    }

    void YesButton_OnClick()
    {
        // Worked out before the request, so the dust that flies matches the mask as it stood when
        // the player agreed, whatever the request does to it.
        long reward = MasksManager.GetRefund(PopUpData);
        this.Ask(done => MasksManager.Instance.DisenchantMask(PopUpData, done), _ =>
        {
            // CurrencyIconPos is read only at this point, so an opener may still set it after the
            // pop-up is shown.
            CurrencyManager.Instance.CreateMaskDustExplosion(reward, MostPieces, Transform.Position, new(Transform.Position, 800, 500), CurrencyIconPos, true);
            AudioManager.Instance.PlayAudio(AudioItem.UI_MASK_DISENCHANT);
            CloseThePop();
            OnDisenchanted.Raise();
        });
    }

    public static MaskDisenchantConfirmationPopUp Build() => PopUpFrame.Small<MaskDisenchantConfirmationPopUp>(Language.Get("UI_MASK_DISENCHANT_TITLE", "game"), static pop =>
    {
        pop.Panel.Balance(Util.SpriteType.MaskDust, 0, -272);
        pop.maskBackground = pop.Panel.Picture("kit/tile-normal", -190, -450, 230, 230);
        pop.maskIcon = pop.maskBackground.Transform.Place(0, 2, 180, 180);
        pop.Panel.Picture("kit/arrow", 0, -450, 80, 74);
        pop.disenchantRewardText = pop.Panel.Amount(Util.SpriteType.MaskDust, "", 190, -450, TextKind.Title, TextAlign.Center, 290);
        pop.yesButton = pop.Panel.TextButton(Language.Get("UI_MASK_DISENCHANT", "game"), 0, -672, 480, 130).Dear();
    }, 790);
}
