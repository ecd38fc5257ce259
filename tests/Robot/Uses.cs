using System.Text.Json.Nodes;

namespace Trovanites.Robot;

/// What of the game a run has seen: its windows, and what it asked of the server.
sealed class Uses
{
    readonly HashSet<string> windows = [], actions = [];

    public IEnumerable<string> UnusedWindows => Enum.GetNames<PopUpManager.PopupWindowType>().Where(n => Templates.Has("popups/" + n) && !windows.Contains(n));
    public IEnumerable<string> UnusedActions => EmbeddedServer.PlayerActionNames.Except(actions).Order();

    public void Look()
    {
        if (PopUpManager.Instance.GetFirstPopUp() is { } open) windows.Add(open.GameObject.Name);
    }

    public ICloudClient Watch(ICloudClient server, string key) => new Listener(server, key, actions);

    sealed class Listener(ICloudClient server, string key, HashSet<string> actions) : ICloudClient
    {
        public bool IsConnectionReachable => server.IsConnectionReachable;
        public string? SessionToken { get => server.SessionToken; set => server.SessionToken = value; }

        public CloudCall Call(string function, IReadOnlyDictionary<string, object?>? parameters = null)
        {
            if (function == "submitPlayerAction") actions.Add((string)JsonNode.Parse(SecureUtils.Decrypt(key, (string)parameters!["encryptedParams"]!))!["action"]!);
            return server.Call(function, parameters);
        }
    }
}
