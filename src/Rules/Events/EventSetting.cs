using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `UnlockStage`: the highest stage must be this at least.
public sealed record EventSetting(
    EventCode EventCode, [Range(0, 9999)] int UnlockStage = 0, bool AutoJoin = false, bool ExcludeUpdateJoinDate = false, bool ShowNotificationIfNotJoined = false, bool IsManualJoinPopUp = false);
