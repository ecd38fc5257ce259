namespace Trovanites.Game;

/// Stands in for outside logins: each provider knows one profile on this machine, for good.
static class LocalProfile
{
    const string IdKey = "PROFILE_";

    public static (string Id, string Code) Of(ParseAccountType provider)
    {
        string name = ParseDefinition.convertParseTypeToString(provider), id = Preferences.GetText(IdKey + name);
        if (id == "") Preferences.SetText(IdKey + name, id = Guid.NewGuid().ToString("N"));
        return (id, LoginCode.Sign(InstallationKey.Get(Application.DataFolder!), name, id));
    }
}
