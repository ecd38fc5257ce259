namespace Trovanites.Game;

/// Stands where an event would pay, as long as it waits to be joined: whoever keeps its hours for the right moment mustn't forget them there.
static class JoinFirst
{
    /// `otherwise`: what the line reads while there is nothing to join.
    public static void Tell(Text line, EventCode code, string otherwise = "")
    {
        string title = EventKind.Of(code).Texts + "TITLE";
        Follower.Attach(line, () => EventsManager.Instance.CheckIsEventJoinable(code), () =>
            line.Value = EventsManager.Instance.CheckIsEventJoinable(code) ? Language.Format("UI_EVENT_JOIN_FIRST", "live_ops", Language.Get(title, "live_ops")) : otherwise);
    }
}
