using Trovanites.Engine;

namespace Trovanites.Robot;

/// Takes over for half a minute now and then, and taps any button before him: he pays, logs in, changes accounts and throws things away.
sealed class RecklessPlayer(RandomSource chance) : IPlayerHabit
{
    const double Fit = 30, Pause = 0.3;
    const float LongestRest = 300, Assent = 0.8f;
    double next, begins = LongestRest;

    readonly List<BaseButton> buttons = [];

    static UIManager UI => UIManager.Instance;
    static Component InFront => (Component?)PopUpManager.Instance.GetFirstPopUp() ?? (UI.IsMenuOpen ? UI.GetMenuUIByIndex(UI.CurrentOpenedMenuIndex)! : HUDUIManager.Instance);

    /// Nobody else has the hand then.
    public bool IsAtIt(double now)
    {
        if (now > begins + Fit) begins = now + chance.Range(0, LongestRest);
        return now >= begins;
    }

    public void Step(double now)
    {
        if (now < next) return;
        next = now + Pause;
        if (Scenes.Find<NativeDialog>() is { } question) question.Answer(chance.Value < Assent);
        else Try(InFront);
    }

    void Try(Component place)
    {
        buttons.Clear();
        place.GameObject.GetInChildren(buttons);
        if (place is HUDUIManager) buttons.AddRange(UI.MenuButtons);
        buttons.RemoveAll(static b => b is not { IsEnabled: true, GameObject.ActiveInHierarchy: true });
        if (buttons.Count > 0) Hand.Finds(buttons[chance.Range(0, buttons.Count)]);
    }
}
