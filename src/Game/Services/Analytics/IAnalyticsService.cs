namespace Trovanites.Game;

public enum ErrorSeverity { Undefined, Debug, Info, Warning, Error, Critical }

/// Hears what players do, so that the makers see where they get stuck.
public interface IAnalyticsService
{
    /// From now on it also notes by itself what goes wrong, the average frame rate, and when fewer frames than these come in a second.
    void StartReports(int criticalFrameRate);
    void StopReports();
    void SetCustomId(string userId);
    /// Splits all players into groups.
    void SetDimension(string name);
    /// The parts of a name are separated by colons.
    void AddDesignEvent(string name, double? value);
    void AddProgressionEvent(int stage);
    void AddResourceEvent(AnalyticsManager.ResourceFlowType flow, AnalyticsManager.ResourceCurrency currency, float amount, string itemType, string itemId);
    void AddBusinessEvent(string currencyCode, int cents, string itemType, string itemId, string cartType, IAPVerifiedProduct purchase);
    void AddErrorEvent(ErrorSeverity severity, string message);
}
