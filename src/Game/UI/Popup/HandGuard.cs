namespace Trovanites.Game;

/// Lies over the windows until the hand has rested: what has just come isn't tapped away unread. Where it has just clicked, it also takes the second click of a double click.
sealed class HandGuard : Component
{
    /// Most that lies between its two clicks.
    public const float DoubleClick = 0.5f;
    const double Rest = 0.5, Longest = 6;
    /// Both clicks fall into it.
    const float Slip = 100;

    double rest, until;
    bool isWhole;

    static bool IsOnOrbs => Input.LastPressed.Exists() && Input.LastPressed.GetInParents<OrbsRailUIView>() != null;
    bool HasRested => Input.RestSeconds >= rest || Clock.Real >= until;

    /// A guard that is up stays as it is: who closes one window after the other wants through.
    public void RaiseForWindow()
    {
        if (IsOnOrbs) RaiseForTapping();
        else if (Input.IsClicking) RaiseForClick();
        else if (!GameObject.ActiveSelf) RaiseWhole(DoubleClick, DoubleClick);
    }

    /// A hand that taps on orbs goes on for long. In the end it wants through.
    public void RaiseForTapping() => RaiseWhole(Rest, Longest);

    void RaiseWhole(double seconds, double longest)
    {
        Rectangle.Fill();
        Raise(seconds, longest, isWhole: true);
    }

    /// What the click has changed is for the next one. All else takes taps at once.
    public void RaiseForClick()
    {
        if (!Input.IsClicking || GameObject.ActiveSelf && isWhole) return;
        Rectangle.Anchor(0.5f, 0.5f).SetSize(Slip, Slip);
        Transform.Position = Camera.Canvas.ScreenToWorld(Input.Position);
        Raise(DoubleClick, DoubleClick, isWhole: false);
    }

    void Raise(double seconds, double longest, bool isWhole)
    {
        (rest, until, this.isWhole) = (seconds, Clock.Real + longest, isWhole);
        GameObject.SetActive(!HasRested);
    }

    protected override void OnUpdate()
    {
        if (HasRested || isWhole && !PopUpManager.Instance.popUpRunning) GameObject.SetActive(false);
    }

    public static HandGuard Build(Transform parent)
    {
        var guard = parent.TapArea<HandGuard>();
        guard.GameObject.SetActive(false);
        return guard;
    }
}
