namespace Trovanites.Game;


public partial class MissionManager : MonoSingleton<MissionManager>
{
    public void Load() { }
    public void AddTotalProgress(int points) { }
    public void SetHeroObjectiveCallback(Hero hero) { }
    public void PrestigeReset() { }
}
