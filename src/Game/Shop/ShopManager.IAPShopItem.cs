namespace Trovanites.Game;

partial class ShopManager
{
    /// A product of the store, sold for real money. The store tells its price some time after the start.
    public class IAPShopItem(ProductSettings product) : ShopItem(0)
    {
        string formattedPrice = "", storeName = "";

        public string ProductId => product.ProductId;
        public ProductType ItemType => product.Type;
        public string AnalyticsItemType => product.AnalyticsItemType;
        public string CurrencyCode { get; private set; } = "";
        public bool IsInit { get; private set; }
        /// What the server gives for it, and the VIP points that come along.
        public GrantSettings.Product Contents { get; } = Content.Server.Grants.Find(product.ProductId)!;

        public event Action? OnUpdated;

        protected override string OwnName => storeName;
        public override string FormattedPrice => formattedPrice == "" ? "..." : formattedPrice;

        public virtual void SetIAPProduct(IAPProduct sold)
        {
            (storeName, formattedPrice, Price, CurrencyCode, IsInit) = (sold.m_name, sold.m_formattedPrice, sold.m_currencyAmount, sold.m_currencyCode, true);
            TriggerOnUpdated();
        }

        public void TriggerOnUpdated() => OnUpdated.Raise();
    }
}
