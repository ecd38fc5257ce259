namespace Trovanites.Game;

/// Writes it down on this machine, without receipts.
public sealed class LocalAnalytics : LocalService, IAnalyticsService
{
    void Write(string name, double? value = null)
    {
        if (Mood == ServiceMood.Answers) AnalyticsLog.Current.Add(name, value);
    }

    public void SetCustomId(string userId) => Write("User:" + userId);
    public void SetDimension(string name) => Write("Segment:" + name);
    public void AddDesignEvent(string name, double? value) => Write(name, value);
    public void AddProgressionEvent(int stage) => Write($"Stage:{stage:D5}");

    public void AddResourceEvent(AnalyticsManager.ResourceFlowType flow, AnalyticsManager.ResourceCurrency currency, float amount, string itemType, string itemId) =>
        Write($"{flow}:{currency}:{itemType}:{itemId}", amount);

    public void AddBusinessEvent(string currencyCode, int cents, string itemType, string itemId, string cartType, IAPVerifiedProduct purchase) =>
        Write($"Business:{cartType}:{itemType}:{itemId}:{currencyCode}", cents);

    public void AddErrorEvent(LogType severity, string message) => Write($"{severity}:{message}");
}
