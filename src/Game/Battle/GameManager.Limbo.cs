/*
 * Moves a stage between its boss and limbo. LeaveBoss switches the wave type, clears the boss wave
 * and starts the entrance; FightBoss goes back through ReturnFromLimbo, which restarts the boss
 * and plays the exit. The effects run on delayed tweens in real time, so each direction first has
 * to settle what the other one left pending.
 */
namespace Trovanites.Game;

/// A boss that is too strong can be left: the stage's waves go on in limbo until he is fought again.
partial class GameManager
{
    ParticleSystem? limboEffect;
    Tween? limboEntrance;

    public void LeaveBoss()
    {
        // Whom a team burst has struck is beaten.
        if (CurrentWaveType is not (WaveType.MiniBoss or WaveType.Boss) || CurrentGameScene == GameScene.TeamBurst) return;
        // The saved type changes too, so the local save knows of limbo.
        CurrentWaveType = PlayerManager.Instance.SavedWaveType = WaveType.Limbo;
        HUDUIManager.Instance.UpdateWaveButtons();
        HUDUIManager.Instance.StopBossMessage();
        MonstersManager.Instance.LeaveBossWave();
        AudioManager.Instance.PlayAudio(AudioItem.SFX_MONSTER_BOSS_LEAVE);
        PlayEnterLimboEffects();
    }

    public void FightBoss()
    {
        if (CurrentWaveType != WaveType.Limbo) return;
        HUDUIManager.Instance.PlayBossMessage();
        ReturnFromLimbo();
    }

    void ReturnFromLimbo()
    {
        // Not completed with the others: a wave that comes now would take the boss's banner.
        nextWave?.Kill();
        Tweens.Complete(this);
        // Limbo counts as the previous type only while the boss wave is restarted; the last lines
        // replace it with the boss's own.
        PreviousWaveType = WaveType.Limbo;
        PlayerManager.Instance.SavedWaveType = WaveType.Normal;
        CurrentWaveType = BossKind(PlayerManager.Instance.Stage);
        HUDUIManager.Instance.UpdateWaveButtons();
        MonstersManager.Instance.RestartBossWave(PlayerManager.Instance.Stage, CurrentWaveType);
        PlayExitLimboEffects();
        PreviousWaveType = CurrentWaveType;
        OnFightBoss.Raise();
    }

    void PlayEnterLimboEffects()
    {
        EndLimboEffect();
        Tweens.AfterReal(0.7f, ShowLimboEffect).Id("limbo effect");
        AudioManager.Instance.TransitionToSnapshot(AudioSnapshot.LIMBO);
        AudioManager.Instance.PlayAudio(AudioItem.SFX_LIMBO_START);
        // The view changes 0.1 seconds before the effect appears.
        limboEntrance = Tweens.AfterReal(0.6f, () =>
        {
            GameViewManager.Instance.EnterLimbo();
            OnLeaveBoss.Raise();
        }).Id(this);
    }

    void ShowLimboEffect()
    {
        float top = Camera.Battle.ScreenToWorld(Screen.Size).Y;
        limboEffect = EffectManager.Instance.CreateBossEnterLimbo(new(0, top - 100, 0));
        limboEffect?.Play();
    }

    void EndLimboEffect()
    {
        // Completed before the stop: an effect still waiting for its 0.7 seconds is created now
        // and stopped with the next line, instead of appearing after limbo has ended.
        Tweens.Complete("limbo effect");
        limboEffect?.Stop();
        limboEffect = null;
    }

    public void PlayExitLimboEffects()
    {
        // Killed, not completed, so that a late EnterLimbo can't follow the exit.
        limboEntrance?.Kill();
        EndLimboEffect();
        AudioManager.Instance.TransitionToSnapshot(AudioSnapshot.MAINGAME);
        Tweens.AfterReal(0.5f, () => GameViewManager.Instance.ExitLimbo()).Id(this);
    }
}
