/*
 * Builds an event's button from its settings and returns it hidden. Subclasses add their parts
 * through two hooks: AddBehind runs before the icon is made and AddInFront after it, which decides
 * what covers what. The badge comes last.
 */
namespace Trovanites.Game;

partial class EventButton
{
    /// What slides out from under the icon.
    protected virtual void AddBehind() { }
    /// What stands on the icon.
    protected virtual void AddInFront() { }

    /// Hidden until its event shows it.
    public static T Build<T>(Transform parent, EventSetting settings) where T : EventButton, new()
    {
        var button = Round<T>(parent, Home);
        (button.settings, button.EvtCode) = (settings, settings.Code);
        // An override may read settings and EvtCode by now, but the icon, timer and badge aren't
        // made yet.
        button.AddBehind();
        button.Icon = button.Transform.Picture(EventKind.Of(settings.Code).Picture, 0, 0, Size * 0.86f, Size * 0.86f);
        var timer = button.Transform.Group("Timer");
        // OnUpdate counts the time only while this group is active, so ToggleTimer(false) stops
        // the bar as well.
        button.timerBackground = timer.GameObject;
        button.timerBar = timer.Bar(0, -Size / 2, Size, 20);
        button.timerBar.Transform.Parent!.GameObject.SetActive(!settings.IsUsingNormalButton);
        button.AddInFront();
        button.notification = button.Transform.BobbingBadge(-BadgeAside, BadgeAside, out _);
        return button.Hidden();
    }
}
