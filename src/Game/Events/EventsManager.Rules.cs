/*
 * Decides from an event's state, the server's time, the settings of its kind and the player's
 * progress whether it is open, running or unlocked. UnlockEventInGame builds on these checks: it
 * shows the button or window where allowed, joins kinds that join by themselves, and then lets
 * CheckPopUpAndButton choose between window and button once more.
 */
namespace Trovanites.Game;

/// What the game asks about a kind of event.
partial class EventsManager
{
    const int GemPotGems = 600, GemDanceTierCount = 5;

    static DateTime Now => TimeManager.Instance.ServerUtcTime;

    /// What is decided by the server's time waits without it. Screens look again every `OnlineCheck` seconds.
    internal static bool IsOnline => ServerManager.IsConnectionReachable && TimeManager.Instance.IsServerTimeSync;
    internal const float OnlineCheck = 30;

    public bool CheckIsEventVisible(EventCode code) => GetEvent(code) is { State: EventState.Visible };
    /// <summary>
    /// Goes by the dates alone, whatever the state, so a joined event counts as open too. The
    /// opening moment belongs to it, the closing moment doesn't.
    /// </summary>
    public bool CheckIsEventOpen(EventCode code) => GetEvent(code) is { } e && e.OpenDate <= Now && Now < e.CloseDate;
    /// <summary>
    /// Runs until the player's own EndDate, which may lie after CloseDate. Without an EndDate the
    /// comparison is false. The crystal dance also stops at its fifth tier, even with time left.
    /// </summary>
    public bool CheckIsEventActive(EventCode code) =>
        GetEvent(code) is { State: EventState.Joined } e && e.EndDate > Now && (code != EventCode.CrystalDance || GemDanceTiers.Count < GemDanceTierCount);
    public bool CheckIsEventJoinable(EventCode code) => GetEvent(code) is { State: EventState.Open } && CheckIsEventOpen(code) && CheckIfCanUnlockEvent(code);

    public static bool CheckIsEventAutoJoin(EventCode code) => SettingOf(code) is { AutoJoin: true };
    public static bool CheckIsExcludeUpdateJoinDate(EventCode code) => SettingOf(code) is { KeepsJoinDate: true };
    public static bool CheckIsShowNotiIfNotJoined(EventCode code) => CheckIsManualJoinPopUp(code);
    public static bool CheckIsManualJoinPopUp(EventCode code) => SettingOf(code) is { JoinedByHand: true };
    /// <summary>
    /// The season itself shares the stage of its shop. A kind without settings is open from stage
    /// 0.
    /// </summary>
    public static int UnlockStageOf(EventCode code) => SettingOf(code == EventCode.PickUp ? EventCode.PickUpShop : code)?.UnlockStage ?? 0;
    static EventSetting? SettingOf(EventCode code) => Content.Events.Kinds.FirstOrDefault(e => e.Code == code);

    /// Of a running event; 1 without one.
    public double GetMultiplier(EventCode code) => CheckIsEventActive(code) ? GetEvent(code)!.GetData<BasicEventData>()?.Multiplier ?? 1 : 1;

    /// Whether the player has come far enough.
    public bool CheckIfCanUnlockEvent(EventCode code)
    {
        var player = PlayerManager.Instance;
        // The stage is needed for every kind, the rest by kind. The gem pot takes players with up
        // to 600 gems; one with 700 passes only if it is already running. With 3 tiers, GemPotTier
        // 0 to 2 pass and 3 doesn't, and without tier data the comparison is false. At the first
        // prestige the crystal dance asks for the present stage as well as the highest; from the
        // second on the highest is enough.
        return player.MaxStage >= UnlockStageOf(code) && code switch
        {
            EventCode.KoiBonus => TutorialManager.Instance.HasFirstFairy,
            EventCode.TranscendBonus or EventCode.OrbTournament => player.Prestige > 0,
            EventCode.PreRegister => !player.IsPreregistrationReward2Claimed,
            EventCode.GemPot => (player.Gem <= GemPotGems || CheckIsEventActive(code)) && GemPotTier < GetEvent(code)?.GetData<GemPotEventData>()?.Tier.Length,
            EventCode.CrystalDance => player.Prestige > 1 || player.Prestige == 1 && player.Stage >= UnlockStageOf(code),
            _ => code != EventCode.Unknown,
        };
    }

    /// The season is announced before its shop opens.
    public PopupWindowType GetPopupType(EventCode code)
    {
        if (code != EventCode.PickUpShop) return EventKind.Of(code).Window;
        // The banner stays until the season is both past Open and shown once. Without a season the
        // shop's own window is used.
        return GetEvent(EventCode.PickUp) is { } e && (e.State is EventState.Visible or EventState.Open || !e.IsShownOnStart)
            ? PopupWindowType.EVENT_PICK_UP_BANNER : PopupWindowType.EVENT_PICK_UP;
    }

    /// The player has just come far enough for an event, or it has just opened.
    public void UnlockEventInGame(EventCode code, bool showPopUp, bool isPreset = false, bool isStartGameShowPopUp = false)
    {
        if (!CheckIfCanUnlockEvent(code) || !CheckIsEventOpen(code)) return;
        // Buttons that show only for joined events are left out here and get their turn in the
        // callback of the join below.
        if (HUDUIManager.Instance.GetEventButton(code) is { ShowOnlyIfJoined: false }) CheckPopUpAndButton(code, showPopUp, isPreset, isStartGameShowPopUp);
        if (!CheckIsEventAutoJoin(code) || CheckIsEventActive(code) || GetEvent(code) is not { State: EventState.Open }) return;
        JoinEvent(code, (_, joined) =>
        {
            // What is preset flies in when the greetings of the start are over. Later nothing else would bring it.
            if (joined != EventCode.PickUpShop) CheckPopUpAndButton(joined, showPopUp, isPreset && !GameManager.Instance.IsStartGamePopUpCheckComplete, isStartGameShowPopUp);
        });
    }

    /// Opens its window, or lets its button come.
    public void CheckPopUpAndButton(EventCode code, bool showPopUp, bool isPreset = false, bool isStartGameShowPopUp = false)
    {
        var hud = HUDUIManager.Instance;
        if (code == EventCode.PickUp || GetEvent(code) is not { } known) return;
        // A preset button wins over showPopUp, so no window opens. Otherwise the window opens just
        // for an event not shown yet, and its button follows when the window closes.
        if (isPreset) hud.UpdateEventButtonWithCheck(code);
        else if (!showPopUp)
        {
            if (hud.GetEventButton(code) is { IsTracking: false }) hud.UpdateEventButton(code, true, GameManager.Instance.CurrentGameScene == GameManager.GameScene.Battle);
        }
        else if (known.IsShownOnStart) hud.UpdateEventButton(code, false);
        else
        {
            var popUp = (EventPopUp)PopUpManager.Instance.OpenPop(GetPopupType(code), new EventPopUp.Data(isStartGameShowPopUp));
            popUp.OnEventPopUpClose += static closed => HUDUIManager.Instance.UpdateEventButton(closed, true);
        }
    }
}
