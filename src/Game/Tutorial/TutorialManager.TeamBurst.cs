/*
 * Explains the team burst's gauge in two texts during battle. StartAstralBurstTutorial stays
 * subscribed to the stage updates until its conditions hold, then takes the screen and lets
 * ShowGauge follow after a pause.
 */
namespace Trovanites.Game;

/// The team burst's gauge, in the first run after a prestige.
partial class TutorialManager
{
    const int GaugeFromStage = 2;
    const float GaugePause = 0.7f, AboveGauge = 95, GaugeBoxY = -200;

    void StartAstralBurstTutorial()
    {
        var player = PlayerManager.Instance;
        // With one prestige, stage 1 returns and stage 2 goes on; without a prestige no stage is
        // enough.
        if (HasUnlockAstralBurst || player.Stage < GaugeFromStage || player.Prestige == 0 || UIManager.Instance.IsMenuOpen || !IsScreenFree(StartAstralBurstTutorial)) return;
        player.OnStageUpdated -= StartAstralBurstTutorial;
        TakeScreen();
        Tweens.AfterReal(GaugePause, ShowGauge).Id(this);
    }

    void ShowGauge()
    {
        var rail = OrbsRailUIView.Instance;
        // Set as soon as the gauge appears, but this lesson saves the game after the second tap.
        flags.teamBurst = true;
        rail.CheckTeamBurstAvailable(true);
        ArrowAt(rail.TeamBurstBarTransform.Position, AboveGauge);
        Say("TEAMBURST1", y: GaugeBoxY);
        OnTap(() =>
        {
            HideArrow();
            Say("TEAMBURST2", y: GaugeBoxY);
            OnTap(() =>
            {
                ReleaseScreen();
                GameManager.Instance.SaveGame(true);
            });
        });
    }
}
