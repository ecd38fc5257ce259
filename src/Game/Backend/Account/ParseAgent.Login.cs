/*
 * Signs users up and in, and links, updates or removes their kinds of login. The checks come
 * first, and a request goes out only when all of them pass; || and && stop at the first that
 * fails, so their order decides which failure is noticed. A login needs that no user is present,
 * linking needs one. SignUp, SignIn, Link and Update also test the credentials and call Refetch
 * with the status of the request.
 */
namespace Trovanites.Game;

public sealed partial class ParseAgent
{
    public bool isUserLinked(ParseAccountType type) => auth.IsCurrentUserLinked(ParseDefinition.convertParseTypeToString(type));
    public string getLinkedID(ParseAccountType type) => auth.Find(type)?.AuthID ?? "";

    public void signIn(ParseAccountType type, Dictionary<string, string> authData, onPFDelegate? callback)
    {
        if (checkHasInternet(callback) && checkIsNoUser(callback)) RunForUser(() => auth.LogInWithAuthDataAsync(ParseDefinition.convertParseTypeToString(type), authData), callback);
    }

    public void linkUser(ParseAccountType type, Dictionary<string, string> authData, onPFDelegate? callback)
    {
        if (checkHasInternet(callback) && checkIsUserLogin(callback)) RunForUser(() => auth.LinkWithAuthDataAsync(ParseDefinition.convertParseTypeToString(type), authData), callback);
    }

    public void unlinkUser(ParseAccountType type, onPFDelegate? callback)
    {
        if (checkIsUserLogin(callback) && checkHasInternet(callback)) RunForUser(() => auth.UnlinkWithAuthProviderAsync(ParseDefinition.convertParseTypeToString(type)), callback);
    }

    internal void SignUp(ParseAccountType type, Dictionary<string, string> data, onPFDelegate? callback) => Enter(type, data, callback, auth.SignUpWithAuthDataAsync);
    internal void SignIn(ParseAccountType type, Dictionary<string, string> data, onPFDelegate? callback) => Enter(type, data, callback, auth.LogInWithAuthDataAsync);

    /// <summary>
    /// SignUp and SignIn differ only in `way`. Find has to return a provider for the type, as !
    /// skips the case of none that getLinkedID allows for.
    /// </summary>
    void Enter(ParseAccountType type, Dictionary<string, string> data, onPFDelegate? callback, Func<string, Dictionary<string, string>, CancellationToken, CloudCall> way)
    {
        var provider = auth.Find(type)!;
        if (!checkHasInternet(callback) || !checkIsNoUser(callback) || !checkCredentials(callback, provider.MissingCredentials, data.Values)) return;
        RunForUser(() => way(provider.AuthType, data, default), callback, status => Refetch(provider, status));
    }

    /// A link that failed halfway is taken off again.
    internal void Link(ParseAccountType type, Dictionary<string, string> data, onPFDelegate? callback)
    {
        var provider = auth.Find(type)!;
        // The test for an unlinked type also guards the undo below: without it, a failed second
        // link would remove the one that worked before.
        if (!checkIsUserLogin(callback) || !checkHasInternet(callback) || !checkIsUserUnlinked(type, callback)
            || !checkCredentials(callback, provider.MissingCredentials, data.Values)) return;
        RunForUser(() => auth.LinkWithAuthDataAsync(provider.AuthType, data), callback, status =>
        {
            Refetch(provider, status);
            // The null callback keeps the undo quiet; the caller hears the status of the link.
            if (status != PFCode.SUCCESS) unlinkUser(type, null);
        });
    }

    void Unlink(ParseAccountType type, onPFDelegate? callback)
    {
        if (checkIsUserLinked(type, callback)) unlinkUser(type, callback);
    }

    void Update(ParseAccountType type, Dictionary<string, string> data, onPFDelegate? callback)
    {
        var provider = auth.Find(type)!;
        if (!checkIsUserLogin(callback) || !checkHasInternet(callback) || !checkIsUserLinked(type, callback) || !checkCredentials(callback, provider.MissingCredentials, data.Values)) return;
        // Only the same login may be renewed: with id 42 linked, data for id 43 ends in INVALID_ID
        // and nothing is sent.
        if (!Check(data["id"] == getLinkedID(type), callback, PFCode.INVALID_ID, provider.InvalidId)) return;
        // Sends the link call again with the new data; unlike in Link, a failure here isn't
        // followed by an unlink.
        RunForUser(() => auth.LinkWithAuthDataAsync(provider.AuthType, data), callback, status => Refetch(provider, status));
    }

    void Refetch(AuthenticationProvider provider, PFCode status)
    {
        if (status == PFCode.SUCCESS && provider.IsRefetched) syncCurrentUser(null);
    }
}
