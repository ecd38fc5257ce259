namespace Trovanites.Game;

public sealed partial class RuneEquipPopUp : PopUp<RuneEquipPopUp.Data>
{
    /// `equippedCallback` hears of each change with the slot's index.
    public sealed record Data(HeroData heroData, int index, Action<int> equippedCallback);
}
