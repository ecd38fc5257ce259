/*
 * Ties the pets' tab to PetsManager and handles selecting, equipping and replacing pets. Load
 * attaches the handlers and draws the tab for the first time. A tap selects a pet and opens its
 * info box, whose buttons equip or unequip it. If a place is free, the pet goes there through
 * PutOn; if all are taken, CarryPet hides the grid and the next tap on a place ends in ChangePet.
 * `selectedPet` and `isChangingPet` hold this state, and whatever leaves the tab calls
 * CloseSelectedPet and CloseInfoBox to reset both.
 */
namespace Trovanites.Game;

/// The pets' tab: eggs hatch here, and up to three pets are chosen to come along.
public sealed partial class PetMenuUI : MenuUI
{
    const float ScrollTime = 0.2f, CarrierTime = 0.15f;

    /// What the info box tells of.
    PetItem? selectedPet;
    /// All places are taken: the player chooses whom the carried pet replaces.
    bool isChangingPet;
    /// Pets have grown since the player last saw the tab.
    bool isGrowthUnseen;

    /// Before anything else happens.
    public event Action? OnTutorialHatch, OnTutorialSelectPet;

    static PetsManager Pets => PetsManager.Instance;
    static bool IsOpen => UIManager.Instance.IsOpenAt(UIManager.MenuType.Pet);

