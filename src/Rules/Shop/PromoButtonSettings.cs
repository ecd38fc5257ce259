using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `PopUpType` names the window that sells the promotion.
public sealed record PromoButtonSettings(string ProductId, string PopUpType, [Range(1, 9999)] int MinAppearStage, bool AutoJoin = true, bool AutoOpenPopUp = true);
