/*
 * Builds the tournament pop-up as groups for its states: running, open, ranking and ended, with
 * two veils over the list and an info bubble on top. Build makes them all at once and keeps them
 * in fields, by which the rest of the class can show or hide them. Several parts share the same
 * place, so those that are shown together have to be chosen with care.
 */
namespace Trovanites.Game;

partial class EventOrbTournamentPopUp
{
    /// <summary>
    /// The list reaches from -404 down to -1358, which leaves room for the button at -1450 within
    /// the height of 1570. A change to one of these needs a look at the others.
    /// </summary>
    const float Height = 1570, ListHeight = 954, ListTop = -404, LineHeight = 36, Inner = 900, ButtonY = -1450;
    /// The line above the list.
    const float LineY = ListTop - TOP_PADDING - LineHeight / 2, BelowLine = TOP_PADDING + LineHeight + SPACING;

    GameObject openContent = null!, joinedContent = null!, endedContent = null!, runningContent = null!, rankingContent = null!, disableOverlay = null!, internetNotStableLayer = null!;
    Text orbFeverDescText = null!, eventDurationText = null!, lastUpdateText = null!, finalRankText = null!, tallyAndRetrieveResultText = null!, descText2 = null!;
    RectTransform tierList = null!, rankingList = null!;
    ScrollRect rankingScroll = null!;
    internal ImageButton claimButton = null!;
    internal ImageButton infoButton = null!;
    BaseButton closeAllInfoButton = null!;
    InfoBubble info = null!;

    public static EventOrbTournamentPopUp Build() => PopUpFrame.Large<EventOrbTournamentPopUp>(Words("UI_POPUP_ORB_TOURNAMENT_TITLE"), static pop =>
    {
        pop.EventCode = EventCode.OrbTournament;
        // The frame's own close button is replaced by one with words at the foot. The field must
        // point to the new one, or whoever uses it later would reach for a destroyed object.
        pop.closeButton!.GameObject.Destroy();
        pop.closeButton = pop.Panel.TextButton("", 0, ButtonY);
        pop.AddRunning(pop.Panel.Group("Running").Top());
        pop.AddOpen(pop.Panel.Group("Open").Top());
        pop.AddRanking(pop.Panel.Group("Ranking").Top());
        pop.AddEnded(pop.Panel.Group("Ended").Top());
        // The veils are made after the groups, since they have to cover the lists.
        pop.internetNotStableLayer = Veil(pop.Panel, "UI_POPUP_ORB_TOURNAMENT_UNSTABLE");
        pop.disableOverlay = Veil(pop.Panel, "UI_EVENT_END");
        pop.AddInfo();
    }, Height);

    /// What is said until the end.
    void AddRunning(RectTransform place)
    {
        runningContent = place.GameObject;
        infoButton = place.InfoButton(-424, PopUpFrame.TitleY);
        descText = place.Label("", 0, -250, TextKind.Words, width: Inner);
        orbFeverDescText = place.Label("", 0, -300, TextKind.Note, width: Inner);
        countdownText = place.Plate(Palette.Ground, 0, -362, Inner, 62).Transform.Label("", 0, 0, TextKind.Words, Palette.Gold, width: Inner - 40);
    }

    void AddOpen(RectTransform place)
    {
        openContent = place.GameObject;
        eventDurationText = place.Label("", 0, LineY, TextKind.Note, width: Inner);
        // Starts below the line of text and is shorter by the same amount, so it ends at the same
        // height as the ranking list.
        place.ScrollList(0, ListTop - BelowLine, Inner, ListHeight - BelowLine, out tierList);
    }

    void AddRanking(RectTransform place)
    {
        rankingContent = place.GameObject;
        // Lies inside the ranking group, so it can be seen only while that group is shown too.
        joinedContent = place.Group("Joined").GameObject;
        lastUpdateText = place.Label("", 0, LineY, TextKind.Note, width: Inner);
        // Takes the full height, so the line of text lies within its area; rows have to start
        // BelowLine further down to clear it.
        rankingScroll = place.ScrollList(0, ListTop, Inner, ListHeight, out rankingList);
    }

    void AddEnded(RectTransform place)
    {
        endedContent = place.GameObject;
        finalRankText = place.Label("", 0, -274, new(96, Font.Black, Palette.Gold), width: Inner);
        descText2 = place.Label(Words("UI_POPUP_ORB_TOURNAMENT_ENDED_DESC"), 0, -360, TextKind.Words, width: Inner);
        // Overlaps the rank and the description above, so it can't be shown together with them.
        tallyAndRetrieveResultText = place.Label("", 0, -300, TextKind.Name, width: Inner);
        // Has the same place as the close button, so only one of the two should be visible.
        claimButton = place.TextButton(Words("UI_POPUP_ORB_TOURNAMENT_CLAIM"), 0, ButtonY).WayOut();
    }

    /// Over the list.
    static GameObject Veil(Transform panel, string key)
    {
        // Placed by its middle, at -404 - 477 = -881, to cover the same area as the list, which is
        // placed by its top.
        var veil = panel.Surface(Palette.Ink.WithAlpha(0.8f), 0, ListTop - ListHeight / 2, Inner, ListHeight);
        veil.Transform.Label(Words(key), 0, 0, TextKind.Name, width: Inner - 100, height: 240);
        return veil.Hidden().GameObject;
    }

    void AddInfo()
    {
        // The bubble is a child of this tap area, so it shows and hides with it.
        closeAllInfoButton = Transform.TapArea<BaseButton>().Hidden();
        info = InfoBubble.Build(closeAllInfoButton.Transform);
    }
}
