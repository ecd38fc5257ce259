/*
 * Builds the store's catalogue from the content settings and keeps it by product id.
 * CreateCatalogue has to run first: the item properties index the dictionary directly and throw
 * for an id that isn't there. LoadIAPProducts then puts names and prices into the same items once
 * the store's list has arrived, and goes on to look for purchases that were paid but not granted.
 * FindItem and GetItemPackData answer null for ids they don't know.
 */
namespace Trovanites.Game;

/// All products of the store, in its order.
partial class ShopManager
{
    public sealed record GemItemData(int index, string productId, long crystalsAmount, Sprite? iconSprite, int vipPointReward);
    public sealed record ItemPackData(string productId, ItemPackType itemPackType, Sprite? icon);

    public const string EMPRESS_PACK_ID = ProductSettings.Empress, BEGINNER_PACK_ID = "trovanites.beginner";
    const string TokenPackId = "trovanites.tokens", SubscriptionNormalId = "trovanites.subscription1.normal", SubscriptionPreregId = "trovanites.subscription1.prereg";

    readonly Dictionary<string, IAPShopItem> itemsDictionary = [];

    public IAPShopItem EmpressShopItem => itemsDictionary[EMPRESS_PACK_ID];
    public IAPShopItem TokenPack => itemsDictionary[TokenPackId];
    /// <summary>
    /// The cast holds because CreateCatalogue makes a SubscriptionShopItem for products of that
    /// type.
    /// </summary>
    public SubscriptionShopItem SubscriptionItemNormal => (SubscriptionShopItem)itemsDictionary[SubscriptionNormalId];
    public SubscriptionShopItem SubscriptionItemPrereg => (SubscriptionShopItem)itemsDictionary[SubscriptionPreregId];
    /// As it is called for this player.
    public string SubscriptionName => Language.Get(SubscriptionItem == SubscriptionItemPrereg ? "UI_PRE_REG_MONTHLY_SUB_NAME" : "UI_NORMAL_MONTHLY_SUB_NAME", "shop");
    /// The gem packs in the shop's order.
    public GemItemData[] AllGemItemDatas { get; private set; } = [];

    /// <summary>
    /// Runs once per manager, since Add throws on an id that is already there.
    /// </summary>
    void CreateCatalogue()
    {
        foreach (var product in Content.Shop.Products.Where(static p => p.ProductId != IAPManager.PREREG_PRODUCT_ID))
            itemsDictionary.Add(product.ProductId, product.Type == ProductType.Subscription ? new SubscriptionShopItem(product) : new IAPShopItem(product));
        // The index counts from 0 and the pictures from 1, so the third pack has index 2 and shows
        // shop/gems-3.
        AllGemItemDatas = [.. Content.Shop.GemItems.Select((id, i) =>
        {
            var gives = Content.Server.Grants.Find(id)!;
            return new GemItemData(i, id, gives.Items.Where(static item => item.Type == ItemType.Gems).Sum(static item => item.Quantity), Art.Sprite($"shop/gems-{i + 1}"), gives.VipPoints);
        })];
        // Needs the filled dictionary. The duration is copied, so a later change of
        // BeginnerPackDuration doesn't reach this pack.
        rotatingPromotionPack = new(itemsDictionary[BEGINNER_PACK_ID], BeginnerPackDuration);
    }

    public IAPShopItem? FindItem(string? productId) => productId == null ? null : itemsDictionary.GetValueOrDefault(productId);

    /// Null for products that are no packs of items.
    public static ItemPackData? GetItemPackData(string productId) => Content.Shop.Find(productId) is { ItemPackType: not ItemPackType.None and var type }
        ? new(productId, type, Art.Sprite(PackPicture(type))) : null;

    /// <summary>
    /// The folder goes before whichever name the switch picks: FiveRunes gives offers/runes. Kinds
    /// that aren't listed share the beginner's picture.
    /// </summary>
    static string PackPicture(ItemPackType type) => "offers/" + type switch
    {
        ItemPackType.FiveMasks => "masks",
        ItemPackType.LegendMask => "legendary",
        ItemPackType.FiveRunes => "runes",
        ItemPackType.Wisps => "pets",
        ItemPackType.DamageWisps => "pets-damage",
        ItemPackType.HealthWisps => "pets-health",
        ItemPackType.SparkWisps => "pets-spark",
        ItemPackType.Dust => "dust",
        _ => "beginner",
    };

    /// Prices come with the store's list.
    void LoadIAPProducts()
    {
        var store = IAPManager.Instance;
        if (!store.IsProductLoaded)
        {
            // Calls this method again when the list arrives.
            store.OnProductListLoaded += LoadIAPProducts;
            return;
        }
        // Otherwise a later list would run all of this again. Removing a handler that was never
        // added does nothing.
        store.OnProductListLoaded -= LoadIAPProducts;
        // Products outside the catalogue are skipped.
        foreach (var product in store.GetProductList()) FindItem(product.m_id)?.SetIAPProduct(product);
        PlayerManager.Instance.CheckIsPreregisteredPlayer();
        CheckOwnedItems();
    }

    /// The Empress is sold once.
    public static bool CheckItemValidForPurchase(IAPShopItem item) => item.ProductId != EMPRESS_PACK_ID || !PlayerManager.Instance.IsEmpressPurchased;
}
