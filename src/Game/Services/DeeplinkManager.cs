using System.Text.RegularExpressions;
using static Trovanites.Game.ServerManager;

namespace Trovanites.Game;

/// Links that bring a gift, from a campaign or through the makers' other games. Anybody may write one, so nothing in it is used but a gift code, and that only to ask the server for the gift.
/// A code waits here, over restarts too, until the server has said yes or no for good.
public sealed partial class DeeplinkManager : MonoSingleton<DeeplinkManager>
{
    public enum DeeplinkType { Unknown, Gift }

    /// What has come of a link.
    public record DeeplinkData(DeeplinkType deeplinkType, string deeplinkValue, PlayerActionResult serverResult);
    public sealed record DeeplinkGiftData(string deeplinkValue, PlayerActionResult serverResult,
        ShopReturnData giftShopReturnData) : DeeplinkData(DeeplinkType.Gift, deeplinkValue, serverResult);

    public const string Scheme = "trovanites";
    const string CONVERSION_DEEPLINK_CACHE_KEY = "CONVERSION_DEEPLINK", GiftType = "gift";
    const int MostCodes = 20;

    List<string> codes = [];
    bool hasInvalidLink, isNew;
    DeeplinkData? _deeplinkData;

    /// Type and value.
    [GeneratedRegex("""
        "host":"([^"]*)",\s*"path":"([^"]*)"
        """)] private static partial Regex rgxDeeplinkData();

    [GeneratedRegex(@"^[A-Za-z0-9-]{1,64}\z")] private static partial Regex GiftCode();

    /// Once the player can see what it brings.
    public event Action? OnDeeplinkDataFound;

    public bool IsCheckingWithServer { get; private set; }
    public bool HasDeeplinkData => _deeplinkData != null;
    public DeeplinkType DeeplinkDataType => _deeplinkData?.deeplinkType ?? DeeplinkType.Unknown;
    public T? GetDeeplinkData<T>() where T : DeeplinkData => _deeplinkData as T;

    internal void Hold(DeeplinkData? outcome) => _deeplinkData = outcome;
    public void ClearDeeplinkData() => Hold(null);

    /// The link as the makers' other games have handed it over.
    public static string? GetDeeplinkDataString() => TolvoAgent.Instance.getDeepLinkData();
    public static void ClearDeeplinkDataString() => TolvoAgent.Instance.removeDeepLinkData();

    protected override void init()
    {
        base.init();
        codes = [.. Preferences.GetText(CONVERSION_DEEPLINK_CACHE_KEY).Split(' ', StringSplitOptions.RemoveEmptyEntries)];
    }

    protected override void OnUpdate()
    {
        if (AppsFlyerAgent.Living is { HasDeeplinkData: true } agent) TakeAttributed(agent);
        else if (GetDeeplinkDataString() is { Length: > 0 } data)
        {
            ClearDeeplinkDataString();
            var parts = rgxDeeplinkData().Match(data);
            if (parts.Success) Take(parts.Groups[1].Value, parts.Groups[2].Value);
            else isNew = hasInvalidLink = true;
        }
        if (!isNew || GameManager.Living is not { CanShowGifts: true }) return;
        isNew = false;
        OnDeeplinkDataFound.Raise();
    }

    void TakeAttributed(AppsFlyerAgent agent)
    {
        var (type, value) = agent.GetDeeplinkData();
        agent.ClearDeeplinkData();
        Take(type, value);
    }

    void Take(string type, string value)
    {
        if (type != GiftType) return;
        isNew = true;
        bool isCode = GiftCode().IsMatch(value);
        hasInvalidLink |= !isCode;
        if (isCode && !codes.Contains(value) && codes.Count < MostCodes) SetCodes([.. codes, value]);
    }

    void SetCodes(List<string> waiting)
    {
        codes = waiting;
        Preferences.SetText(CONVERSION_DEEPLINK_CACHE_KEY, string.Join(' ', waiting));
    }

    /// `available` runs when the server is asked. Nothing happens before the first battle is won, since nothing is saved till then.
    public void CheckDeeplinkData(Action? available, Action<PlayerActionResult>? outcome)
    {
        if (IsCheckingWithServer) return;
        if (!TutorialManager.Instance.HasStartedGame)
        {
            // Codes of an earlier start wait for it too.
            AwaitNext();
            return;
        }
        isNew = false;
        if (hasInvalidLink)
        {
            hasInvalidLink = false;
            Reject(outcome);
        }
        else if (codes.Count > 0) ClaimDeeplinkFromServer(codes[0], available, outcome);
    }

    /// What still waits comes as soon as the player can see it.
    public void AwaitNext() => isNew |= hasInvalidLink || codes.Count > 0;

    public void RetryClaimDeeplink(Action? available, Action<PlayerActionResult>? outcome)
    {
        if (_deeplinkData is not { } held || IsCheckingWithServer) return;
        if (held.deeplinkType == DeeplinkType.Gift)
        {
            ClaimDeeplinkFromServer(held.deeplinkValue, available, outcome);
            return;
        }
        available.Raise();
        Reject(outcome);
    }

    /// There is nothing to ask the server for.
    void Reject(Action<PlayerActionResult>? outcome)
    {
        var invalid = GetDeeplinkInvalidResult();
        Hold(new(DeeplinkType.Unknown, "", invalid));
        outcome.Raise(invalid);
    }

    void ClaimDeeplinkFromServer(string code, Action? available, Action<PlayerActionResult>? outcome)
    {
        available.Raise();
        IsCheckingWithServer = true;
        ServerManager.Instance.ClaimDeeplinkGift(code, result =>
        {
            IsCheckingWithServer = false;
            Hold(result.isSuccess && result.Read<DeeplinkGiftReturnData>().giftShopReturnData is { } given ? Give(code, result, given) : new DeeplinkData(DeeplinkType.Gift, code, result));
            if (result.status is PlayerActionStatus.SUCCESS or PlayerActionStatus.ITEM_ALREADY_OWNED or PlayerActionStatus.ACTION_INVALID) SetCodes([.. codes.Where(c => c != code)]);
            outcome.Raise(result);
        });
    }

    /// Tokens wait for the battle: the merchant counts those that he sees.
    static DeeplinkGiftData Give(string code, PlayerActionResult result, ShopReturnData given)
    {
        var player = PlayerManager.Instance;
        ShopManager.Instance.GiveItems(given);
        player.AddFateToken(-given.tokenQuantity);
        player.AddFateTokenDeeplink(given.tokenQuantity);
        GameManager.Instance.SaveGame(true);
        return new(code, result, given);
    }

    public static PlayerActionResult GetDeeplinkInvalidResult() => new(PlayerActionStatus.ACTION_INVALID, "", null, new(PFCode.PF_NO_EXCEPTION, -1, "Deeplink data invalid"));
}
