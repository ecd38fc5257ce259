namespace Trovanites.Game;

public sealed partial class AnalyticsManager : MonoSingleton<AnalyticsManager>
{
    public void TrackStageReached(int stageReached) { }
}
