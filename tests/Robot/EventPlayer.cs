/*
 * Finds an event button with news, or the orb fever's button, and taps it; the window that opens
 * comes back through Act, which picks the button to press there. Both halves ask the same
 * conditions, so a window is opened only for a reason that Act can follow up. State lives in the
 * game's managers, and each call taps for one thing at most.
 */
namespace Trovanites.Robot;

/// Looks at events that have news, joins them, and takes what they bring. Pays for half of the wait for an orb fever when he is rich.
static class EventPlayer
{
    /// Times the price that he must own.
    const int Rich = 10;

    static EventsManager Events => EventsManager.Instance;
    static HeroUltimateUI Ultimates => OrbsRailUIView.Instance.HeroUltimateUI;

    /// <summary>
    /// For example, with a price of 20 gems and a cooldown of 60 minutes he needs 200 gems and less
    /// than 30 minutes left to wait. Without a tournament or a known next time it is false.
    /// </summary>
    static bool IsFeverWorthIt => Ultimates is { OrbFeverModeAvailable: true, OrbFeverButton.IsEnabled: false }
        && Events.GetEvent(EventCode.OrbTournament)?.GetData<OrbTournamentEventData>() is { } tournament && PlayerManager.Instance.Gem >= Rich * tournament.OrbFever.ActivateCost
        && Events.OrbFeverNextAvailableTime is { } next && (next - TimeManager.Instance.ServerUtcTime).TotalMinutes < tournament.OrbFever.CooldownMinutes / 2.0;

    /// <summary>
    /// A notification alone isn't enough: an event that must be joined by hand has to be joinable,
    /// and the birthday needs a gift that can be taken now.
    /// </summary>
    static bool HasNews(EventButton button) => button is { NotificationIsActive: true, IsEnabled: true, GameObject.ActiveInHierarchy: true }
        && (!EventsManager.CheckIsManualJoinPopUp(button.EvtCode) || Events.CheckIsEventJoinable(button.EvtCode))
        && (button.EvtCode != EventCode.HeroBirthday || BirthdayPlayer.HasGift);

    public static bool LooksIn()
    {
        foreach (var known in Events.EventDictionary.Values)
        {
            if (HUDUIManager.Instance.GetEventButton(known.Code) is not { } button || !HasNews(button)) continue;
            Hand.Tap(button);
            return true;
        }
        if (!IsFeverWorthIt) return false;
        Hand.Tap(Ultimates.OrbFeverButton);
        return true;
    }

    public static bool Act(PopUp popUp)
    {
        // The others want to know who that is.
        if (popUp is ChangeNamePopUp name && !PlayerManager.Instance.HasPlayerName)
        {
            // An empty field gets a tap and the text. Later calls repeat that until the field
            // holds something, and only then go on to the okay button.
            if (name.userNameInput.Text == "")
            {
                Hand.Tap(name.userNameInput);
                GameEngine.Current.InputSink.TextTyped("Robin");
            }
            else if (name.okayButton.IsEnabled) Hand.Tap(name.okayButton);
            return true;
        }
        var button = popUp switch
        {
            EventManualJoinPopUp { joinButton.GameObject.ActiveSelf: true } join when Events.CheckIsEventJoinable(join.EventCode) => join.joinButton,
            EventOrbTournamentActivatePopUp pause when IsFeverWorthIt => pause.activateButton,
            EventOrbFeverConfirmationPopUp { activateButton.GameObject.ActiveSelf: true } question => question.activateButton,
            EventOrbTournamentPopUp { claimButton: var claim } when claim.Transform.Parent!.GameObject.ActiveInHierarchy => claim,
            _ => null,
        };
        // The final ranking takes a minute.
        if (button is { IsEnabled: true, GameObject.ActiveInHierarchy: true }) Hand.Tap(button);
        // True also while the button can't be pressed yet. HeroPlayer then leaves the window open
        // instead of closing it.
        return button != null;
    }
}
