using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// A kind of event. It opens on day `First` and every `Every` days after it, can be joined for `Days` days and then runs for `Hours` hours. At most one payload.
/// `UnlockStage`: the highest stage must be this at least, `ByPresentStage` in every run anew. `IsAnnounced`: its button comes before it opens.
/// `PlannedFrom`: the server plans none for players whose highest stage is lower.
/// With `IsUsingNormalButton` the button stays in its place and has no time bar.
public sealed record EventSetting(
    EventCode Code, [Range(1, 365)] int Every, [Range(0, 365)] int First, [Range(1, 365)] int Days, [Range(1, 9999)] int Hours,
    [Range(0, 9999)] int UnlockStage = 0, bool ByPresentStage = false, [Range(0, 9999)] int PlannedFrom = 0,
    bool JoinedByHand = false, bool IsAnnounced = false, bool KeepsJoinDate = false, bool IsUsingNormalButton = false,
    BasicEventData? Multiplier = null, OrbTournamentEventData? Tournament = null, GemPotEventData? GemPot = null, GemDanceEventData? CrystalDance = null,
    HeroBirthdayEventData? Birthday = null, PickUpShopEventData? Shop = null)
{
    public object? Payload => Multiplier ?? Tournament ?? GemPot ?? CrystalDance ?? Birthday ?? (object?)Shop;
    public bool IsTournament => Tournament != null;
    /// Collecting belongs to the season's shop, which has the button.
    public bool HasButton => Code != EventCode.PickUp;
    /// As soon as the player has come far enough.
    public bool AutoJoin => HasButton && !JoinedByHand && !IsTournament;
}
