/*
 * Chooses one shop item at a time, taps it in the tab, and then answers the window that opens.
 * Wanted decides for the tab and Buy for the window, and both judge paid deals by IsWorthIt, so a
 * deal picked in the list isn't turned down in its window unless gems, room or stock have changed.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Takes what is free, and deals that help the team as long as most of the gems stay.
sealed class ShopPlayer : ITabPlayer
{
    /// Times the price that he must own.
    const int Rich = 2;

    static ShopMenuUI Page => UIManager.Instance.GetMenuUI<ShopMenuUI>();
    static ShopManager Shop => ShopManager.Instance;
    static bool HasRoom => MasksManager.Instance.GetAllMasks().Count < MASK_LIMIT;

    /// <summary>
    /// The free chest goes first, but only with room for another mask. After that comes the first
    /// daily item in stock that costs just a video or is worth its gems.
    /// </summary>
    static BaseShopUIItem? Wanted => Shop.GetFreeChestCountdown() <= 0 && HasRoom ? Page.FreeChest
        : Page.dailyShopItems.Find(static i => i.AssignedShopItem is { IsOutOfStock: false } deal && (i.isAdItem || IsWorthIt(deal)));

    /// <summary>
    /// A deal for 100 needs 200 gems, so at least half of them stay. Currency falls to the last
    /// case and is thus taken only for a video.
    /// </summary>
    static bool IsWorthIt(ShopManager.ShopItem deal) => Shop.DailyDealItems.Contains(deal) && PlayerManager.Instance.Gem >= Rich * ShopManager.GetDealCost(deal) && deal switch
    {
        ShopManager.MaskShopItem { MaskData: var mask } => HasRoom && mask.rarity >= RarityType.Epic && HeroesManager.Instance.Heroes.Any(h => h.HeroSettings.HeroId == mask.heroId),
        ShopManager.RuneShopItem rune => rune.Preview.Level > RunesManager.Instance.GetAllRuneDataList().Max(static r => r.Level),
        ShopManager.PetShopItem { PetData: var pet } => PetsManager.Instance.equippedPets.Any(p => p?.PetId == pet.petId),
        _ => false,
    };

    public MenuType Tab => MenuType.Shop;
    public bool HasSomethingToDo => TutorialManager.Instance.HasUnlockShop && Wanted != null;

    public bool Act()
    {
        if (Wanted is not { } item) return false;
        Hand.TapIn(Page.Scroll, item);
        return true;
    }

    public static bool Act(PopUp popUp) => popUp is ChestPopUp { BuyButton.IsEnabled: true, PopUpData.chest.Cost: 0 } chest && HasRoom && Tap(chest, chest.BuyButton)
        || Buy<ShopManager.MaskShopItem>(popUp) || Buy<ShopManager.RuneShopItem>(popUp) || Buy<ShopManager.PetShopItem>(popUp) || Buy<ShopManager.CurrencyShopItem>(popUp);

    static bool Buy<T>(PopUp popUp) where T : ShopManager.ShopItem => popUp is BuyShopDailyItemPopUp<T> { PopUpData: var deal } window
        && (deal.isAdItem ? Tap(window, window.watchAdButton) : IsWorthIt(deal.shopItem) && Tap(window, window.buyButton));

    /// <summary>
    /// While the window still moves, nothing is tapped, yet the result is true for an enabled
    /// button: the window counts as handled and gets its tap on a later call.
    /// </summary>
    static bool Tap(PopUp window, ImageButton button)
    {
        if (!window.IsAnimating) Hand.Tap(button);
        return button.IsEnabled;
    }
}
