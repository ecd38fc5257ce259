/*
 * Swaps a stronger pet in over several calls, one tap each: Act looks for an equip already under
 * way before it hatches or selects anything new, so a half-finished choice is completed first.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Hatches what can be hatched and takes the strongest pets along.
sealed class PetPlayer : ITabPlayer
{
    static PetMenuUI Page => UIManager.Instance.GetMenuUI<PetMenuUI>();
    static PetsManager Pets => PetsManager.Instance;

    public MenuType Tab => MenuType.Pet;
    public bool HasSomethingToDo => TutorialManager.Instance.HasFirstPet && (Page.hatchButton.IsEnabled || Stronger != null);

    /// <summary>
    /// An empty slot counts as level 0 and so is filled before a worn pet is replaced. There must
    /// be at least one slot, or MinBy gives null.
    /// </summary>
    static PetItem Weakest => Page.equipPets.MinBy(static p => p.AssignedPet?.Level ?? 0)!;

    /// At home, among those that can be seen without scrolling.
    static PetItem? Stronger => Page.petItemPool.Take(PetItemRow.ITEM_PER_ROW)
        .Where(static c => c.IsEnabled && c.AssignedPet?.Level > (Weakest.AssignedPet?.Level ?? 0)).MaxBy(static c => c.AssignedPet!.Level);

    public bool Act()
    {
        // Claims the turn without a tap until the panel rests.
        if (Page.IsInfoMoving) return true;
        if (Page.closeSelectedPetButton.GameObject.ActiveInHierarchy) Hand.Tap(Weakest);
        else if (Page.equipBtn.GameObject.ActiveInHierarchy) Hand.Tap(Page.equipBtn);
        else if (Page.hatchButton.IsEnabled) Hand.Finds(Page.hatchButton);
        else if (Stronger is { } pet) Hand.Finds(pet);
        else return false;
        return true;
    }
}
