namespace Trovanites.Game;

/// Gold, stages and masks of an absence.
public sealed partial class IdleGoldPopUp : PopUp<IdleGoldPopUp.Data>
{
    public sealed record Data(int stages, int masks);

    public void RefreshPopUp(int stages, int masks) { }

}
