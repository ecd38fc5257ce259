/*
 * Fills the window for one chest, buys the chest and hands the result on to the window that shows
 * its contents. SetData writes the masks, rune range, points and event currency, while UpdateCost
 * writes the price or, for a free chest, the remaining wait, which OnUpdate renews until isBought
 * is set. A tap on the button checks gems and mask room and sends Shop.BuyChest; ShowContents then
 * opens the next window and closes this one. The static text helpers also serve the chest's tile
 * in the shop, so both show the same name, contents, points and price.
 */
namespace Trovanites.Game;

/// What a chest holds and what it costs. All numbers are those that the server opens it with.
public sealed partial class ChestPopUp : PopUp<ChestPopUp.Data>
{
    /// `onCloseCallback`: the player has seen what was in it.
    public sealed record Data(ChestSettings chest, Action<ShopChestReturnData>? onCloseCallback);

    /// <summary>
    /// Set in ShowContents. From then on OnUpdate leaves the button alone, so a free chest's new
    /// countdown isn't written to it.
    /// </summary>
    bool isBought;

    static ShopManager Shop => ShopManager.Instance;
    static int Mastery => RunesManager.Instance.RuneMastery;

    ChestSettings Chest => PopUpData.chest;
    int RuneLowStar => Chest.RuneStars.Lowest(Mastery);
    int RuneHighStar => Chest.RuneStars.Highest(Mastery);
    bool HasCurrency => Chest.EventCurrency > 0 && EventsManager.Instance.CheckIsEventActive(EventCode.PickUp);

    public ImageButton BuyButton => buyButton;
    /// After the purchase: what shows the contents.
    public PopUp? openChestPopUp { get; private set; }

    /// <summary>
    /// Index 0 gives CHEST_A_NAME and index 3 gives CHEST_D_NAME.
    /// </summary>
    public static string NameOf(ChestSettings chest) => Language.Get($"CHEST_{(char)('A' + chest.Index)}_NAME", "shop");
    public static string ContentsOf(ChestSettings chest) =>
        Language.Format(chest.Masks == 1 ? "UI_CHEST_CONTENTS_ONE_MASK" : "UI_CHEST_CONTENTS", "shop", chest.Masks, chest.RuneCount(GlobalStatManager.Instance));

    static double PointsMultiplier => EventsManager.Instance.GetMultiplier(EventCode.ChestPoint);
    /// <summary>
    /// 12 points with a multiplier of 1.5 give "18", and 5 with 0.5 give "2.5", as the format
    /// writes decimals only where there are some.
    /// </summary>
    public static string PointsOf(ChestSettings chest) => (chest.Points * PointsMultiplier).ToString("0.##");

    /// The free one has a time to wait instead.
    public static string PriceOf(ChestSettings chest, out bool isReady)
    {
        // A chest with a price has no wait: its countdown is 0, so isReady is true whether or not
        // the player has the gems.
        double countdown = chest.IsFree ? Shop.GetFreeChestCountdown() : 0;
        isReady = countdown <= 0;
        if (!chest.IsFree) return Util.InsertSprite(Util.SpriteType.Gem) + chest.Cost;
        return isReady ? Language.Get("UI_OPEN", "shop") : DateTimeEx.SecondsToHourMinutesString(countdown);
    }

    protected override void OnStart()
    {
        base.OnStart();
        buyButton.OnClick += BuyButton_OnClick;
        Follower.Attach(this, () => (Chest.RuneCount(GlobalStatManager.Instance), PointsMultiplier, HasCurrency), UpdateItemText);
        dropRateButton.OnClick += () => UIManager.OpenChestDropRatePopUp(Chest.Index, RuneLowStar, RuneHighStar);
    }

    public override void SetData(Data popUpData)
    {
        // The base call comes first, because Chest and all that is read from it go through
        // PopUpData.
        base.SetData(popUpData);
        TitleText!.Value = NameOf(Chest);
        UpdateItemText();
        UpdateCost();
    }

    void UpdateItemText()
    {
        string star = Util.InsertSprite(Util.SpriteType.Star);
        maskItemCountText.Value = Language.Format("UI_POPUP_CHEST_MASK_COUNT", "shop", Chest.Masks);
        maskItemExtraText.Value = Chest.Promise is { } rarity
            ? Language.Format(rarity == RarityType.Epic ? "UI_POPUP_MAJESTIC_CHEST_MASK_DESC" : "UI_POPUP_COMMON_CHEST_MASK_DESC", "shop", Palette.Of(rarity).ToColorTag())
            : Language.Get("UI_POPUP_FREE_CHEST_MASK_DESC", "shop");
        runeItemCountText.Value = Language.Format("UI_POPUP_CHEST_RUNE_COUNT", "shop", Chest.RuneCount(GlobalStatManager.Instance));
        runeItemExtraText.Value = $"{star}{RuneLowStar} - {star}{RuneHighStar}";

        bool isEvent = PointsMultiplier > 1;
        string points = "x" + PointsOf(Chest);
        chestPointText.Value = Language.Format("UI_POPUP_CHEST_POINT_COUNT", "shop", isEvent ? points.WrapWithColorTag(Palette.Gold) : points);
        eventText.SetActive(isEvent);

        popMain.SetHeight(HasCurrency ? EventHeight : Height);
        eventCurrencyParent.SetActive(HasCurrency);
        eventCurrencyText.Value = Language.Format("UI_POPUP_CHEST_EVENTCURRENCY_COUNT", "seasonal_reuse", Chest.EventCurrency);
        eventCurrencyText.Color = Color.Hex(EventsManager.Instance.CurrentSeasonalEventSetting.ChestPopUpCurrencyColor);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Chest.IsFree && !isBought) UpdateCost();
    }

    void UpdateCost()
    {
        buyButton.LabelOf().Value = PriceOf(Chest, out bool isReady);
        buyButton.IsEnabled = isReady;
    }

    void BuyButton_OnClick()
    {
        // CanPay comes first and tells the player itself when gems are short; the room check is
        // then skipped and nothing is bought.
        if (NotEnoughGemPoUp.CanPay(Chest.Cost) && MaskFullPopUp.HasRoom()) this.Ask(done => Shop.BuyChest(Chest, done), ShowContents);
    }

    void ShowContents(ServerManager.PlayerActionResult result)
    {
        isBought = true;
        // The caller's onCloseCallback moves on to the window with the contents, so it isn't
        // called for the closing of this one.
        openChestPopUp = PopUpManager.Show(PopupWindowType.OPEN_CHEST,
            new OpenChestPopUp.Data(OpenChestPopUp.ChestType.Chest, result.Read<ShopChestReturnData>(), Chest.Index, onCloseCallback: PopUpData.onCloseCallback));
        CloseThePop();
    }
}
