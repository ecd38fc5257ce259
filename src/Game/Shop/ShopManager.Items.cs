/*
 * Defines the goods of the shop as a small family of classes. ShopItem holds price, stock and
 * name, ShopItem<T> adds the offer's data, and the sealed classes supply a name and whatever is
 * needed to show the item. A name entry from the server wins over OwnName. Daily deals get their
 * stock after they are made, and Purchase counts it down.
 */
namespace Trovanites.Game;

/// What the shop sells for gems.
partial class ShopManager
{
    public abstract class ShopItem(double price)
    {
        /// <summary>
        /// Negative, so that it is neither out of stock nor ever counted down by Purchase.
        /// </summary>
        const int Unlimited = -1;

        public StringTableEntry? nameEntry { get; internal set; }
        public string Name => nameEntry?.GetString() ?? OwnName;
        protected virtual string OwnName => "";
        /// <summary>
        /// Items for real money start at 0 and get theirs from the store later.
        /// </summary>
        public double Price { get; protected set; } = price;
        /// 1 or 0 for daily deals, -1 for what never runs out.
        public int StockAmount { get; internal set; } = Unlimited;
        public bool IsOutOfStock => StockAmount == 0;

        public event Action? OnItemUpdated;

        /// <summary>
        /// Halves are rounded to the even number: 2.5 shows as 2 and 3.5 as 4.
        /// </summary>
        public virtual string FormattedPrice => $"{Util.InsertSprite(Util.SpriteType.Gem)}{Math.Round(Price):0}";

        public void Purchase()
        {
            // Stock 0 and -1 both stop here, without an event. A deal goes from 1 to 0 once.
            if (StockAmount < 1) return;
            StockAmount--;
            OnItemUpdated.Raise();
        }
    }

    public abstract class ShopItem<T>(ItemType itemType, T data, double price) : ShopItem(price)
    {
        protected T Data => data;
        /// <summary>
        /// Wraps the single offer in arrays of one.
        /// </summary>
        public ItemData<T>[] GetItemData() => [new(itemType, 1, [data])];
    }

    public sealed class MaskShopItem(DailyDeal.MaskOffer maskData, double price) : ShopItem<DailyDeal.MaskOffer>(ItemType.Masks, maskData, price)
    {
        public DailyDeal.MaskOffer MaskData => Data;
        /// <summary>
        /// Builds a new preview at each reading, so the name follows the player's present stage.
        /// </summary>
        protected override string OwnName => Preview.MaskName;
        /// As it would come now. Its bonuses are still to be rolled.
        public MaskData Preview => new(new MaskReturnData
        {
            heroId = Data.heroId, skin = Data.skinIndex, rarity = Data.rarity, legendaryId = Data.legendarySkillId,
            iLevel = Math.Max(1, FormulaCalculations.CalculateMaskItemLevel(PlayerManager.Instance.MaxStage)),
        });
    }

    /// <summary>
    /// The offer's level counts from 1 on top of the mastery: level 3 at mastery 5 previews as 7.
    /// </summary>
    public sealed class RuneShopItem(DailyDeal.RuneOffer runeData, double price) : ShopItem<DailyDeal.RuneOffer>(ItemType.Runes, runeData, price)
    {
        public DailyDeal.RuneOffer RuneData => Data;
        protected override string OwnName => Preview.RuneSettings.Name;
        /// As it would come now: it rises with the player's mastery.
        public RuneData Preview => RunesManager.GetNewRuneData(0, Data.color, Data.shape, Data.level + RunesManager.Instance.RuneMastery - 1);
    }

    public sealed class PetShopItem(DailyDeal.PetOffer petData, double price) : ShopItem<DailyDeal.PetOffer>(ItemType.Pets, petData, price)
    {
        public DailyDeal.PetOffer PetData => Data;
        /// <summary>
        /// Looked up at each reading. The pet id has to be known, since OwnName reads the result
        /// without a null check.
        /// </summary>
        public PetSettings Settings => PetsManager.GetPetSettingByPetId(Data.petId)!;
        protected override string OwnName => Settings.Name;
    }

    /// Gems or mask dust.
    public sealed class CurrencyShopItem(ItemType itemType, long quantity, double price) : ShopItem(price)
    {
        public ItemType ItemType => itemType;
        public long Quantity => quantity;
        /// <summary>
        /// Whatever isn't gems is called dust. CreateShopItemFromServerShopItem passes just these
        /// two kinds.
        /// </summary>
        protected override string OwnName => Language.Get(itemType == Rules.ItemType.Gems ? "UI_GEM_CAPS" : "UI_DUST_CAPS", "shop");
        public Sprite? Picture => ItemPictures.Of(itemType);
    }

    /// <summary>
    /// Has no name of its own, so Name is empty unless a name entry is set. BuyPack sends the id.
    /// </summary>
    public sealed class ShopItemPack(string packId, double price) : ShopItem(price)
    {
        public string PackId => packId;
    }
}
