namespace Trovanites.Game;

/// Purchases with real money.
public sealed partial class IAPManager
{
    public enum PurchaseStatus
    {
        SUCCESS, PLAYER_CANCELLED, ITEM_ALREADY_OWNED, IAP_ERROR = 41, SERVER_ERROR, INTERNET_NOT_AVAILABLE, IAP_NOT_INITIALIZED, USER_NOT_AVAILABLE,
    }

    /// Nobody can order before the store opens.
    public static void CheckIsPreregisteredPlayer(Action<PurchaseStatus, bool> callback) => callback(PurchaseStatus.IAP_NOT_INITIALIZED, false);

    /// The store's own code and message come with its failures, the server's error with refused claims.
    public readonly record struct PurchaseResult(PurchaseStatus status, IAPVerifiedProduct verifiedProduct = default, ShopReturnData? shopReturnData = null, int iapCode = 0, ServerManager.Error? serverError = null, string errorMessage = "")
    {
        public string ToErrorString() => serverError != null ? $"{serverError.message} [IAP.PA.{(int)serverError.status}.{serverError.code}]"
            : status == PurchaseStatus.IAP_ERROR ? $"{errorMessage} [IAP.{iapCode}]" : status.ToString();
    }

    public readonly record struct PurchaseResults(PlayerActionStatus status, string productId, ShopReturnData? shopReturnData);

    public readonly record struct RestoreResult(PurchaseStatus status, List<PurchaseResults> purchaseResults, int iapCode = 0, ServerManager.Error? serverError = null, string errorMessage = "")
    {
        public string ToErrorString() => serverError != null ? $"{serverError.message} [IAP.RA.{(int)serverError.status}.{serverError.code}]"
            : status == PurchaseStatus.IAP_ERROR ? $"{errorMessage} [IAP.{iapCode}]" : status.ToString();
    }
}
