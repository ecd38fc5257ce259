/*
 * Offers one charm for gems, from the stock, or free in the tutorial. SetData fills the window and
 * subscribes Refresh to the charm, and OnDestroyed undoes that. Each way of getting the charm ends
 * in Use, which opens ActivatePerkPopUp, ties the charge to the end of its show and closes this
 * window.
 */
namespace Trovanites.Game;

/// One charm: what it does, and what it takes to let it.
public sealed partial class MerchantPopUp : PopUp<Perk>
{
    public Transform PurchaseButton => purchaseButton.Transform;

    /// The first one is free, whatever lies in the stock.
    bool IsLesson => !TutorialManager.Instance.HasUnlockPerk && !PopUpData.IsLock;

    protected override void OnStart()
    {
        base.OnStart();
        purchaseButton.OnClick += PurchaseButton_OnClick;
        inventoryButton.OnClick += InventoryButton_OnClick;
    }

    public override void SetData(Perk perk)
    {
        base.SetData(perk);
        TitleText!.Value = perk.Name;
        icon.Sprite = perk.IconSprite;
        descText.Value = perk.Description;
        hoursText.GameObject.SetActive(perk.EffectType == Perk.PerkEffectType.Buff);
        lockText.Value = Language.Format("UI_UNLOCK_DESC", "game", perk.UnlockStage);
        perk.OnActiveStateChanged += Refresh;
        perk.OnInventoryCountChanged += Refresh;
        perk.OnUnlock += Refresh;
        Refresh();
    }

    protected override void OnDestroyed()
    {
        // The window may be destroyed before it was given a charm.
        if (PopUpData is not { } perk) return;
        perk.OnActiveStateChanged -= Refresh;
        perk.OnInventoryCountChanged -= Refresh;
        perk.OnUnlock -= Refresh;
    }

    protected override void OnUpdate()
    {
        if (PopUpData.IsActive) UpdatePriceText();
    }

    /// <summary>
    /// An active charm hides both buttons. Otherwise a charge in the stock brings the use button,
    /// and an empty stock or the lesson brings the purchase button, which a locked charm disables.
    /// </summary>
    void Refresh()
    {
        var perk = PopUpData;
        bool isInStock = perk.InventoryCount > 0 && !IsLesson;
        icon.SetGrey(perk.IsOutOfReach);
        priceText.GameObject.SetActive(!perk.IsOutOfReach);
        priceText.Rectangle.SetAnchoredPositionY(perk.IsActive ? TimeY : PriceY);
        lockObject.SetActive(perk.IsOutOfReach);
        purchaseButton.GameObject.SetActive(!perk.IsActive && !isInStock);
        purchaseButton.IsEnabled = !perk.IsLock;
        inventoryButton.GameObject.SetActive(!perk.IsActive && isInStock);
        UpdatePriceText();
    }

    /// <summary>
    /// The first match wins: time left, then free, then the stock, then the price. An active charm
    /// thus shows its time even in the lesson.
    /// </summary>
    void UpdatePriceText() => priceText.Value = PopUpData switch
    {
        { IsActive: true } perk => DateTimeEx.SecondsToHourMinutesString(perk.DurationRemaining),
        _ when IsLesson => Language.Get("UI_FREE", "game"),
        { InventoryCount: > 0 } perk => Language.Format("UI_POPUP_MERCHANT_PERK_COUNT", "game", perk.InventoryCount),
        var perk => Util.InsertSprite(Util.SpriteType.Gem) + perk.Cost,
    };

    void PurchaseButton_OnClick()
    {
        var perk = PopUpData;
        if (perk.IsActive) return;
        if (IsLesson)
        {
            // The lesson puts a charge in the stock first, so that Use has one to spend just as
            // after a purchase.
            perk.AddInventoryCount(1);
            Use();
            TutorialManager.Instance.EndPerkTutorial();
        }
        else if (NotEnoughGemPoUp.CanPay(perk.Cost)) this.Ask(done => PerksManager.Instance.PurchasePerk(perk, done), _ => Use(), static _ => Log.Warning("Purchase Perk Failed"));
    }

    void InventoryButton_OnClick()
    {
        // Checked again at the click, as the charm's state may have changed since the button was
        // shown.
        if (PopUpData is { IsActive: false, InventoryCount: > 0 }) Use();
    }

    void Use()
    {
        var perk = PopUpData;
        // Read before the window closes, so the show can start where the picture stands.
        var place = icon.Transform.Position.ToXY();
        var show = (ActivatePerkPopUp)PopUpManager.Show(PopupWindowType.ACTIVATE_PERK, new ActivatePerkPopUp.Data(perk, perk.GetPerkType, place));
        // UseCharge is called at once; the action it returns waits until the show is done or cut
        // short.
        show.OnAnimateDone += PerksManager.Instance.UseCharge(perk);
        AudioManager.Instance.PlayAudio(perk.ActivateAudio);
        UIManager.Instance.HideMenu();
        CloseThePop();
    }
}
