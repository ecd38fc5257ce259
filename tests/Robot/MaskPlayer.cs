/*
 * Works one tap per call and keeps no state: Act looks at which window is open and picks the
 * button for it, so a longer errand unfolds over several calls. HasSomethingToDo decides whether
 * the hero's window leads on to his masks; there Choose equips, disenchants or goes on to the worn
 * mask, which Improve rerolls or enhances.
 */
using Trovanites.Engine;

namespace Trovanites.Robot;

/// Lets each hero wear his strongest mask, puts dust into it, rolls bonuses that don't help him again, and turns what is weaker to dust.
static class MaskPlayer
{
    const int Clutter = 4;
    const long CheapReroll = 8;

    static readonly StatModifier.Type[] Useful =
    [
        StatModifier.Type.AttackDamageIncrease, StatModifier.Type.MaxHealthIncrease, StatModifier.Type.AttackSpeedIncrease, StatModifier.Type.CriticalRateIncrease,
        StatModifier.Type.CriticalDamageIncreaseAdd, StatModifier.Type.OrbSkillDamageIncrease, StatModifier.Type.AttackDamageVsBossIncrease,
    ];

    static MaskData? Worn(HeroData hero) => MasksManager.Instance.GetMaskDataByMaskId(hero.EquippedMaskId);
    static bool IsClutter(MaskData mask) => mask is { Rarity: <= RarityType.Rare, IsBetterThanWorn: false, IsWorn: false };

    /// He never scrolls.
    static IEnumerable<MaskData> MasksInView(HeroData hero)
    {
        var masks = MasksManager.Instance.GetFilteredMaskDataList(hero.HeroSettings.HeroId);
        MasksManager.SortList(masks, MasksManager.SortType.Rarity, false);
        // Two rows of the grid. The sort must come first, since it decides which masks fall into
        // them.
        return masks.Take(2 * MaskGrid.Columns);
    }

    /// <summary>
    /// A hero without a mask has nothing to do here. Clutter alone must reach four before the masks
    /// are opened, yet Choose then clears it down to the last one in view.
    /// </summary>
    public static bool HasSomethingToDo(HeroData hero) =>
        Worn(hero) is { } worn
        && (MasksManager.CanEnhance(worn) || MasksInView(hero).Any(static m => m.IsBetterThanWorn) || MasksInView(hero).Count(IsClutter) >= Clutter);

    /// One tap. False when nothing is left in this window.
    public static bool Act(PopUp window)
    {
        var button = window switch
        {
            HeroInfoPopUp { SkillInfoObject.ActiveSelf: false } info when HasSomethingToDo(info.PopUpData) => info.maskButton,
            HeroMaskPopUp choice => Choose(choice),
            MaskInfoPopUp { PopUpData.IsWorn: true } info => Improve(info),
            MaskStatRerollPopUp { yesButton: { IsEnabled: true } yes } => yes,
            MaskDisenchantConfirmationPopUp confirmation => confirmation.yesButton,
            _ => (Component?)null,
        };
        if (button != null) Hand.Tap(button);
        return button != null;
    }

    static Component? Choose(HeroMaskPopUp choice)
    {
        var (worn, other) = (choice.equippedMaskInfoItem, choice.selectedMaskInfoItem);
        var shown = other.GameObject.ActiveSelf ? other.PreviousMaskData : null;
        MaskData[] masks = [.. MasksInView(choice.PopUpData)];
        // Wearing takes two calls: the first taps the tile, and once that mask is shown the next
        // taps its equip button.
        if (masks.Where(static m => m.IsBetterThanWorn).MaxBy(static m => m.Force) is { } best) return shown == best ? other.EquipButton : choice.smallMaskGrid.TileOf(best.MaskId);
        if (shown != null && IsClutter(shown)) return other.disenchantButton;
        if (Array.Find(masks, IsClutter) is { } clutter) return choice.smallMaskGrid.TileOf(clutter.MaskId);
        return worn.PreviousMaskData is { } mask && MasksManager.CanEnhance(mask) ? worn.infoButton : null;
    }

    static Component? Improve(MaskInfoPopUp info)
    {
        var mask = info.PopUpData;
        int useless = Array.FindIndex(mask.rollableBonus, static b => !Useful.Contains(b));
        long price = MasksManager.GetRerollCost(mask, out _);
        // With 20 dust the limit is 8, with 5 dust it is 5, so a price of 6 is paid only in the
        // first case. The index found among the bonuses also picks the button.
        if (mask.Rarity >= RarityType.Epic && useless >= 0 && price <= Math.Min(CheapReroll, PlayerManager.Instance.MaskDust)) return info.rerollButton[useless];
        return info.enhanceButton is { IsEnabled: true, GameObject.ActiveSelf: true } button ? button : null;
    }
}
