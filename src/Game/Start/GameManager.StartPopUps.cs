namespace Trovanites.Game;

/// What greets the player, one after the other.
partial class GameManager
{
    const float PrestigeRest = 1.5f, ComebackRest = 0.8f;

    /// No window tells of these: their buttons fly in when the greetings are over.
    static readonly EventCode[] ButtonsOnly = [EventCode.GemPot, EventCode.PickUpShop];

    readonly List<PopupWindowType> startGamePopUpList = [];
    /// The absence led to a later stage: events are known by then.
    bool isStageAdvancedOnStart;

    /// Lessons wait for their end.
    public bool IsGreeting { get; private set; }
    public bool IsStartGamePopUpCheckComplete { get; private set; }

    static bool IsScreenFree => !PopUpManager.Instance.HasPopStack(true) && !ScreenHold.Instance.IsHeldByOthersThan(ScreenHolder.Prestige);

    public IEnumerator<Wait> CheckStartGamePopUp(bool isFirstStartGame)
    {
        var (lessons, road) = (TutorialManager.Instance, MilestoneManager.Instance);
        IsStartGamePopUpCheckComplete = isStageAdvancedOnStart = false;
        IsGreeting = true;
        absenceEnd = TimeManager.Instance.ServerUtcTime;
        yield return IsReturnFromPrestige ? Wait.Seconds(PrestigeRest) : Wait.Frame;
        if (!isFirstStartGame) lessons.Pause(true);
        // On their own: if one fails, battle and lessons still go on.
        yield return Wait.For(StartRoutine(Greetings(isFirstStartGame)));
        yield return Wait.Until(static () => IsScreenFree);
        IsGreeting = false;
        if (!isFirstStartGame) lessons.Pause(false);
        if (!lessons.HasFirstOrbTournament && EventsManager.Instance.GetEvent(EventCode.OrbTournament) is { State: EventState.Open or EventState.Joined, IsShownOnStart: true })
            lessons.StartOrbTournamentTutorial();
        ScreenHold.Instance.BeginNext();
        yield return Wait.Until(static () => IsScreenFree);
        // The game may have been closed while a reward waited to be taken.
        if (lessons.HasStartedGame) road.CheckMilestoneClaim();
        yield return Wait.Until(() => IsScreenFree && !road.IsClaiming);
        if (isFirstStartGame && lessons.HasStartedGame) road.CatchUpOnLessons();
        if (oldPlayerTriggerEmpress) HUDUIManager.Instance.ShowEmpressButton();
        oldPlayerTriggerEmpress = false;
        NewItemPackEffectCheck();
        foreach (var code in ButtonsOnly) HUDUIManager.Instance.PlayEventButtonTriggerFly(code);
        IsStartGamePopUpCheckComplete = IsRotatingPromotionTriggered = true;
        HUDUIManager.Instance.TriggerServerPromoButtonPopUp(GetDelayTime());
    }

    IEnumerator<Wait> Greetings(bool isFirstStartGame)
    {
        startGamePopUpList.Clear();
        isComeback = PlayerManager.Instance is { ComebackRewardIsClaimed: false, IsComeback: true };
        ReturnToEventSlots();
        yield return Wait.Until(static () => !PopUpManager.Instance.HasPopStack(true));
        yield return Wait.For(StartRoutine(StartGameDeeplinkPopUpCheck()));
        // One is just ending, or was begun by somebody faster than an answer that came late.
        yield return Wait.Until(() => !IsInPrestige);
        if (isComeback) Greet(PopUpManager.Instance.OpenPop(PopupWindowType.COMEBACK), PopupWindowType.COMEBACK);
        CheckItemPackPopUp();
        HUDUIManager.Instance.TriggerServerPromoButtonPopUpEarly();
        CheckOfflineGold(true);
        CheckOffensiveNamePopUp();
        if (isFirstStartGame && !isStageAdvancedOnStart) CheckEventPopUps();
        else HUDUIManager.Instance.PlayEventButtonsTriggerFly(ButtonsOnly);
    }

    /// The game was closed while the season's slot machine stood open.
    void ReturnToEventSlots()
    {
        var events = EventsManager.Instance;
        int left = events.EventSlotDatas.Count - events.EventSlotIndex + events.EventIapSlotDatas.Count - events.EventIapSlotIndex;
        if (!events.CheckIsEventActive(EventCode.PickUpShop) || events.EventSlotDatas.Count + events.EventIapSlotDatas.Count == 0) return;
        events.HideEventSlotDatas();
        FairyManager.Instance.SetEventTraderActive(true);
        FairyManager.OpenEventSlots(left / (ShopManager.Instance.IsSubscriptionActive ? 2f : 1f));
    }

    /// Who comes after the greeting of somebody long away lets it fade first.
    void Greet(PopUp popUp, PopupWindowType type)
    {
        popUp.delayOpenDuration = GetDelayTime();
        startGamePopUpList.Add(type);
    }

    float GetDelayTime()
    {
        if (startGamePopUpList.Count == 0) return 0;
        var before = startGamePopUpList[0];
        startGamePopUpList.RemoveAt(0);
        return before == PopupWindowType.COMEBACK ? ComebackRest : 0;
    }

    void CheckOffensiveNamePopUp()
    {
        if (PlayerManager.Instance.CurrentOffensiveNameState == OffensiveNameState.PendingName)
            Greet(PopUpManager.Instance.OpenPop(PopupWindowType.CHANGE_OFFENSIVE_NAME, new ChangeOffensiveNamePopUp.Data(false)), PopupWindowType.CHANGE_OFFENSIVE_NAME);
    }
}
