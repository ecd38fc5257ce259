namespace Trovanites.Game;

public sealed partial class MilestoneManager : MonoSingleton<MilestoneManager>
{
    public void Load() { }
    public void InitAfterDataLoaded() { }
}
