/*
 * Asks whether a rune should move from the hero who wears it to another one. ReadyThePop draws
 * both heroes' masks with the rune between them, and either button hands its answer to the
 * callback. Nothing is moved here: that is up to whoever gets the answer.
 */
namespace Trovanites.Game;

/// Another hero wears the rune.
public sealed class RuneTransferConfirmationPopUp : PopUp<RuneTransferConfirmationPopUp.Data>
{
    public sealed record Data(RuneData runeData, HeroData toHeroData, Action<bool> callback);

    Image fromHeroImage = null!, toHeroImage = null!;
    RuneItem runeItem = null!;
    internal ImageButton yesButton = null!, noButton = null!;

    protected override void OnStart()
    {
        base.OnStart();
        yesButton.OnClick += () => Answer(true);
        noButton.OnClick += () => Answer(false);
    }

    /// <summary>
    /// Closes first, so the callback may open another window without this one in its way. PopUpData
    /// is read after that, so closing must leave it in place.
    /// </summary>
    void Answer(bool isConfirmed)
    {
        CloseThePop();
        PopUpData.callback(isConfirmed);
    }

    /// <summary>
    /// Without a hero the mask id 0 is looked up; where no mask is found, the picture gets no
    /// sprite.
    /// </summary>
    static Sprite? MaskOf(HeroData? hero) => MasksManager.Instance.GetMaskDataByMaskId(hero?.EquippedMaskId ?? 0)?.UiIconSprite;

    public override void ReadyThePop()
    {
        fromHeroImage.Sprite = MaskOf(PopUpData.runeData.EquippedHero);
        toHeroImage.Sprite = MaskOf(PopUpData.toHeroData);
        runeItem.SetRune(PopUpData.runeData);
        base.ReadyThePop();
    }

    public static RuneTransferConfirmationPopUp Build() => PopUpFrame.Small<RuneTransferConfirmationPopUp>(Language.Get("UI_RUNE_TRANSFER_TITLE", "game"), static pop =>
    {
        pop.fromHeroImage = pop.Panel.Place(-270, -340, 190, 190);
        pop.Panel.Picture("kit/arrow", -130, -340, 60, 58);
        pop.runeItem = RuneItem.BuildPicture(pop.Panel, 0, -340);
        pop.Panel.Picture("kit/arrow", 130, -340, 60, 58);
        pop.toHeroImage = pop.Panel.Place(270, -340, 190, 190);
        pop.noButton = pop.Panel.TextButton(Language.Get("UI_CANCEL", "game"), -195, -560, 350, look: "secondary");
        pop.yesButton = pop.Panel.TextButton(Language.Get("UI_RUNE_MOVE", "game"), 195, -560, 350);
    });
}
