/*
 * Subscribes to stage updates in InitAfterDataLoaded; at each one, heroes still locked whose
 * UnlockStage is at or below MaxStage are unlocked.
 */
namespace Trovanites.Game;

public sealed partial class MilestoneManager : MonoSingleton<MilestoneManager>
{
    public void Load() { }
    public void InitAfterDataLoaded() => PlayerManager.Instance.OnStageUpdated += WelcomeHeroes;

    /// Heroes join at their stage.
    static void WelcomeHeroes()
    {
        var heroes = HeroesManager.Instance;
        foreach (var data in heroes.AllHeroDatas)
            if (!data.IsUnlocked && PlayerManager.Instance.MaxStage >= data.HeroSettings.UnlockStage) heroes.UnlockHero(data);
    }
}
