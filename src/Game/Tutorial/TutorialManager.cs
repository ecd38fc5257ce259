namespace Trovanites.Game;


public partial class TutorialManager : MonoSingleton<TutorialManager>
{
    public bool HasStartComic => true;
    public bool HasFirstDeath => true;
    public bool IsTutorialRunning => false;
    public void CheckHeroUltiTutorial(Hero hero) { }
    public void AddHeroDeathTutorial(Hero hero) { }
}
