namespace Trovanites.Game;

/// What a subscription's receipt tells.
public sealed record SubscriptionInfo(string ProductId, DateTime PurchaseDate, DateTime ExpireDate, bool IsExpired, bool IsCancelled, bool IsFreeTrial, bool IsIntroductoryPricePeriod);
