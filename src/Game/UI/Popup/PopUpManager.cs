namespace Trovanites.Game;

public partial class PopUpManager : MonoSingleton<PopUpManager>
{
    public PopUp? OpenPop<T>(PopupWindowType type, T popUpData, PopInsertType insertType) => null;
}
