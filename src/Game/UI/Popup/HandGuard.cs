namespace Trovanites.Game;

/// Lies over the windows until the hand has rested: what has just come isn't tapped away unread. Where it has just clicked, it also takes the second click of a double click.
sealed class HandGuard : Component, IScrollHandler
{
    /// After so long a hand means something new. The second click of a double click comes before.
    public const float Rest = 0.5f;
    const double Longest = 6;
    /// Both clicks fall into it.
    const float Slip = 100;

    readonly List<GameObject> hit = [];
    double until;
    bool isWhole;

    static bool IsOnOrbs => Input.LastPressed.Exists() && Input.LastPressed.GetInParents<OrbsRailUIView>() != null;
    bool HasRested => Input.RestSeconds >= Rest || Clock.Real >= until;

    /// A guard that is up stays as it is: who closes one window after the other wants through.
    public void RaiseForWindow()
    {
        if (IsOnOrbs) RaiseForTapping();
        else if (Input.IsClicking) RaiseForClick();
        else if (!GameObject.ActiveSelf) RaiseWhole(Rest);
    }

    /// A hand that taps on orbs goes on for long. In the end it wants through.
    public void RaiseForTapping() => RaiseWhole(Longest);

    void RaiseWhole(double longest)
    {
        Rectangle.Fill();
        Raise(longest, isWhole: true);
    }

    /// What the click has changed is for the next one. All else takes taps at once.
    public void RaiseForClick()
    {
        if (!Input.IsClicking || GameObject.ActiveSelf && isWhole) return;
        Rectangle.Anchor(0.5f, 0.5f).SetSize(Slip, Slip);
        Transform.Position = Camera.Canvas.ScreenToWorld(Input.Position);
        Raise(Rest, isWhole: false);
    }

    void Raise(double longest, bool isWhole)
    {
        (until, this.isWhole) = (Clock.Real + longest, isWhole);
        GameObject.SetActive(!HasRested);
    }

    protected override void OnUpdate()
    {
        if (HasRested || isWhole && !PopUpManager.Instance.popUpRunning) GameObject.SetActive(false);
    }

    /// The wheel turns the list below.
    void IScrollHandler.OnScroll(PointerEvent e)
    {
        hit.Clear();
        Input.HitAll(e.Position, hit);
        hit.Find(o => o != GameObject)?.GetInParents<ScrollRect>()?.OnScroll(e);
    }

    public static HandGuard Build(Transform parent)
    {
        var guard = parent.TapArea<HandGuard>();
        guard.GameObject.SetActive(false);
        return guard;
    }
}
