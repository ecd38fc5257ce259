/*
 * Lets the buyer put together a bundle of a hero, an element and extras. Customize opens the
 * panel, the Choose methods store indices into the button arrays and let it grow, and
 * CheckBuyButton frees the purchase when all is chosen. Selection turns the indices into what is
 * sent. The box for all extras switches ShopItem to another product with its own price, so both
 * items are watched for price changes.
 */
namespace Trovanites.Game;

/// A bundle that the buyer puts together: whose mask, of which element, and two extras, or all of them for more.
public sealed partial class BuyMaskCustomPopUp : PromotionPopUp<string>
{
    const int None = -1, Extras = 2;
    const float GrowTime = 0.15f, LastGrowTime = 0.3f, ShakeTime = 0.1f;

    /// As they stand on the panel.
    static readonly Element[] Elements = [Element.Fire, Element.Ice, Element.Electric, Element.Neutral];

    /// <summary>
    /// Indices of bonusButtons, which match the server's list of items.
    /// </summary>
    readonly List<int> selectedBonuses = [];
    int selectedHero = None, selectedElement = None;
    bool selectedAll;

    protected override string ProductId => PopUpData;
    /// <summary>
    /// Depends on selectedAll, so the price has to be shown anew whenever that changes.
    /// </summary>
    protected override ShopManager.IAPShopItem? ShopItem => selectedAll ? AllBonusShopItem : base.ShopItem;
    static ShopManager.IAPShopItem AllBonusShopItem => ShopManager.Instance.FindItem(ProductSettings.CustomPackWithAll)!;

    /// <summary>
    /// Needs a hero and an element, as None would be an index out of range; CheckBuyButton keeps
    /// the button off until then. The element goes out as its enum number and not as its place on
    /// the panel, the extras as their places in the list.
    /// </summary>
    protected override Dictionary<string, object?> Selection => new()
    {
        ["hero"] = new[] { heroButtons[selectedHero].HeroId },
        ["element"] = new[] { (int)Elements[selectedElement] },
        ["item"] = selectedBonuses.ToArray(),
    };

    public BuyMaskCustomPopUp() => CartType = "CustomMaskPopUp";

    protected override void OnStart()
    {
        base.OnStart();
        AllBonusShopItem.OnUpdated += UpdatePriceText;
        customizeButton.OnClick += Customize;
        closeButton2.OnClick += CloseThePop;
        allBonusButton.OnClick += ToggleAllBonuses;
        // Each round has its own i, so every button keeps its own index.
        foreach (var (i, button) in heroButtons.Index()) button.OnClick += () => ChooseHero(i);
        foreach (var (i, button) in elementButtons.Index()) button.OnClick += () => ChooseElement(i);
        foreach (var (i, button) in bonusButtons.Index()) button.OnClick += () => ChooseBonus(i);
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        // Ends with the shorter list: heroes beyond the number of buttons aren't offered.
        foreach (var (button, hero) in heroButtons.Zip(HeroesManager.Instance.AllHeroDatas)) button.Assign(hero);
        ShowExtras();
        CheckBuyButton();
        AnalyticsManager.TrackDesignEvent("Promo:CustomBundle:Shown");
    }

    protected override void UpdatePriceText()
    {
        base.UpdatePriceText();
        // Asks the base on purpose: the description tells the price of the plain bundle even while
        // all extras are ticked, and the other price stands on the button for all.
        descText.Value = Words("DESC", base.ShopItem!.FormattedPrice);
        var all = allBonusButton.LabelOf();
        all.Value = Words("BONUS_ALL", AllBonusShopItem.FormattedPrice);
        // The text changes its length with language and price, so the width follows it and leaves
        // room for the tick.
        allBonusButton.Rectangle.SetWidth(all.PreferredWidth + AroundAll);
    }

    /// In the server's order, which counts for the purchase.
    void ShowExtras()
    {
        // The promotion sent by the server comes first; without one the offer with this product id
        // in the content is taken, and First throws if there is none.
        var items = (serverPromo?.ShopItem ?? Content.Server.Offers.Promotions.First(p => p.ProductId == ProductId).ShopItem)!.Items;
        foreach (var (button, item) in bonusButtons.Zip(items))
        {
            button.Picture.Sprite = ItemPictures.Of(item.Type);
            button.Words.Value = Words(item.Type switch
            {
                ItemType.FortuneRune => "BONUS_DESC",
                ItemType.Gems => "BONUS_DESC2",
                ItemType.Masks => "BONUS_DESC3",
                ItemType.Pets => "BONUS_DESC4",
                ItemType.MaskDust => "BONUS_DESC5",
                _ => "BONUS_DESC6",
            }, item.Quantity);
        }
    }

    void Customize()
    {
        // A second press would set the open panel back to its first height.
        if (customPanel.GameObject.ActiveSelf) return;
        customPanel.SizeDelta = new(PanelWidth, CUSTOM_FIRST_SIZE);
        customPanel.LocalScale = Vector3.Zero;
        customPanel.GameObject.SetActive(true);
        // The window behind is hidden only when the panel has its full size, or it would vanish
        // before it is covered.
        customPanel.ScaleTo(1, GrowTime).Unscaled().Id(customPanel).OnComplete(() => popMain.GameObject.SetActive(false));
    }

    /// It never shrinks.
    void GrowTo(float height, float time)
    {
        if (customPanel.SizeDelta.Y >= height) return;
        // Opening and growing share this id. A choice made during a movement brings that one to
        // its end first, so the two don't pull at the panel together.
        Tweens.Complete(customPanel);
        customPanel.SizeTo(new(PanelWidth, height), time).Unscaled().Id(customPanel);
    }

