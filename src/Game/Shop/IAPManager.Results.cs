/*
 * Describes how a purchase or a restore ended and turns that into a text for the player. StatusOf
 * reduces the store's code to a status, and ErrorText builds the text for both kinds of result.
 */
namespace Trovanites.Game;

partial class IAPManager
{
    public enum PurchaseStatus
    {
        /// <summary>
        /// The values run 0 to 2 and then from 41 to 45, so an entry put in between shifts those
        /// after it.
        /// </summary>
        SUCCESS, PLAYER_CANCELLED, ITEM_ALREADY_OWNED, IAP_ERROR = 41, SERVER_ERROR, INTERNET_NOT_AVAILABLE, IAP_NOT_INITIALIZED, USER_NOT_AVAILABLE,
    }

    /// The store's own code and message come with its failures, the server's error with refused claims. `verifiedProduct` is what the store has sold.
    public readonly record struct PurchaseResult(
        PurchaseStatus status, IAPVerifiedProduct? verifiedProduct = null, ShopReturnData? shopReturnData = null, IAPCode iapCode = IAPCode.SUCCESS,
        ServerManager.Error? serverError = null, string errorMessage = "")
    {
        public string ToErrorString() => ErrorText("PA", status, iapCode, serverError, errorMessage);
    }

    public readonly record struct RestoreResult(
        PurchaseStatus status, List<PurchaseResults> purchaseResults, IAPCode iapCode = IAPCode.SUCCESS, ServerManager.Error? serverError = null, string errorMessage = "")
    {
        /// <summary>
        /// Restore keeps just the newly granted products in this list, so one that was already
        /// owned gives false.
        /// </summary>
        public bool Brings(string productId) => purchaseResults.Exists(r => r.productId == productId);
        public string ToErrorString() => ErrorText("RA", status, iapCode, serverError, errorMessage);
    }

    /// <summary>
    /// A server error goes first: message "Busy", status 3 and code 7 in a purchase give "Busy
    /// [IAP.PA.3.7]". Store errors show their own code, and the rest just the name of the status.
    /// </summary>
    static string ErrorText(string action, PurchaseStatus status, IAPCode code, ServerManager.Error? serverError, string message) =>
        serverError != null ? $"{serverError.message} [IAP.{action}.{(int)serverError.status}.{serverError.code}]"
        : status == PurchaseStatus.IAP_ERROR ? $"{message} [IAP.{(int)code}]"
        : status.ToString();

    /// <summary>
    /// Codes not listed fall together into IAP_ERROR, which is why Failure keeps the code beside
    /// the status.
    /// </summary>
    static PurchaseStatus StatusOf(IAPCode code) => code switch
    {
        IAPCode.SUCCESS => PurchaseStatus.SUCCESS,
        IAPCode.PLAYER_CANCEL => PurchaseStatus.PLAYER_CANCELLED,
        IAPCode.INTERNET_CONNECTION => PurchaseStatus.INTERNET_NOT_AVAILABLE,
        _ => PurchaseStatus.IAP_ERROR,
    };
}
