namespace Trovanites.Rules;

/// An event's button beside the battle.
public sealed record EventButtonSettings(EventCode EventCode, bool ShowOnlyIfJoined = true, bool ShowIfComingSoon = false, bool IsTournament = false,
    bool HideCountdownIfNotJoined = false);
