namespace Trovanites.Game;

/// A purchase as the store reports it. `validationData` holds the receipt and its signature.
public sealed record IAPVerifiedProduct(string productId, string transactionId, string[] validationData, ProductDefinition productDefinition);

/// What the store knows of a product, which it may call by an id of its own.
public sealed record ProductDefinition(string id, string storeSpecificId, ProductType type);
