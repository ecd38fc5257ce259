/*
 * Tracks whether a subscription runs and until when, from the store's info and from a cached date
 * that the server or a successful store check sets. ShopManager.OnUpdate calls CheckActiveState,
 * which compares ExpireDate with the server's time and raises OnActiveChanged when the answer
 * changes. Where the two sources differ, TellRenewal reports the later date to the server.
 */
namespace Trovanites.Game;

partial class ShopManager
{
    /// The store knows best how long it runs. Without the store the server's date counts.
    public sealed class SubscriptionShopItem(ProductSettings product) : IAPShopItem(product)
    {
        const string Renewal = "renew";

        SubscriptionInfo? cachedSubscriptionInfo;
        /// <summary>
        /// `default` stands for no date known; the renewal checks and HasIntroductoryPeriod rest on
        /// that.
        /// </summary>
        DateTime cachedExpireDate;
        string formattedIntroductoryPrice = "";

        public bool IsActive { get; private set; }
        public double IntroductoryPrice { get; private set; }
        public string IntroductoryCurrencyCode { get; private set; } = "";

        public event Action? OnActiveChanged;

        public DateTime ExpireDate => cachedSubscriptionInfo?.ExpireDate ?? cachedExpireDate;
        /// For those who never subscribed.
        public bool HasIntroductoryPeriod => cachedExpireDate == default;
        public string FormattedIntroductoryPrice => formattedIntroductoryPrice == "" ? "..." : formattedIntroductoryPrice;

        public override void SetIAPProduct(IAPProduct sold)
        {
            GetInfo();
            if (sold.m_introductoryInfo is { } offer)
                (formattedIntroductoryPrice, IntroductoryPrice, IntroductoryCurrencyCode) = (offer.m_formattedPrice, offer.m_price, offer.m_currencyCode);
            base.SetIAPProduct(sold);
            CheckActive(true);
        }

        /// <summary>
        /// A null answer replaces the stored info too, and ExpireDate then falls back on
        /// cachedExpireDate.
        /// </summary>
        public SubscriptionInfo? GetInfo() => cachedSubscriptionInfo = IAPManager.GetSubscriptionInfo(ProductId);

        /// A later date of the store's is a renewal, which the server hears of with `sendEvents`.
        public void CheckActive(bool sendEvents, Action? callback = null) => IAPManager.CheckIsSubscriptionActive(ProductId, code =>
        {
            if (code == IAPCode.SUCCESS)
            {
                var date = GetInfo()?.ExpireDate ?? cachedExpireDate;
                // With day 30 cached and day 60 from the store, day 60 is told and cached. With
                // nothing cached it is only cached, as a first date is no renewal.
                if (sendEvents && cachedExpireDate != default && cachedExpireDate < date) TellRenewal(date);
                cachedExpireDate = date;
            }
            callback.Raise();
        });

        public void CheckActiveState()
        {
            bool isActive = ExpireDate != default && ExpireDate >= TimeManager.Instance.ServerUtcTime;
            if (isActive == IsActive) return;
            IsActive = isActive;
            OnActiveChanged.Raise();
            // The store may have renewed it meanwhile. CheckActive then fetches the new date, and
            // a later CheckActiveState turns the item active again.
            if (!isActive) CheckActive(true);
        }

        /// As the server knows it.
        public void SetCachedExpireDate(DateTime date)
        {
            // With day 60 cached and day 30 from the server, day 60 is told. The server's date is
            // cached afterwards, even as the earlier one.
            if (cachedExpireDate != default && cachedExpireDate != date) TellRenewal(cachedExpireDate > date ? cachedExpireDate : date);
            GetInfo();
            cachedExpireDate = date;
            CheckActiveState();
        }

        void TellRenewal(DateTime date)
        {
            // The server's update needs the transaction id, so without a verified purchase nothing
            // is told.
            if (IAPManager.GetVerifiedProduct(ProductId) is not { } purchase) return;
            IAPManager.UpdateServerSubscriptionDate(ProductId, purchase.transactionId, date);
            // Until now the server took it for over, and kept the day's gems back.
            InboxManager.Instance.UpdateMessagesFromServer();
            AnalyticsManager.TrackSubscription(this, purchase, Renewal);
        }
    }
}
