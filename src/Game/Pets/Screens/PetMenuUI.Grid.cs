namespace Trovanites.Game;

/// The three places and the grid of all kinds.
partial class PetMenuUI
{
    /// One of each kind, for those who haven't come yet.
    readonly List<Pet> strangers = [];
    /// Pets have come that aren't shown yet.
    bool isStale;

    public void Refresh()
    {
        isStale = false;
        UpdateUnequipPets();
        UpdateDisplayPets();
        UpdateTotalStatText();
    }

    public void UpdateDisplayPets()
    {
        for (int i = 0; i < equipPets.Length; i++)
        {
            var pet = Pets.equippedPets[i];
            equipPets[i].AssignPet(pet);
            equipPets[i].IsEnabled = pet != null;
            equipPets[i].TogglePetFloatEffect(pet != null);
        }
    }

    /// Owned pets that stay at home, then silhouettes of the others. What was just hatched looks as before until its reveal.
    public void UpdateUnequipPets(IReadOnlyCollection<int>? newUnownedPetsId = null, IReadOnlyCollection<int>? newOwnedPetsId = null)
    {
        // The cells get other pets: none stays selected.
        if (selectedPet != null) CloseInfoBox();
        var before = petItemPool.Where(static c => c.AssignedPet != null).ToDictionary(static c => c.AssignedPet!.PetId, static c => (c.IsNotified, Level: c.petLevelText.Value));
        var owned = Pets.unequipPets;
        var unowned = strangers.FindAll(static p => !Pets.AllPets.ContainsKey(p.PetId));
        for (int i = 0; i < petItemPool.Length; i++)
        {
            var cell = petItemPool[i];
            var pet = i < owned.Count ? owned[i] : i - owned.Count < unowned.Count ? unowned[i - owned.Count] : null;
            bool isNew = pet != null && newUnownedPetsId?.Contains(pet.PetId) == true, isGrown = pet != null && newOwnedPetsId?.Contains(pet.PetId) == true;
            if (cell.AssignedPet != pet) cell.UnassignPet();
            cell.ResetPetImagePosition();
            cell.AssignPet(pet, i >= owned.Count || isNew, (isNew || isGrown) && !before[pet!.PetId].IsNotified);
            if (isGrown) cell.petLevelText.Value = before[pet!.PetId].Level;
            cell.IsEnabled = i < owned.Count;
            cell.GameObject.SetActive(pet != null);
        }
        foreach (var row in petItemRows) row.GameObject.SetActive(row.petItems[0].GameObject.ActiveSelf);
        SetHeight(false);
    }

    /// The whole grid appears out of nothing.
    public void PlayFadeIn()
    {
        Refresh();
        foreach (var cell in petItemPool)
            if (cell.AssignedPet is { } pet) cell.FadeIn(pet, !cell.IsEnabled);
    }

    PetItem? CellOf(int petId) => Array.Find(petItemPool, c => c.AssignedPet?.PetId == petId);

    static string PercentOf(float amount) => $"+{NumberUtils.ToPercentDisplayString(amount)}%";

    public void UpdateTotalStatText()
    {
        for (int i = 0; i < totalTexts.Length; i++) totalTexts[i].Value = PercentOf(Pets.AllPassives[PetsManager.PassiveTypes[i]]);
    }

    void UpdateAllStatsText()
    {
        if (selectedPet?.AssignedPet is { } pet) UpdateInfo(pet);
        UpdateTotalStatText();
    }

    /// The last one looked at is news no more.
    void ClearNotification()
    {
        if (selectedPet is not { IsNotified: true, AssignedPet: { } pet } item) return;
        pet.IsNew = pet.IsUpgrade = false;
        item.UpdateNotification();
        GameManager.Instance.SaveGame(false);
    }

    /// New pets stay marked until they are looked at.
    void DisableUpgradedPetsNotification()
    {
        PetItem[] grown = [.. petItemPool.Concat(equipPets).Where(static c => c.AssignedPet is { IsUpgrade: true })];
        if (grown.Length == 0) return;
        foreach (var item in grown)
        {
            item.AssignedPet!.IsUpgrade = false;
            item.UpdateNotification();
        }
        GameManager.Instance.SaveGame(false);
    }

    bool HasNews => notifyIcon.IsPlaying || Array.Exists(petItemPool, static c => c.IsNotified) || Array.Exists(equipPets, static c => c.IsNotified);
}
