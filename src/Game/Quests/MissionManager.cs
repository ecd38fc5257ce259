namespace Trovanites.Game;


public partial class MissionManager : MonoSingleton<MissionManager>
{
    public void SetHeroObjectiveCallback(Hero hero) { }
}
