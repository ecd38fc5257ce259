/*
 * Looks up, by event code, the picture, window, reminder and text keys with which an event is
 * shown. Callers go through Of, and codes that aren't listed share Plain. Texts is only the
 * beginning of a key, to which EventPopUp adds TITLE or DESC, so it has to end in an underscore.
 */
using NotificationKey = Trovanites.Game.NotificationManager.NotificationKey;
using static Trovanites.Game.PopUpManager.PopupWindowType;
using static Trovanites.Rules.EventCode;

namespace Trovanites.Game;

/// How a kind of event meets the player: its picture, its window, the reminder that calls him to it, and how the keys of its texts begin.
sealed record EventKind(string Picture, PopupWindowType Window, NotificationKey Reminder, string Texts)
{
    /// <summary>
    /// Must stand above Kinds: static fields are set in the order they are written, and the PickUp
    /// entry copies this one. Below it, Plain would still be null there and the copy would throw.
    /// </summary>
    static readonly EventKind Plain = new("events/pick-up", BASE_EVENT, NotificationKey.UNKNOWN, "UI_EVENT_");

    /// <summary>
    /// Entries are set by index, so a code written twice doesn't fail; the later line wins.
    /// </summary>
    static readonly Dictionary<EventCode, EventKind> Kinds = new()
    {
        [KoiBonus] = new("events/fairy-fever", EVENT_FAIRY_FEVER, NotificationKey.FAIRY_FEVER_EVENT, "UI_POPUP_FAIRY_FEVER_"),
        [TranscendBonus] = new("events/soul-fever", EVENT_SOUL_FEVER, NotificationKey.SOUL_FEVER_EVENT, "UI_POPUP_SOUL_FEVER_"),
        [MaskWraith] = new("events/mask-fever", EVENT_MASK_FEVER, NotificationKey.MASK_FEVER_EVENT, "UI_POPUP_MASK_FEVER_"),
        [ChestPoint] = new("events/chest-points", EVENT_CHEST_POINT, NotificationKey.CHEST_POINT_EVENT, "UI_POPUP_CHEST_POINT_"),
        [MaskReroll] = new("events/mask-reroll", EVENT_MASK_REROLL, NotificationKey.MASK_REROLL_EVENT, "UI_POPUP_MASK_REROLL_"),
        [OrbTournament] = new("events/orb-tournament", EVENT_ORB_TOURNAMENT, NotificationKey.ORB_TOURNAMENT_EVENT, "UI_POPUP_ORB_TOURNAMENT_"),
        [GemPot] = new("events/gem-pot", EVENT_GEM_POT, NotificationKey.GEM_POT_EVENT, "UI_POPUP_GEM_POT_"),
        [CrystalDance] = new("events/crystal-dance", EVENT_CRYSTAL_DANCE, NotificationKey.CRYSTAL_DANCE_EVENT, "UI_POPUP_CRYSTAL_DANCE_"),
        [HeroBirthday] = new("events/birthday", EVENT_HERO_BIRTHDAY, NotificationKey.HERO_BIRTHDAY_EVENT, "UI_POPUP_HERO_BIRTHDAY_EVENT_"),
        [PickUp] = Plain with { Reminder = NotificationKey.PICK_UP_EVENT },
    };

    /// <summary>
    /// An unlisted code gets BASE_EVENT and the reminder UNKNOWN instead of a null or an exception.
    /// </summary>
    public static EventKind Of(EventCode code) => Kinds.GetValueOrDefault(code, Plain);
}
