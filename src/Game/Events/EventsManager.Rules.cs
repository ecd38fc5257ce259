using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game;

/// What the game asks about a kind of event.
partial class EventsManager
{
    static DateTime Now => TimeManager.Instance.ServerUtcTime;

    public bool CheckIsEventOpen(EventCode code) => GetEvent(code) is { } e && e.OpenDate <= Now && Now < e.CloseDate;
    public bool CheckIsEventActive(EventCode code) => GetEvent(code) is { State: EventState.Joined } e && e.EndDate > Now;
    public static bool CheckIsEventAutoJoin(EventCode code) => SettingOf(code) is { AutoJoin: true };
    public static int UnlockStageOf(EventCode code) => SettingOf(code == EventCode.PickUp ? EventCode.PickUpShop : code)?.UnlockStage ?? 0;
    static EventSetting? SettingOf(EventCode code) => Content.Events.EventSettings.FirstOrDefault(e => e.EventCode == code);

    /// Whether the player has come far enough.
    public bool CheckIfCanUnlockEvent(EventCode code)
    {
        var player = PlayerManager.Instance;
        return player.MaxStage >= UnlockStageOf(code) && code switch
        {
            EventCode.KoiBonus => TutorialManager.Instance.HasFirstFairy,
            EventCode.TranscendBonus or EventCode.OrbTournament => player.Prestige > 0,
            EventCode.PreRegister => !player.IsPreregistrationReward2Claimed,
            EventCode.GemPot => player.Gem <= 600 || CheckIsEventActive(code),
            EventCode.MaskWraith or EventCode.ChestPoint or EventCode.MaskReroll or EventCode.PickUp or EventCode.PickUpShop or EventCode.HeroBirthday => true,
            EventCode.CrystalDance => player.Prestige > 1 || player.Prestige == 1 && player.Stage > 4,
            _ => false,
        };
    }

    public PopUpManager.PopupWindowType GetPopupType(EventCode code) => code switch
    {
        EventCode.KoiBonus => EVENT_FAIRY_FEVER,
        EventCode.TranscendBonus => EVENT_SOUL_FEVER,
        EventCode.OrbTournament => EVENT_ORB_TOURNAMENT,
        EventCode.MaskWraith => EVENT_MASK_FEVER,
        EventCode.ChestPoint => EVENT_CHEST_POINT,
        EventCode.MaskReroll => EVENT_MASK_REROLL,
        EventCode.GemPot => EVENT_GEM_POT,
        EventCode.PickUpShop => GetEvent(EventCode.PickUp) is { } e && (e.State is EventState.Visible or EventState.Open || !e.IsShownOnStart) ? EVENT_PICK_UP_BANNER : EVENT_PICK_UP,
        EventCode.HeroBirthday => EVENT_HERO_BIRTHDAY,
        EventCode.CrystalDance => EVENT_CRYSTAL_DANCE,
        _ => BASE_EVENT,
    };
}
