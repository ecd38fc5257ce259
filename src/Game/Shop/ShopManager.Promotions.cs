using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// Offers of the server's: each is joined first, and then runs for a while.
partial class ShopManager
{
    public sealed class ServerPromo(ShopServerSaveData.Promotion record)
    {
        public string Id => record.id;
        public string ProductId => record.productId;
        public DateTime ShowDate => record.showDate;
        public DateTime OpenDate => record.openDate;
        public DateTime CloseDate => record.closeDate;
        public DateTime? JoinDate { get; private set; } = record.joinDate;
        /// Only a joined one has it.
        public DateTime? EndDate { get; private set; } = record.endDate;
        public bool IsOpen => EndDate > TimeManager.Instance.ServerUtcTime;
        public int Duration => record.duration;
        public int BuyLimit => record.buyLimit;
        /// Price or contents, as the server has them.
        public OfferSettings.Content? ShopItem { get; } = record.shopItem.To<OfferSettings.Content>();

        public ShopServerSaveData.Promotion GetSaveData() => new()
        {
            id = Id, productId = ProductId, showDate = ShowDate, openDate = OpenDate, closeDate = CloseDate, joinDate = JoinDate, endDate = EndDate,
            duration = Duration, buyLimit = BuyLimit, shopItem = record.shopItem,
        };

        internal void SetJoinedData(ShopServerSaveData.Promotion joined) => (JoinDate, EndDate) = (joined.joinDate, joined.endDate);
    }

    const int CharacterPackRunes = 3;

    readonly Dictionary<string, ServerPromo> serverPromoDict = [];

    /// Three for each hero's pack, by the hero's key.
    public Dictionary<string, ColorType[]> CharacterPackRuneColors { get; private set; } = [];

    public event Action<ServerPromo>? OnServerPromoJoined, OnServerPromoRefreshed;

    public ServerPromo? GetServerPromo(string productId) => serverPromoDict.GetValueOrDefault(productId);

    /// Null for a known one. A product's next offer takes the place of one that nobody joined.
    internal ServerPromo? Add(ShopServerSaveData.Promotion record) =>
        GetServerPromo(record.productId)?.Id == record.id ? null : serverPromoDict[record.productId] = new(record);

    public void RemoveServerPromotion(string productId) => serverPromoDict.Remove(productId);

    /// Answers with the product's id.
    public void JoinServerPromotion(string productId, Action<ServerManager.PlayerActionResult, string>? callback)
    {
        var promotion = GetServerPromo(productId);
        string? obstacle = promotion switch
        {
            null => "Product not found",
            _ when promotion.OpenDate > TimeManager.Instance.ServerUtcTime => "Promotion not open yet",
            { EndDate: not null } => "Promotion is joined",
            _ => null,
        };
        if (obstacle != null)
        {
            callback.Raise(ServerManager.GetFailedPlayerActionResult(obstacle), productId);
            return;
        }
        ServerManager.Instance.JoinPromotion(promotion!.Id, result =>
        {
            if (result.isSuccess) Join(productId, result.Read<ShopServerSaveData.Promotion>());
            // The server doesn't know it any more, or not yet. Then it will name it again.
            else if (result.status == PlayerActionStatus.ACTION_INVALID && GetServerPromo(productId) == promotion) RemoveServerPromotion(productId);
            callback.Raise(result, productId);
        });
    }

    public void JoinServerPromotionsByEvent(IEnumerable<ShopServerSaveData.Promotion> joined)
    {
        foreach (var record in joined) Join(record.productId, record);
    }

    /// One that is granted can't be joined before. It was forgotten if somebody tried.
    public void SetJoinPromotionData(ShopServerSaveData.Promotion record, string productId)
    {
        Add(record);
        Join(productId, record);
    }

    void Join(string productId, ShopServerSaveData.Promotion record)
    {
        if (GetServerPromo(productId) is not { } promotion) return;
        promotion.SetJoinedData(record);
        if (productId.StartsWith(ProductSettings.CharacterPack, StringComparison.Ordinal)) SetCharacterPackRuneColors(productId[ProductSettings.CharacterPack.Length..]);
        OnServerPromoJoined.Raise(promotion);
    }

    public void SetCharacterPackRuneColors(string heroKey) =>
        CharacterPackRuneColors[heroKey] = [.. Enumerable.Range(0, CharacterPackRunes).Select(static _ => (ColorType)GameRandom.Range(0, Enum.GetValues<ColorType>().Length))];

    /// For those that cost gems. Once bought it is over.
    public void BuyPromotion(string promotionId, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.BuyPromotion(promotionId, ServerManager.Book<ShopReturnData>(bought =>
    {
        PlayerManager.Instance.AddGem(-bought.gemCost);
        GiveItems(bought);
        if (serverPromoDict.Values.FirstOrDefault(p => p.Id == promotionId) is { } sold) RemoveServerPromotion(sold.ProductId);
        GameManager.Instance.SaveGame(true);
    }, callback));
}
