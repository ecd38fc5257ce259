namespace Trovanites.Game;

/// Gold, stages and masks of an absence.
public sealed partial class IdleGoldPopUp : PopUp
{
    public sealed record Data(int stages, int masks);

    public void RefreshPopUp(int stages, int masks) { }
    public void AddCloseCallback(Action callback) { }
}
