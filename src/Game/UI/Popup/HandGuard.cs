namespace Trovanites.Game;

/// Lies over the windows until the hand has rested: what has just come isn't tapped away unread, and no double click goes through the window that it opens.
sealed class HandGuard : Component
{
    public const double DoubleClick = 0.3;
    const double Rest = 0.5, Longest = 6;

    double rest, until;

    static bool IsOnOrbs => Input.LastPressed.Exists() && Input.LastPressed.GetInParents<OrbsRailUIView>() != null;

    /// A hand that was tapping on orbs goes on for long. Elsewhere only the second click is to come, and a guard that is up stays as it is: who closes one window after the other wants through.
    public void RaiseForWindow()
    {
        if (IsOnOrbs) RaiseForTapping();
        else if (!GameObject.ActiveSelf) Raise(DoubleClick, DoubleClick);
    }

    /// Who goes on tapping wants through.
    public void RaiseForTapping() => Raise(Rest, Longest);

    void Raise(double seconds, double longest)
    {
        (rest, until) = (seconds, Clock.Real + longest);
        GameObject.SetActive(Input.RestSeconds < rest);
    }

    protected override void OnUpdate()
    {
        if (Input.RestSeconds >= rest || Clock.Real >= until || !PopUpManager.Instance.popUpRunning) GameObject.SetActive(false);
    }

    public static HandGuard Build(Transform parent)
    {
        var guard = parent.TapArea<HandGuard>();
        guard.GameObject.SetActive(false);
        return guard;
    }
}
