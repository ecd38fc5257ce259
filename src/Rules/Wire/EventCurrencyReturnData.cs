namespace Trovanites.Rules;

public sealed class EventCurrencyReturnData : VipPointsReturnData
{
    /// The player's total after the claim.
    public int eventCurrency;
    public int dailyPickUp;
    public DateTime dailyPickUpResetTime;
    public int[] dailyAdsDropSet = [];
}
