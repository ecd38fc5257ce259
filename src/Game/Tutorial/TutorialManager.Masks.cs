/*
 * Runs two lessons: putting on the first mask, and making a worn one stronger with dust. The first
 * leads through the hero tab, the hero's window and the mask choice; the second goes through the
 * inventory to the mask's window. Each step hands the next one on as a callback for a tap. Both
 * record and save their end before the last text is tapped away, and LeaveWith gives the screen
 * back when the window closes. A player who has already done the thing gets the flag without the
 * lesson.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

/// The first mask of the road is put on, and the first dust makes one stronger.
partial class TutorialManager
{
    const long FirstDust = 5;
    /// <summary>
    /// The first two are heights for the text box, lower than UsualY. The others are arrow
    /// distances for ArrowAt: 66 puts the arrow above its part and turns it by 180, while -20 and
    /// -66 put it below, unturned.
    /// </summary>
    const float BelowCards = -500, BelowWindow = -760, ArrowGap = 66, BelowBonuses = -20;

    static readonly Vector2 MaskSlotHole = new(500, 200), MaskTileHole = new(SmallMaskInfoItem.Width, SmallMaskInfoItem.Height), CardHole = new(520, 770);

    void StartMaskTutorial(RewardType reward)
    {
        if (reward == RewardType.TutorialMask) StartMaskTutorial();
    }

    void StartMaskTutorial()
    {
        if (HasFirstMask) return;
        bool isKnown = MasksManager.Instance.CheckTutorialMask();
        // A player who already knows masks is not shown anything, so the screen matters only for
        // the others. The claim handler is removed after this check, so a start that fails here
        // leaves it in place.
        if (!isKnown && !IsScreenFree(StartMaskTutorial)) return;
        MilestoneManager.Instance.OnMilestoneClaim -= StartMaskTutorial;
        if (isKnown) EndMaskLesson();
        else LeadToTab(MenuType.Hero, "MASK1", () => LeadToFirstHero(MaskOnHeroInfoOpen));
    }

    /// <summary>
    /// Shared by the finished lesson and the skipped one. It does not release the screen, because
    /// the skipped one never took it.
    /// </summary>
    void EndMaskLesson()
    {
        flags.mask = true;
        StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.MasksEarnedL, 1L);
        AnalyticsManager.Instance.TrackTutorialCompleted("07Mask");
        MilestoneManager.Instance.TutorialIncreaseMilestoneClaim(true);
        GameManager.Instance.SaveGame(true);
    }

    void MaskOnHeroInfoOpen()
    {
        var slot = heroInfoPopUp.TutorialGetMaskButton;
        SetOverlayMask(slot.Transform, MaskSlotHole);
        LetTap(slot, () =>
        {
            // The cast needs the mask choice to be open by the time this tap is handled.
            var choice = (HeroMaskPopUp)heroInfoPopUp.TutorialGetMaskPopUp!;
            var tile = choice.TutorialGetMaskItem;
            SetOverlayMask(tile.Transform, MaskTileHole);
            LetTap(tile.InfoButton, () => TellOfMask(choice));
        });
    }

    void TellOfMask(HeroMaskPopUp choice)
    {
        var card = choice.selectedMaskInfoItem;
        SetOverlayMask(choice.SelectMaskTransform, CardHole);
        (string, Transform, float)[] steps =
        [
            ("MASK2", card.StrengthTransform, ArrowGap), ("MASK3", card.BonusTransform, BelowBonuses),
            ("MASK4", card.BonusTransform, BelowBonuses), ("MASK5", card.RuneBonusTransform, -ArrowGap),
        ];
        TellOf(steps, () =>
        {
            // TellOf leaves the arrow of its last step standing, so it is cleared here.
            HideArrow();
            Say("MASK6", isTapOnTarget: true, y: BelowCards);
            SetOverlayMask(card.EquipButton.Transform, card.EquipButton.Rectangle.Size);
            LetTap(card.EquipButton, () => EndMaskTutorial(choice));
        });
    }

    /// The next step comes with a tap.
    void TellOf((string Key, Transform Part, float Arrow)[] steps, Action then)
    {
        // Shows the first step and keeps the rest for the tap. With four steps the taps leave
        // three, two, one and none; the fourth tap finds the list empty and runs `then`.
        if (steps is not [var (key, part, arrow), .. var others])
        {
            then();
            return;
        }
        Say(key, y: BelowCards);
        ArrowAt(part.Position, arrow);
        OnTap(() => TellOf(others, then));
    }

    void EndMaskTutorial(HeroMaskPopUp choice)
    {
        Say("MASK7", y: BelowCards);
        SetOverlayMask(choice.EquipMaskTransform, CardHole);
        EndMaskLesson();
        LeaveWith(heroInfoPopUp);
    }

    /// After a tap the player is free; the battle goes on when he has closed the window.
    void LeaveWith(PopUp popUp)
    {
        UIManager.Instance.IsBackButtonEnabled = true;
        // Tap and closing are independent: the tap merely clears box and shade, while the screen
        // is released by the closing, even if that comes first.
        popUp.onCloseCallback += ReleaseScreen;
        OnTap(() =>
        {
            HideInfo();
            HideHole();
        });
    }

    /// The dust has arrived by then.
    void StartMaskUpgradeTutorial()
    {
        // With 4 dust nothing happens, with 5 the lesson is due in a second. Several dust updates
        // can each start such a delay, which is why BeginMaskUpgrade checks the flag again.
        if (!HasFirstMaskUpgrade && PlayerManager.Instance.MaskDust >= FirstDust) Tweens.AfterReal(1, BeginMaskUpgrade).Id(this);
    }

    void BeginMaskUpgrade()
    {
        if (HasFirstMaskUpgrade) return;
        if (MasksManager.Instance.CheckMaskUpgradeTutorial())
        {
            EndMaskUpgradeLesson();
            return;
        }
        // The screen is asked for last, when everything else fits. Outside battle, or with nothing
        // to enhance, the attempt is dropped, but the dust handler stays and the next update tries
        // again.
        if (GameManager.Instance.CurrentGameScene != GameManager.GameScene.Battle || !CanEnhanceFirst || !IsScreenFree(BeginMaskUpgrade)) return;
        LeadToInventory("MASKUPGRADE1", MaskUpgradeOnInventoryOpen);
    }

    /// <summary>
    /// False when the hero is missing or wears no known mask, so the lesson never leads to a mask
    /// that can't be enhanced.
    /// </summary>
    static bool CanEnhanceFirst =>
        HeroesManager.Instance.GetHeroDataByHeroId(LessonItems.MaskHero) is { } hero && MasksManager.Instance.GetMaskDataByMaskId(hero.EquippedMaskId) is { } worn && MasksManager.CanEnhance(worn);

    void EndMaskUpgradeLesson()
    {
        PlayerManager.Instance.OnMaskDustUpdated -= StartMaskUpgradeTutorial;
        flags.maskUpgrade = true;
        GameManager.Instance.SaveGame(true);
    }

    /// <summary>
    /// Opens the hero tab, then asks for the inventory button. `next` relies on the inventory being
    /// the pop-up that GetFirstPopUp returns after that tap.
    /// </summary>
    void LeadToInventory(string key, Action<InventoryPopUp> next) => LeadToTab(MenuType.Hero, key, () =>
    {
        SetOverlayMask(HeroMenu.InventoryButton, HeroMenu.inventoryButton.Rectangle.Size);
        LetTap(HeroMenu.inventoryButton, () => next((InventoryPopUp)PopUpManager.Instance.GetFirstPopUp()!));
    });

    void MaskUpgradeOnInventoryOpen(InventoryPopUp inventory)
    {
        if (inventory.Masks.GetTutorialMask() is not { } tile)
        {
            // Among very many masks it lies too far below. Whoever owns them needs no lesson.
            EndMaskUpgradeLesson();
            // Must be attached before the closing below, or nothing would release the screen.
            inventory.onCloseCallback += ReleaseScreen;
            inventory.CloseThePop();
            return;
        }
        Say("MASKUPGRADE2", isTapOnTarget: true, y: -600);
        SetOverlayMask(tile.Transform, tile.Rect.Size);
        LetTap(tile.InfoButton, () => MaskUpgradeOnMaskInfoOpen((MaskInfoPopUp)PopUpManager.Instance.GetFirstPopUp()!, inventory));
    }

    void MaskUpgradeOnMaskInfoOpen(MaskInfoPopUp info, InventoryPopUp inventory)
    {
        Say("MASKUPGRADE3", y: BelowWindow);
        ArrowAt(info.MaskDustTextTransform.Position, -ArrowGap);
        OnTap(() =>
        {
            HideArrow();
            Say("MASKUPGRADE4", isTapOnTarget: true, y: BelowWindow);
            SetOverlayMask(info.EnhanceButton.Transform, info.EnhanceButton.Rectangle.Size);
            LetTap(info.EnhanceButton, () =>
            {
                Say("MASKUPGRADE5", y: BelowWindow);
                EndMaskUpgradeLesson();
                // Waits for the inventory, not for the mask's window opened from it, so the screen
                // stays held until the player has left both.
                LeaveWith(inventory);
            });
        });
    }
}
