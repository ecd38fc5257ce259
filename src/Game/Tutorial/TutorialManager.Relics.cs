/*
 * Gives the player one soul and has him spend it on his first relic, then explains the relic once
 * it is there. StartArcanaTutorial leads to the artifact tab, ArcanaOnMenuOpen shows the souls,
 * and ArcanaDiscoverRelic waits for the discovery. StartRelicTutorial tells of the relic
 * afterwards. flags.fakeArcana ties these together: it is set when the soul is given and cleared
 * when the first relic is there, and it keeps the soul from being given twice.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

/// The first relic. The player is given the soul that it costs.
partial class TutorialManager
{
    const float SoulsArrow = -100, RelicFalls = 2, AboveMenu = 400;

    static ArtifactsMenuUI RelicMenu => UIManager.Instance.GetMenuUI<ArtifactsMenuUI>();

    void StartArcanaTutorial(RewardType reward)
    {
        if (reward == RewardType.TutorialArcana) StartArcanaTutorial();
    }

    void StartArcanaTutorial()
    {
        if (HasFirstArcana) return;
        bool isKnown = ArtifactsManager.Instance.ArtifactsCount > 0;
        if (!isKnown && !IsScreenFree(StartArcanaTutorial)) return;
        MilestoneManager.Instance.OnMilestoneClaim -= StartArcanaTutorial;
        if (isKnown)
        {
            EndArcanaLesson();
            return;
        }
        // A game that ended in the middle of it has given the soul already.
        if (!flags.fakeArcana)
        {
            PlayerManager.Instance.AddSouls(1);
            StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.SoulsEarnedBF, new BigFloat(1));
        }
        flags.fakeArcana = true;
        RelicMenu.UpdateDiscoverButton();
        LeadToTab(MenuType.Artifact, "ARCANA", ArcanaOnMenuOpen);
    }

    void EndArcanaLesson()
    {
        flags.arcana = true;
        MilestoneManager.Instance.TutorialIncreaseMilestoneClaim(true);
    }

    /// The server doesn't know the lesson's soul. What it has sold is no longer free.
    void KeepFirstSoul()
    {
        if (!flags.fakeArcana) return;
        // With the flag set there are three outcomes. One relic or more: the soul is spent, so the
        // flag goes and nothing is added. No relic and a state that isn't from the cache: one soul
        // is added again. No relic and a cached state: the souls stay as they are.
        if (ArtifactsManager.Instance.ArtifactsCount > 0) flags.fakeArcana = false;
        else if (!ServerManager.Instance.IsLoadedFromCache) PlayerManager.Instance.AddSouls(1);
        RelicMenu.UpdateDiscoverButton();
    }

    void ArcanaOnMenuOpen()
    {
        var souls = RelicMenu.soulsIconText.Transform;
        var home = souls.Parent;
        // The souls' counter is borrowed from the menu. `home` keeps its parent, and the tap must
        // put it back there before the lesson goes on.
        souls.SetParent(bottomAnchor);
        ArrowAt(souls.Position + new Vector3(50, 0, 0), SoulsArrow);
        Say("ARCANA2");
        OnTap(() =>
        {
            HideArrow();
            souls.SetParent(home);
            ArcanaDiscoverRelic();
        });
    }

    void ArcanaDiscoverRelic()
    {
        var button = RelicMenu.discoverButton;
        SetOverlayMask(button.Transform, button.Rectangle.Size);
        Tag(button, true);
        PointAt(button.Transform);
        Say("ARCANA3", isTapOnTarget: true);
        void End()
        {
            RelicMenu.OnTutorialDiscover -= End;
            Tag(button, false);
            AnalyticsManager.Instance.TrackTutorialCompleted("14RelicArcana");
            EndArcanaLesson();
            ReleaseScreen();
        }
        RelicMenu.OnTutorialDiscover += End;
    }

    /// The first one has been chosen.
    public void StartRelicTutorial()
    {
        if (!flags.fakeArcana) return;
        // Cleared before the delay, so a second call within these two seconds returns at the check
        // above.
        flags.fakeArcana = false;
        RelicMenu.UpdateDiscoverButton();
        GameManager.Instance.SaveGame(true);
        Tweens.AfterReal(RelicFalls, ShowFirstRelic).Id(this);
    }

    void ShowFirstRelic()
    {
        if (!IsScreenFree(ShowFirstRelic)) return;
        ToggleTutorialRunning(true);
        ToggleTutorialOverlayAndPause(true);
        // The new relic's row is lit if the menu is open at it. Otherwise the text stands alone on
        // a dark screen.
        if (UIManager.Instance.IsMenuOpen && RelicMenu is { IsMenuActive: true, NewArtifactRow: { } row }) SetOverlayMask(row.Transform, row.Rectangle.Size);
        else ShowHole(Vector2.Zero);
        Say("RELIC", y: AboveMenu);
        OnTap(ReleaseScreen);
    }
}