    public override void Load()
    {
        base.Load();
        // Level 1 copies made just for drawing silhouettes; UpdateUnequipPets picks those whose
        // kind the player doesn't own.
        strangers.AddRange(PetsManager.AllPetSettings.Select(static kind => new Pet(kind, 1)));
        foreach (var item in petItemPool)
        {
            item.OnClickImageButton += PetItem_OnClick;
            item.OnDisableClick += _ => CloseInfoBox();
        }
        foreach (var slot in equipPets)
        {
            slot.OnClickImageButton += DisplayPetItem_OnClick;
            slot.OnDisableClick += _ => CloseInfoBox();
            // All bob together.
            slot.OnPetMoveDown += () => Array.ForEach(equipPets, static s => s.RestartFloatEffect());
        }
        equipBtn.OnClick += EquipPet;
        unequipBtn.OnClick += UnequipPet;
        hatchButton.OnClick += HatchButton_OnClick;
        closeSelectedPetButton.OnClick += CloseSelectedPet;
        closePetInfoLayer.OnClick += CloseInfoBox;
        Pets.OnCoreUpdated += UpdateEggs;
        Pets.OnStatsRecalculated += UpdateAllStatsText;
        Pets.OnNewPetObtained += () =>
        {
            // Only marked here; OnUpdate redraws the grid when no pop-up or reveal is in the way.
            isStale = true;
            isGrowthUnseen |= !IsOpen;
        };
        // Opening this tab clears the flag, while opening another one leaves it as it is.
        UIManager.Instance.OnMenuOpen += () => isGrowthUnseen &= !IsOpen;
        Pets.OnTutorialPetAdded += () => isStale = true;
        var tab = UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Pet];
        tab.OnClick += PetMenuButton_OnClick;
        Refresh();
        UpdateEggs();
        Follower.Attach(this, () => HasNews, () => tab.UpdateNotification(HasNews));
    }

    void PetItem_OnClick(ImageButton button)
    {
        OnTutorialSelectPet.Raise();
        Select((PetItem)button);
    }

    void DisplayPetItem_OnClick(ImageButton button)
    {
        var slot = (PetItem)button;
        if (isChangingPet) ChangePet(slot);
        else Select(slot);
    }

    /// A second tap lets go of it.
    void Select(PetItem item)
    {
        var before = selectedPet;
        if (before == item) { CloseInfoBox(); return; }
        // Works on `selectedPet`, so it must run before the new item takes its place.
        ClearNotification();
        before?.PlayPetMoveDown();
        selectedPet = item;
        item.PlayPetMoveUp();
        // Within one row, or between two places, whose rows are both null, the box just moves
        // along. Otherwise it folds up first and opens 0.2 s later.
        if (before == null || before.rowParent == item.rowParent) OpenInfo(item);
        else
        {
            CloseInfo();
            // Carries the box's id, so that CloseInfo also cancels an opening that is still
            // waiting.
            Tweens.AfterReal(InfoTime + 0.1f, () => OpenInfo(item)).Id(infoRect);
        }
    }

    public void CloseInfoBox()
    {
        ClearNotification();
        selectedPet?.PlayPetMoveDown();
        selectedPet = null;
        CloseInfo();
    }

    void EquipPet()
    {
        // Pet and cell are kept in locals, because CloseInfoBox clears `selectedPet`.
        if (selectedPet is not { AssignedPet: { } pet } from) return;
        CloseInfoBox();
        if (Pets.EquipPetCount == equipPets.Length) CarryPet(pet, from);
        else scrollRect.ScrollTo(1, ScrollTime).Unscaled().OnComplete(() => PutOn(pet, null));
    }

    void PutOn(Pet pet, Pet? replaced)
    {
        AudioManager.Instance.PlayAudio(AudioItem.UI_WISP_EQUIP);
        Pets.EquipPet(pet, replaced);
        if (replaced != null) OrbsRailUIView.Instance.RemovePetOrb(replaced);
        // Has to follow EquipPet, since it draws from the manager's lists, and has to precede the
        // search below, which needs the pet in its new place.
        Refresh();
        Array.Find(equipPets, s => s.AssignedPet == pet)?.PlayShineEffect();
    }

    void UnequipPet()
    {
        if (selectedPet?.AssignedPet is not { } pet) return;
        CloseInfoBox();
        Pets.EquipPet(null, pet);
        OrbsRailUIView.Instance.RemovePetOrb(pet);
        AudioManager.Instance.PlayAudio(AudioItem.UI_WISP_UNEQUIP);
        Refresh();
        // The pet has a cell again only after Refresh; before that the search would find nothing.
        CellOf(pet.PetId)?.PlayShineEffect();
    }

    void CarryPet(Pet pet, PetItem from)
    {
        // Read before the grid is hidden and the list jumps to the top, so that the carried pet
        // sets out from where the player saw it.
        var start = from.petImage.Transform.Position;
        isChangingPet = true;
        petItemRowParent.GameObject.SetActive(false);
        selectChangePetObject.SetActive(true);
        scrollRect.NormalizedPosition = 1;
        selectChangePet.AssignPet(pet, skipNotification: true);
        selectChangePet.Transform.Position = start;
        selectChangePet.Transform.LocalMoveTo(Vector3.Zero, CarrierTime).Unscaled();
        foreach (var slot in equipPets) slot.ToggleShakeEffect(true);
    }

    void ChangePet(PetItem slot)
    {
        // Read first, because CloseSelectedPet empties the carrier.
        var pet = selectChangePet.AssignedPet!;
        CloseSelectedPet();
        PutOn(pet, slot.AssignedPet);
    }

    void CloseSelectedPet()
    {
        // Lets callers close without asking whether a pet is being carried.
        if (!isChangingPet) return;
        isChangingPet = false;
        foreach (var slot in equipPets) slot.ToggleShakeEffect(false);
        selectChangePet.UnassignPet();
        selectChangePetObject.SetActive(false);
        petItemRowParent.GameObject.SetActive(true);
    }

    protected override void OnMenuDeactivated()
    {
        CloseSelectedPet();
        CloseInfoBox();
        // Opening another tab leaves this one too, though the player may not have seen it.
        if (!isGrowthUnseen) DisableUpgradedPetsNotification();
    }

    void PetMenuButton_OnClick()
    {
        CloseSelectedPet();
        CloseInfoBox();
        if (IsOpen) DisableUpgradedPetsNotification();
    }
}
