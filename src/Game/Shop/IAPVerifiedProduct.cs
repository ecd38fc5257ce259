namespace Trovanites.Game;

/// A purchase as the store reports it.
public readonly partial record struct IAPVerifiedProduct(string productId, string transactionId);
