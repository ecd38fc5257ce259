using System.Text.Json.Nodes;

namespace Trovanites.Robot;

/// What of the game a run has seen: its windows, and what it asked of the server. `isWild` also meets what a sensible player doesn't.
sealed class Uses(bool isWild)
{
    static readonly string[] outOfReach =
    [
        // Cost money.
        "OPEN_GEM_PACK", "CLAIM_PETS", "CLAIM_OTHER", "PIG_BREAK", "ITEM_ALREADY_OWNED", "PURCHASES_RESTORED",
        "shop.claimIAP", "shop.buyPromotion", "shop.restorePurchases", "shop.updateSubscriptionDate",
        // The server draws a few of them.
        "BUY_MASK_PACK", "BUY_MASK_LEGEND_PACK", "BUY_RUNE_PACK", "BUY_PET_PACK", "BUY_DUST_PACK",
        // Need another account, a lost connection, or a server that has moved on.
        "CHANGE_USER", "INTERNET_REQUIRED", "NO_ADS", "SERVER_DATA_NEWER", "NEW_UPDATE", "DEEPLINK_GIFT_ERROR",
        // Follow bad manners or carelessness.
        "CHANGE_OFFENSIVE_NAME", "player.updatePlayerOffensiveName", "EVENT_ORB_TOURNAMENT_BAN", "MASK_FULL",
        // Take months, or a long absence.
        "COMPLETE_SET", "COMEBACK",
        // Wait for an event, a pack or a button that needs them.
        "BASE_EVENT", "shop.buyPack", "runes.fuse", "player.claimResetRewards",
    ];

    readonly HashSet<string> windows = [], actions = [];

    public string LastAction { get; private set; } = "";

    public IEnumerable<string> UnusedWindows => Enum.GetNames<PopUpManager.PopupWindowType>().Where(n => IsMissing(n, windows));
    public IEnumerable<string> UnusedActions => EmbeddedServer.PlayerActionNames.Where(n => IsMissing(n, actions)).Order();

    bool IsMissing(string name, HashSet<string> used) => !used.Contains(name) && (isWild || !outOfReach.Contains(name));

    public void Look()
    {
        if (PopUpManager.Instance.GetFirstPopUp() is { } open) windows.Add(open.GameObject.Name);
    }

    public ICloudClient Watch(ICloudClient server, string key) => new Listener(server, key, this);

    sealed class Listener(ICloudClient server, string key, Uses uses) : ICloudClient
    {
        public bool IsConnectionReachable => server.IsConnectionReachable;
        public string? SessionToken { get => server.SessionToken; set => server.SessionToken = value; }

        public CloudCall Call(string function, IReadOnlyDictionary<string, object?>? parameters = null)
        {
            if (function == "submitPlayerAction") uses.actions.Add(uses.LastAction = (string)JsonNode.Parse(SecureUtils.Decrypt(key, (string)parameters!["encryptedParams"]!))!["action"]!);
            return server.Call(function, parameters);
        }
    }
}
