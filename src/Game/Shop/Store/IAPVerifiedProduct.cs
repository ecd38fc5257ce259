namespace Trovanites.Game;

/// A purchase as the store reports it. `validationData` holds the receipt and its signature.
public sealed record IAPVerifiedProduct(string productId, string transactionId, string[] validationData);
