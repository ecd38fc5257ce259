/*
 * Holds the signed-in Apple user in memory and, encrypted, in the preferences. OnCreated restores
 * the stored copy, Login replaces it, and CheckCredential removes it when the answer is anything
 * but Authorized. The getters give null while nobody is known.
 */
using System.Text.Json;

namespace Trovanites.Game;

/// The player's Apple identity. It is kept encrypted until Apple withdraws it.
public sealed class SiwaAgent : Plugin<SiwaAgent>
{
    const string USER_CREDENTIAL = "SIWA_CRED";

    SiwaUserInfo? userInfo;

    protected override void OnCreated()
    {
        string stored = Preferences.GetText(USER_CREDENTIAL);
        if (stored != "") GServiceSetting.Tell("UserPreference: " + stored);
        if (GameAgent.Instance.Sec.TryDecryptS(stored, out string text)) userInfo = SavedText.Read(text).To<SiwaUserInfo>();
    }

    public static bool isSupported => Siwa.IsSupported;
    public string? GetUserId => userInfo?.userId;
    public string? GetIdToken => userInfo?.idToken;
    public string? GetEmail => userInfo?.email;
    public string? GetDisplayName => userInfo?.displayName;
    public string? GetAuthData => userInfo == null ? null : $"{{'id':'{JsonEncodedText.Encode(userInfo.userId)}','idToken':'{JsonEncodedText.Encode(userInfo.idToken)}'}}";

    public void Login(Action<GSCode, string>? callback) => Siwa.Login((works, data) =>
    {
        // The data of a login say who the player is, and prove it.
        GServiceSetting.Tell($"LoginCompletedCallback, result:{(works ? "true" : "false")}, data: {(works ? "***" : data)}");
        if (works && SavedText.Read(data).To<SiwaUserInfo>() is { } known)
        {
            Preferences.SetText(USER_CREDENTIAL, GameAgent.Instance.Sec.EncryptS(WireJson.ToText(known)));
            // Apple tells name and email only at the first authorisation. For the same user the
            // ones in memory therefore stay, and just the token is renewed.
            if (userInfo?.userId == known.userId) userInfo.idToken = known.idToken;
            else userInfo = known;
        }
        callback.Raise(works ? GSCode.SUCCESS : GSCode.FAIL, data);
    });

    public void CheckCredential(string userId, Action<UserCredentialState>? callback) => Siwa.CheckCredential(userId, (error, state) =>
    {
        GServiceSetting.Tell($"CheckCredentialCompletedCallback, error:{error}, state: {state}");
        // Happens before the callback, which thus already finds the getters empty.
        if (state != UserCredentialState.Authorized) resetUserInfo();
        callback.Raise(state);
    });

    public void resetUserInfo()
    {
        userInfo = null;
        // Without this, OnCreated would bring the user back at the next start.
        Preferences.Delete(USER_CREDENTIAL);
    }
}
