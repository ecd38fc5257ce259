using Trovanites.Game;

namespace Trovanites.Gallery;

/// The same five operations for every kind of login.
partial class ParseDemoScript
{
    const string NotSupported = "Not Supported!";

    void Unsupported() => msg = NotSupported;

    public void OnSignUpClicked()
    {
        switch (m_loginMethod)
        {
            case LoginMethod.Normal: Agent.signUp(Field(0), Field(1), "", onSignUpDone); break;
            case LoginMethod.Anonymous when Field(0) == "": Agent.signUpAnonymous(onSignUpDone); break;
            case LoginMethod.Anonymous: Agent.signUpAnonymous(Field(0), onSignUpDone); break;
            case LoginMethod.Facebook: Agent.signUpFacebook(Field(0), Field(1), onSignUpDone); break;
            case LoginMethod.GooglePlayGames: Agent.signUpGPGames(Field(0), Field(1), onSignUpDone); break;
            case LoginMethod.GameCenter: Agent.signUpGameCenter(Field(0), Field(1), Field(2), Field(3), Field(4), Field(5), onSignUpDone); break;
            case LoginMethod.XiaoMi: Agent.signUpXiaoMi(Field(0), Field(1), IsDebug, onSignUpDone); break;
            case LoginMethod.SignInWithApple: Agent.signUpSignInWithApple(Field(0), Field(1), onSignUpDone); break;
            case LoginMethod.Google: Agent.signUpGoogle(Field(0), Field(1), onSignUpDone); break;
        }
    }

    public void OnLoginClicked()
    {
        switch (m_loginMethod)
        {
            case LoginMethod.Normal: Agent.signIn(Field(0), Field(1), onLoginDone); break;
            case LoginMethod.Anonymous when Field(0) == "": Agent.signInWithSessionToken(Field(1), onLoginDone); break;
            case LoginMethod.Anonymous: Agent.signInAnonymous(Field(0), onLoginDone); break;
            case LoginMethod.Facebook: Agent.signInFacebook(Field(0), Field(1), onLoginDone); break;
            case LoginMethod.GooglePlayGames: Agent.signInGPGames(Field(0), Field(1), onLoginDone); break;
            case LoginMethod.GameCenter: Agent.signInGameCenter(Field(0), Field(1), Field(2), Field(3), Field(4), Field(5), onLoginDone); break;
            case LoginMethod.XiaoMi: Agent.signInXiaoMi(Field(0), Field(1), IsDebug, onLoginDone); break;
            case LoginMethod.SignInWithApple: Agent.signInSignInWithApple(Field(0), Field(1), onLoginDone); break;
            case LoginMethod.Google: Agent.signInGoogle(Field(0), Field(1), onLoginDone); break;
        }
    }

    public void OnLinkedClicked()
    {
        switch (m_loginMethod)
        {
            case LoginMethod.Facebook: Agent.linkUserFacebook(Field(0), Field(1), onLinkedDone); break;
            case LoginMethod.GooglePlayGames: Agent.linkUserGPGames(Field(0), Field(1), onLinkedDone); break;
            case LoginMethod.GameCenter: Agent.linkUserGameCenter(Field(0), Field(1), Field(2), Field(3), Field(4), Field(5), onLinkedDone); break;
            case LoginMethod.XiaoMi: Agent.linkUserXiaoMi(Field(0), Field(1), IsDebug, onLinkedDone); break;
            case LoginMethod.SignInWithApple: Agent.linkUserSignInWithApple(Field(0), Field(1), onLinkedDone); break;
            case LoginMethod.Google: Agent.linkUserGoogle(Field(0), Field(1), onLinkedDone); break;
            default: Unsupported(); break;
        }
    }

    public void OnUnlinkedClicked()
    {
        switch (m_loginMethod)
        {
            case LoginMethod.Facebook: Agent.unlinkUserFacebook(onUnlinkedDone); break;
            case LoginMethod.GooglePlayGames: Agent.unlinkUserGPGames(onUnlinkedDone); break;
            case LoginMethod.GameCenter: Agent.unlinkUserGameCenter(onUnlinkedDone); break;
            case LoginMethod.XiaoMi: Agent.unlinkUserXiaoMi(onUnlinkedDone); break;
            case LoginMethod.SignInWithApple: Agent.unlinkUserSignInWithApple(onUnlinkedDone); break;
            case LoginMethod.Google: Agent.unlinkUserGoogle(onUnlinkedDone); break;
            default: Unsupported(); break;
        }
    }

    public void OnUpdateAuthDataClicked()
    {
        switch (m_loginMethod)
        {
            case LoginMethod.Facebook: Agent.updateFacebookAuthData(Field(0), Field(1), onUpdateDone); break;
            case LoginMethod.GooglePlayGames: Agent.updateGPGamesAuthData(Field(0), Field(1), onUpdateDone); break;
            case LoginMethod.GameCenter: Agent.updateGameCenterAuthData(Field(0), Field(1), Field(2), Field(3), Field(4), Field(5), onUpdateDone); break;
            case LoginMethod.XiaoMi: Agent.updateXiaoMiAuthData(Field(0), Field(1), IsDebug, onUpdateDone); break;
            case LoginMethod.SignInWithApple: Agent.updateSignInWithAppleAuthData(Field(0), Field(1), onUpdateDone); break;
            case LoginMethod.Google: Agent.updateGoogleAuthData(Field(0), Field(1), onUpdateDone); break;
            default: Unsupported(); break;
        }
    }
}
