/*
 * Welcomes newly unlocked heroes one window at a time. A hero joins queueHeroTutorial, the
 * overload without parameters opens a pop-up for the one at the front, and closing it runs
 * EndHeroUnlockTutorial, which removes that hero, unlocks him and queues the next opening. Once
 * HasUnlockAllHeroes holds, heroes are unlocked at once without a window.
 */
namespace Trovanites.Game;

/// New heroes are welcomed one after another.
partial class TutorialManager
{
    const int LastHero = 7, FourthFriend = 5;

    readonly List<HeroData> queueHeroTutorial = [];

    static string? Completed(int heroId) => heroId switch { 3 => "02Pixie", 4 => "06Coro", 2 => "12Falcon", 5 => "15Titan", _ => null };

    void StartHeroUnlockTutorial(HeroData hero)
    {
        if (HasUnlockAllHeroes)
        {
            HeroesManager.Instance.UnlockHero(hero);
            return;
        }
        if (!queueHeroTutorial.Contains(hero)) queueHeroTutorial.Add(hero);
        StartHeroUnlockTutorial();
    }

    void StartHeroUnlockTutorial()
    {
        if (queueHeroTutorial.Count == 0 || !IsScreenFree(StartHeroUnlockTutorial)) return;
        ToggleTutorialRunning(true);
        ToggleTutorialOverlayAndPause(on: true, skipToggleBackButton: true);
        HideHole();
        UIManager.Instance.HideMenu();
        // The hero stays at the front until the window closes, because EndHeroUnlockTutorial takes
        // entry 0 again.
        PopUpManager.Instance.OpenPop(PopupWindowType.HERO_UNLOCK, queueHeroTutorial[0]).onCloseCallback += EndHeroUnlockTutorial;
    }

    void EndHeroUnlockTutorial()
    {
        var hero = queueHeroTutorial[0];
        queueHeroTutorial.RemoveAt(0);
        HeroesManager.Instance.UnlockHero(hero);
        int id = hero.HeroSettings.HeroId;
        flags.unlockHeroes = id == LastHero;
        if (Completed(id) is { } analytics) AnalyticsManager.Instance.TrackTutorialCompleted(analytics);
        // Queued before the screen is released, so the next welcome is already waiting by then.
        if (queueHeroTutorial.Count > 0) EnqueueTutorialAction(StartHeroUnlockTutorial);
        MilestoneManager.Instance.TutorialIncreaseMilestoneClaim(true);
        // Hero 5 keeps the screen for one more text in full darkness, and the tap releases it.
        if (id != FourthFriend)
        {
            ReleaseScreen();
            return;
        }
        ShowHole(Vector2.Zero);
        Say("HEROESFULL");
        OnTap(ReleaseScreen);
    }
}
