/*
 * Answers logins and credential checks from LocalProfile, with Answer deciding whether the service
 * works this time.
 */
namespace Trovanites.Game;

/// Plays Sign in with Apple for the one profile of this machine.
public sealed class LocalSiwa : LocalService, ISiwaService
{
    const string Refusal = "The login was refused";

    public bool IsSupported => GServiceSetting.Instance.isEnableSIWA;

    public void Login(Action<bool, string> answer) => Answer(works =>
    {
        var (id, token) = LocalProfile.Of(ParseAccountType.SIGNIN_WITH_APPLE);
        answer(works, works ? WireJson.ToText(new SiwaUserInfo { userId = id, idToken = token, realUserStatus = UserDetectionStatus.LikelyReal }) : Refusal);
    });

    public void CheckCredential(string userId, Action<string, UserCredentialState> answer) => Answer(works =>
    {
        // A refusal comes with its text and Revoked, another id than the profile's with an empty
        // text and NotFound. SiwaAgent forgets its user on either.
        if (!works) answer(Refusal, UserCredentialState.Revoked);
        else answer("", userId == LocalProfile.Of(ParseAccountType.SIGNIN_WITH_APPLE).Id ? UserCredentialState.Authorized : UserCredentialState.NotFound);
    });
}
