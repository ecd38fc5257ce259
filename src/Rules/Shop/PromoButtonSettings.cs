using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `PopUpType` names the window that sells the promotion. What `CheckPopUpBeforeEvent` is told at the start of the game before the events.
public sealed record PromoButtonSettings(
    string ProductId, string PopUpType, string Picture, [Range(1, 9999)] int MinAppearStage, [Range(0, 999)] int MinPrestige = 0,
    bool AutoJoin = true, bool AutoOpenPopUp = true, bool CheckPopUpBeforeEvent = false);
