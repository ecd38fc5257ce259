namespace Trovanites.Game;

/// Stands in for outside logins: each provider knows one profile on this machine, for good.
static class LocalProfile
{
    const string IdKey = "PROFILE_";

    public static (string Id, string Code) Of(ParseAccountType provider)
    {
        string name = ParseDefinition.convertParseTypeToString(provider), key = InstallationKey.Get(Application.DataFolder!);
        // Earlier builds made ids up. The key's own lead back to the game however much else is lost.
        string id = Preferences.GetText(IdKey + name, LoginCode.Sign(key, "profile", name)[..32]);
        return (id, LoginCode.Sign(key, name, id));
    }
}
