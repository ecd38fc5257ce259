/*
 * Plays the attribution service on this machine. Start sets the receiver, tells it how the
 * installation came about and begins the Listen routine, which hands over links that arrive later.
 * Both get their values from NextValue, and what the first start finds is kept in Saved for later
 * starts. Events and purchases take another way: they become single notes in AnalyticsLog, and
 * only while Mood is Answers.
 */
namespace Trovanites.Game;

/// Remembers how the player came, if he agreed to notes. What he does stands among the other play notes.
public sealed class LocalAttribution : LocalService, IAttributionService
{
    const string FileName = "attribution";

    internal sealed class Saved
    {
        public bool isInstalled;
        public string cameThrough = "", customerId = "";
    }

    Saved? saved;
    IConversionReceiver? receiver;

    Saved Kept => saved ??= SavedText.OfFile<Saved>(FileName);

    /// <summary>
    /// The change reaches memory in either case. Without consent the file is deleted instead of
    /// written, so nothing stays on disk after the run.
    /// </summary>
    void Keep(Action<Saved> change)
    {
        change(Kept);
        if (TolvoAgent.Instance.isConsentGiven()) QuorvantaUtils.SaveToFile(FileName, WireJson.ToText(Kept));
        else Outside.Ask(static () => File.Delete(QuorvantaUtils.appendPersistentPath(FileName, "txt")));
    }

    public void Start(IConversionReceiver receiver)
    {
        // Read before the field is replaced: a second Start changes the receiver and tells the
        // conversion again, but must not begin a second Listen.
        bool isRunning = this.receiver != null;
        this.receiver = receiver;
        Answer(works =>
        {
            if (works) TellConversion();
            else this.receiver.onConversionDataFail("The service refuses");
        });
        if (!isRunning) MainThreadDispatcher.Instance.StartRoutine(Listen());
    }

    void TellConversion()
    {
        bool isFirst = !Kept.isInstalled;
        // With the link value "spring" the first start reports is_first_launch true and "spring",
        // and later starts report false and the kept "spring". Without a value, deep_link_value is
        // left out.
        string value = isFirst ? NextValue() ?? "" : Kept.cameThrough;
        if (isFirst) Keep(s => (s.isInstalled, s.cameThrough) = (true, value));
        receiver!.onConversionDataSuccess(value == "" ? WireJson.ToText(new { is_first_launch = isFirst }) : WireJson.ToText(new { is_first_launch = isFirst, deep_link_value = value }));
    }

    /// <summary>
    /// All that follows the marker is the value, with escapes undone: "a%20b" becomes "a b".
    /// </summary>
    static string? NextValue() =>
        ReceivedLinks.Take(isTracked: true) is { } link ? Uri.UnescapeDataString(link[(link.IndexOf(ReceivedLinks.TrackedValue) + ReceivedLinks.TrackedValue.Length)..]) : null;

    IEnumerator<Wait> Listen()
    {
        while (true)
        {
            yield return Wait.RealSeconds(0.25f);
            // Mood is tested first, so no link is taken while the service doesn't answer.
            if (Mood == ServiceMood.Answers && NextValue() is { } value) receiver!.onAppOpenAttribution(WireJson.ToText(new { deep_link_value = value }));
        }
    }

    public void SetCustomerUserId(string userId) => Keep(s => s.customerId = userId);

    public void Track(string eventName, string valueName = "", string value = "") => Write(valueName == "" ? eventName : $"{eventName}:{valueName}:{value}");

    void Write(string note)
    {
        if (Mood == ServiceMood.Answers) AnalyticsLog.Current.Add(note);
    }

    public void ReportPurchase(IAPVerifiedProduct purchase, double price, string currencyCode) =>
        Write($"af_purchase:{purchase.productId}:{price} {currencyCode}");
}
