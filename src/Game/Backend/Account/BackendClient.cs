using System.Text.Json;
using System.Text.Json.Nodes;
using Trovanites.Files;

namespace Trovanites.Game;

/// The user who plays on this device, kept between starts.
public sealed class BackendClient
{
    const string FileName = "user.json";

    readonly List<AuthenticationProvider> providers = [];

    public static BackendClient Current => GameEngine.Current.Single<BackendClient>();

    public CloudUser? CurrentUser { get; private set; }
    public bool IsAuthenticated => CurrentUser?.sessionToken is { Length: > 0 };
    /// As last fetched.
    public JsonObject Config { get; set; } = [];

    static string? UserFile => Application.DataFolder is { } folder ? Path.Combine(folder, FileName) : null;

    public BackendClient()
    {
        if (UserFile == null) return;
        try
        {
            if (SafeFile.Read(UserFile) is not { } text) return;
            var user = JsonSerializer.Deserialize<CloudUser>(text, WireJson.Options);
            // The program may have ended during a change of accounts, with only one of the two files written. The save tells who plays.
            if (SaveSystem.Instance.Owner is { Length: > 0 } owner && owner != user?.objectId) return;
            Use(user);
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException) { Log.Error($"The last user can't be read: {e.Message}"); }
    }

    public void Register(AuthenticationProvider provider)
    {
        providers.Add(provider);
        Tell(provider);
    }

    /// Takes in what an account call answered. Only logins bring a new session.
    public void TakeIn(CloudUser user)
    {
        user.sessionToken ??= CurrentUser?.sessionToken;
        Use(user);
        Store();
    }

    public void Forget()
    {
        Use(null);
        Store();
    }

    void Use(CloudUser? user)
    {
        CurrentUser = user;
        Cloud.SessionToken = user?.sessionToken;
        foreach (var provider in providers) Tell(provider);
    }

    void Tell(AuthenticationProvider provider)
    {
        if (CurrentUser?.authData.GetValueOrDefault(provider.AuthType) is { } data) provider.RestoreAuthentication(data);
        else provider.Deauthenticate();
    }

    void Store()
    {
        if (UserFile != null) SafeFile.Write(UserFile, WireJson.ToText(CurrentUser)).Then();
    }
}
