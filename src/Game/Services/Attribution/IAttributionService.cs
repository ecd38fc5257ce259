namespace Trovanites.Game;

/// Knows through which campaign a player came, and hears of what he did that counts for it.
public interface IAttributionService
{
    /// Tells the receiver once where the installation comes from, and later of each tracked link that opens the game.
    void Start(IConversionReceiver receiver);
    void SetCustomerUserId(string userId);
    /// With one value and its name, or with none.
    void Track(string eventName, string valueName = "", string value = "");
    void ReportPurchase(IAPVerifiedProduct purchase, double price, string currencyCode);
}

/// The data are JSON texts.
public interface IConversionReceiver
{
    void onConversionDataSuccess(string conversionData);
    void onConversionDataFail(string error);
    void onAppOpenAttribution(string attributionData);
    void onAppOpenAttributionFailure(string error);
}
