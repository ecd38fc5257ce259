namespace Trovanites.Game;


public partial class UIManager : MonoSingleton<UIManager>
{
    public bool IsMenuOpen => false;
    public void UnlockHeroUltimate(Hero hero) { }
}
