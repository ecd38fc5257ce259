namespace Trovanites.Game;

/// Lies over the windows until a hand that was tapping has rested: what comes by itself isn't tapped away unread.
sealed class HandGuard : Component
{
    /// Who goes on tapping wants through.
    const double Rest = 0.5, Longest = 6;

    double until;

    public static bool IsOnOrbs => Input.LastPressed.Exists() && Input.LastPressed.GetInParents<OrbsRailUIView>() != null;

    public void Raise()
    {
        until = Clock.Real + Longest;
        GameObject.SetActive(Input.RestSeconds < Rest);
    }

    protected override void OnUpdate()
    {
        if (Input.RestSeconds >= Rest || Clock.Real >= until || !PopUpManager.Instance.popUpRunning) GameObject.SetActive(false);
    }

    public static HandGuard Build(Transform parent)
    {
        var guard = parent.TapArea<HandGuard>();
        guard.GameObject.SetActive(false);
        return guard;
    }
}