    void ChooseHero(int index)
    {
        // A locked hero only brings a message; the earlier choice stays.
        if (!heroButtons[index].IsUnlocked)
        {
            PopUpManager.Instance.PlayAlertMessage(new(Words("LOCK_ALERT")));
            return;
        }
        selectedHero = index;
        foreach (var (i, button) in heroButtons.Index()) button.IsChosen = i == index;
        // Makes room for the elements. Has no effect once the panel is that tall, as when the hero
        // is changed later.
        GrowTo(CUSTOM_SECOND_SIZE, GrowTime);
        CheckBuyButton();
    }

    void ChooseElement(int index)
    {
        selectedElement = index;
        foreach (var (i, button) in elementButtons.Index()) button.IsChosen = i == index;
        GrowTo(CUSTOM_THIRD_SIZE, LastGrowTime);
        CheckBuyButton();
    }

    void ChooseBonus(int index)
    {
        // With all of them ticked, single ones can't be taken out.
        if (selectedAll) return;
        var button = bonusButtons[index];
        // A chosen one is given up, a third one refused. From [4] a press on 1 gives [4, 1], a
        // press on 3 then only shakes, and a press on 4 leaves [1] and locks the purchase again.
        if (selectedBonuses.Remove(index)) button.IsChosen = false;
        else if (selectedBonuses.Count >= Extras) Refuse(button);
        else
        {
            selectedBonuses.Add(index);
            button.IsChosen = true;
        }
        CheckBuyButton();
    }

    static void Refuse(ChoiceTile button)
    {
        // Takes no press during the shake of 0.2 s, so no second one starts on top. Rotation and
        // colour are set back at the end.
        button.IsEnabled = false;
        button.Picture.Color = Palette.TooDear;
        Tweens.Sequence().Unscaled().Id(button).Append(button.Transform.LocalRotateTo(3, ShakeTime)).Append(button.Transform.LocalRotateTo(-6, ShakeTime)).OnComplete(() =>
        {
            button.IsEnabled = true;
            button.Transform.LocalEuler = default;
            button.Picture.Color = Color.White;
        });
    }

    void ToggleAllBonuses()
    {
        selectedAll = !selectedAll;
        // Single choices made before are lost, also when the tick is taken away again: the buyer
        // then starts from none.
        selectedBonuses.Clear();
        if (selectedAll) selectedBonuses.AddRange(Enumerable.Range(0, bonusButtons.Length));
        foreach (var button in bonusButtons) button.IsChosen = selectedAll;
        allBonusMark.SetActive(selectedAll);
        // ShopItem has just changed with selectedAll, so this must come after it.
        UpdatePriceText();
        CheckBuyButton();
    }

    /// <summary>
    /// Two extras picked singly or the whole row, hence "at least".
    /// </summary>
    void CheckBuyButton() => buyButton.IsEnabled = selectedHero >= 0 && selectedElement >= 0 && selectedBonuses.Count >= Extras;

    protected override PopUp Reveal(ShopReturnData given) =>
        PopUpManager.Show(PopupWindowType.OPEN_CHEST, new OpenChestPopUp.Data(OpenChestPopUp.UrnOf(heroButtons[selectedHero].Settings), new()
        {
            newMasksWithId = given.newMasksWithId, newFortuneRunesWithId = given.newFortuneRunesWithId, newRunesWithId = given.newRunesWithId, newPetsWithId = given.newPetsWithId,
            maskDustQuantity = given.maskDustQuantity, gemsQuantity = given.gemsQuantity,
        }));

    protected override void OnBuyItemPackSuccessful(ShopReturnData? given)
    {
        AnalyticsManager.TrackDesignEvent("Promo:CustomBundle:Bought");
        // Without a returned content only the purchase itself is counted.
        if (given != null) TrackContents(given);
        base.OnBuyItemPackSuccessful(given);
    }

    void TrackContents(ShopReturnData given)
    {
        if (given.maskDustQuantity > 0) AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.IAP, "CustomMaskBundle", given.maskDustQuantity);
        if (given.gemsQuantity > 0) AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.IAP, "CustomMaskBundle", given.gemsQuantity);
        // Dust and gems are counted as income in either case, but which extras were picked says
        // something only when there was a choice.
        if (selectedAll) return;
        foreach (var (name, isSelected) in new[]
        {
            ("MaskDust", given.maskDustQuantity > 0), ("Crystal", given.gemsQuantity > 0), ("FortuneRunes", given.newFortuneRunesWithId.Count > 0),
            ("EpicMasks", given.newMasksWithId.Count > 1), ("Runes", given.newRunesWithId.Count > 0), ("Wisps", given.newPetsWithId.Count > 0),
        })
            if (isSelected) AnalyticsManager.TrackDesignEvent("Promo:CustomBundle:Selected:" + name);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The shop's item would go on calling a window that is gone. Living may be null, and then
        // there is nothing to leave.
        ShopManager.Living?.FindItem(ProductSettings.CustomPackWithAll)!.OnUpdated -= UpdatePriceText;
        Tweens.Kill(customPanel);
        // The shakes run under their button's id, so each needs its own call, or its end would
        // touch a destroyed button.
        foreach (var button in bonusButtons) Tweens.Kill(button);
    }

    static string Words(string key, params object[] values) => Language.Format("UI_POPUP_BUY_MASK_CUSTOM_" + key, "shop", values);
}
