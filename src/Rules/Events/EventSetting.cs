namespace Trovanites.Rules;

public sealed record EventSetting(
    EventCode EventCode, bool AutoJoin = false, bool ExcludeUpdateJoinDate = false, bool ShowNotificationIfNotJoined = false, bool IsManualJoinPopUp = false);
