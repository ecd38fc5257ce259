/*
 * Teaches the first pet in a chain of single taps: hatch, look at the pet, select it, equip it.
 * Each step subscribes the next one to an event of the pet menu, the pets manager or a closing
 * pop-up. The handlers on the menu and the manager unsubscribe themselves first, so a repeated
 * event can't run a step twice. The chain ends in EndPetTutorial, which gives the cores, marks the
 * lesson and releases the screen. If CheckPetTutorial is already true, the pet and the completion
 * come at once, without taking the screen.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

/// The first pet: it hatches and comes along.
partial class TutorialManager
{
    const float InfoOpens = 0.3f;

    static readonly Vector2 PetHole = new(250, 250), PetDetails = new(1050, 500), FromEquipButton = new(-415, 150);

    static PetMenuUI PetMenu => UIManager.Instance.GetMenuUI<PetMenuUI>();

    void StartPetTutorial(RewardType reward)
    {
        if (reward == RewardType.TutorialWisp) StartPetTutorial();
    }

    void StartPetTutorial()
    {
        if (HasFirstPet) return;
        bool isKnown = PetsManager.Instance.CheckPetTutorial();
        // A refused start returns before the unsubscription below, so a later milestone claim can
        // try again. The known case needs no screen and skips the check.
        if (!isKnown && !IsScreenFree(StartPetTutorial)) return;
        MilestoneManager.Instance.OnMilestoneClaim -= StartPetTutorial;
        if (!isKnown)
        {
            LeadToTab(MenuType.Pet, "PET1", PetOnMenuOpen);
            return;
        }
        PetsManager.Instance.AddTutorialPet();
        EndPetLesson();
    }

    /// <summary>
    /// Both ways through the lesson end here. Releasing the screen is left to EndPetTutorial,
    /// because the short way has not taken it.
    /// </summary>
    void EndPetLesson()
    {
        flags.pet = true;
        AnalyticsManager.Instance.TrackTutorialCompleted("11Wisp");
        MilestoneManager.Instance.TutorialIncreaseMilestoneClaim(true);
    }

    /// The next tap goes to this part of the menu.
    void AskForTap(Component target, Vector2 hole)
    {
        Tag(target, true);
        SetOverlayMask(target.Transform, hole);
        PointAt(target.Transform);
        overlayMaskButton.GameObject.SetActive(true);
    }

    /// <summary>
    /// Takes back the tag, the pointer and the text, but not the hole: callers hide or replace that
    /// themselves afterwards.
    /// </summary>
    void EndTap(Component target)
    {
        Tag(target, false);
        clickIndicator.GameObject.SetActive(false);
        HideInfo();
    }

    void PetOnMenuOpen()
    {
        var button = PetMenu.GetHatchButton;
        PetMenu.ShowLessonEgg(true);
        AskForTap(button, button.Rectangle.Size);
        PetMenu.OnTutorialHatch += PetFreeOnHatch;
    }

    void PetFreeOnHatch()
    {
        PetMenu.OnTutorialHatch -= PetFreeOnHatch;
        EndTap(PetMenu.GetHatchButton);
        HideHole();
        // The pet must be added before the pop-up's data is built, which reads its level from
        // AllPets.
        PetsManager.Instance.AddTutorialPet();
        PetMenu.ShowLessonEgg(false);
        // With the levels that it was bought with, if it was.
        var egg = new HatchPetReturnData { newPets = [new() { id = PetsManager.TutorialPetId, level = PetsManager.Instance.AllPets[PetsManager.TutorialPetId].Level }] };
        PopUpManager.Show(PopupWindowType.PET_HATCH, new PetHatchPopUp.Data(egg, isStack: true)).onCloseCallback += PetEquipTutorial;
    }

    void PetEquipTutorial()
    {
        PetMenu.Refresh();
        Say("PET2", isTapOnTarget: true, -300);
        AskForTap(PetMenu.GetPetButton, PetHole);
        PetMenu.OnTutorialSelectPet += SelectPetTutorial;
    }

    void SelectPetTutorial()
    {
        PetMenu.OnTutorialSelectPet -= SelectPetTutorial;
        EndTap(PetMenu.GetPetButton);
        ShowHole(Vector2.Zero);
        Tweens.AfterReal(InfoOpens, () =>
        {
            var button = PetMenu.GetPetEquipButton;
            Say("PET3", isTapOnTarget: true, -100);
            AskForTap(button, button.Rectangle.Size);
            // AskForTap has just cut a hole of the button's size. This widens it to the pet's
            // details, and the next line sets the tap area back to the equip button, so more is
            // lit than can be tapped.
            SetOverlayMask(button.Transform, PetDetails, FromEquipButton);
            (overlayMaskButton.Position, overlayMaskButton.SizeDelta) = (button.Transform.Position, button.Rectangle.Size);
            PetsManager.Instance.OnEquipPet += EndPetEquipTutorial;
        }).Id(this);
    }

    void EndPetEquipTutorial()
    {
        PetsManager.Instance.OnEquipPet -= EndPetEquipTutorial;
        EndTap(PetMenu.GetPetEquipButton);
        ShowHole(MASK_SIZE);
        Say("PET4", y: -500);
        OnTap(() =>
        {
            Say("PET5", y: -500);
            OnTap(EndPetTutorial);
        });
    }

    void EndPetTutorial()
    {
        PetsManager.Instance.AddTutorialCores();
        PetMenu.UpdateEggsSpecial();
        StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.PetsHatchedL, 1L);
        EndPetLesson();
        ReleaseScreen();
    }
}
