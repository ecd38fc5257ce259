/*
 * Leads the player to the first gold charm and its purchase. The claimed reward opens the charm
 * menu, a tap on the item opens the merchant, and the purchase button is pointed out there.
 * EndPerkTutorial is called from outside to finish. This lesson and the god's both end in
 * UnlockEmpressOfCharms.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

/// The first charm is free.
partial class TutorialManager
{
    const float MerchantOpens = 0.4f;

    static PerksUI PerkMenu => UIManager.Instance.GetMenuUI<PerksUI>();

    void StartPerkTutorial(RewardType reward)
    {
        if (reward == RewardType.PerkGold) StartPerkTutorial();
    }

    void StartPerkTutorial()
    {
        if (HasUnlockPerk || !IsScreenFree(StartPerkTutorial)) return;
        MilestoneManager.Instance.OnMilestoneClaim -= StartPerkTutorial;
        // Set before the menu opens and taken back in EndPerkTutorial; the two calls belong
        // together.
        PerkMenu.TutorialGoldPerk.SetTutorialPrice(true);
        LeadToTab(MenuType.Perk, "PERK1", PerkOnMenuOpen);
    }

    void PerkOnMenuOpen()
    {
        var item = PerkMenu.TutorialGoldPerk;
        AskForTap(item, item.Rectangle.Size);
        item.OnTutorialGoldPopUpOpen += OnGoldPerkPopUpOpen;
    }

    void OnGoldPerkPopUpOpen(MerchantPopUp popUp)
    {
        PerkMenu.TutorialGoldPerk.OnTutorialGoldPopUpOpen -= OnGoldPerkPopUpOpen;
        EndTap(PerkMenu.TutorialGoldPerk);
        // Keeps the overlay up with nothing dark while the merchant's window opens.
        ShowHole(MASK_SIZE);
        Tweens.AfterReal(MerchantOpens, () =>
        {
            Say("PERK2", isTapOnTarget: true, -700);
            AskForTap(popUp.purchaseButton, popUp.purchaseButton.Rectangle.Size);
        }).Id(this);
    }

    /// It has been used.
    public void EndPerkTutorial()
    {
        flags.perk = true;
        AnalyticsManager.Instance.TrackTutorialCompleted("09Prosperuma");
        MilestoneManager.Instance.TutorialIncreaseMilestoneClaim(true);
        // Must precede UnlockEmpressOfCharms, which asks for a free screen.
        ReleaseScreen();
        PerkMenu.TutorialGoldPerk.SetTutorialPrice(false);
        UnlockEmpressOfCharms();
    }

    /// She comes to whoever knows charms and gods.
    void UnlockEmpressOfCharms()
    {
        // Whichever of the two lessons ends first stops here; the second one gets through.
        if (!HasUnlockPerk || !HasUnlockGod || !IsScreenFree(UnlockEmpressOfCharms)) return;
        HUDUIManager.Instance.ShowEmpressButton();
        DequeueRunTutorialAction();
    }
}
