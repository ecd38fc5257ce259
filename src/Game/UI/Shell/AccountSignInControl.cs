/*
 * Lays out one button per login provider and connects the one that is clicked. Build makes the
 * control and its buttons. A click runs Connect, which raises the click callback and then asks
 * AccountManager to connect; LinkAccountCallback refreshes the ticks and passes the result on. The
 * owner sets both callbacks after Build, and destruction clears them.
 */
using static Trovanites.Game.AccountManager;

namespace Trovanites.Game;

/// The row of logins. Linked ones are grey and ticked.
public sealed class AccountSignInControl : Component
{
    const float Width = 808, Gap = 18;

    readonly List<(ParseAccountType Provider, ImageButton Button, GameObject Tick)> buttons = [];
    Action? buttonClickCallback;
    Action<Result>? linkResultCallback;

    public IEnumerable<ImageButton> Buttons => buttons.Select(static b => b.Button);

    public void SetButtonClickCallback(Action? callback) => buttonClickCallback = callback;
    public void SetLinkResultCallback(Action<Result>? callback) => linkResultCallback = callback;

    protected override void OnStart() => UpdateAccountButtons();
    protected override void OnDestroyed() => (buttonClickCallback, linkResultCallback) = (null, null);

    public void UpdateAccountButtons()
    {
        foreach (var (provider, button, tick) in buttons)
        {
            // Without an available user nothing counts as linked, so the buttons stay usable and
            // no tick shows.
            button.IsEnabled = !IsUserAvailable || !ParseAgent.Instance.isUserLinked(provider);
            tick.SetActive(!button.IsEnabled);
        }
    }

    void Connect(ParseAccountType provider)
    {
        buttonClickCallback.Raise();
        AccountManager.Connect(provider, UIManager.Cover<Result>(LinkAccountCallback));
    }

    void LinkAccountCallback(Result result)
    {
        // The answer can arrive after the control has been destroyed.
        if (!this.Exists()) return;
        if (result.isSuccess) UpdateAccountButtons();
        linkResultCallback.Raise(result);
    }

    public static AccountSignInControl Build(Transform parent, float x, float y)
    {
        var control = parent.Group("Sign in", x, y).GameObject.Add<AccountSignInControl>();
        (ParseAccountType, string)[] logins = [(ParseAccountType.SIGNIN_WITH_APPLE, "Apple"), (ParseAccountType.GOOGLE, "Google"), (ParseAccountType.FACEBOOK, "Facebook")];
        // Apple must stay first in the list, since this slice drops the first entry.
        if (!IsSignInWithAppleSupported) logins = logins[1..];
        // Three logins get 269.3 each, centred at -269.3, 0 and 269.3; two get 404 each, at -202
        // and 202.
        float width = Width / logins.Length;
        for (int i = 0; i < logins.Length; i++) control.AddButton(logins[i].Item1, logins[i].Item2, width * (i - (logins.Length - 1) / 2f), width - Gap);
        return control;
    }

    void AddButton(ParseAccountType provider, string name, float x, float width)
    {
        var button = Transform.TextButton(name, x, 0, width, 108, "secondary");
        button.OnClick += () => Connect(provider);
        buttons.Add((provider, button, button.Transform.Picture("events/check", width / 2 - 24, 34, 60, 60).GameObject));
    }
}
