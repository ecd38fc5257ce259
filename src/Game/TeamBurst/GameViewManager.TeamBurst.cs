namespace Trovanites.Game;

/// The stage of a team burst: the heroes step forward, their spirit animals rise and fire.
partial class GameViewManager
{
    const float MenuCloses = 0.35f, ScreenClears = 0.75f, SpiritStep = 0.2f, BeforeBeams = 0.5f, DarkAlpha = 0.75f, DarkTime = 0.4f;
    const float BeamsEnd = 2, ScreenReturns = 0.3f, ShakeStrength = 30, ShakeTime = 0.3f;

    /// From its first moment until the screen is back.
    public bool IsTeamBurstRunning { get; private set; }
    /// Until the beams end.
    public bool IsBurstOnStage { get; private set; }
    /// The portal of a void monster carries the heroes away.
    public bool IsWarpOpen { get; set; }
    public event Action? OnAstralBurstEnded;

    public void ActivateTeamBurstAttack() => StartRoutine(ActivateTeamBurstAttackCoroutine());
    public void DeactivateTeamBurstAttack(float uiWait) =>
        StartRoutine(DeactivateTeamBurstAttackCoroutine(uiWait, GameManager.Instance.CurrentGameScene == GameManager.GameScene.TeamBurst));

    IEnumerator<Wait> ActivateTeamBurstAttackCoroutine()
    {
        var ui = UIManager.Instance;
        var heroes = HeroesManager.Instance.Heroes;
        IsTeamBurstRunning = true;
        ScreenHold.Instance.Take(ScreenHolder.Burst);
        // The gauge is empty already. Until the strike a save keeps it full, and closing the game strikes at once.
        var strike = Pending.Promise(Strike, RefillGauge);
        ui.blockInputOverlay.SetActive(true);
        ui.EnableMenuDrag(false);
        if (ui.IsMenuOpen) ui.HideMenu();
        // An ultimate that ends from now on leaves the music low.
        IsBurstOnStage = true;
        yield return Wait.Seconds(MenuCloses);

        ui.Hide(ScreenClears);
        GameManager.Instance.RestoreSound();
        AudioManager.Instance.PlayAudio(AudioItem.SFX_ASTRAL_START);
        Show(burstDark, DarkAlpha, DarkTime);
        HoldAttacks(true);
        for (int i = heroes.Count - 1; i >= 0; i--)
        {
            heroes[i].ChangeToSortingLayer(SortingLayer.OnTop);
            heroes[i].PersonaController?.ActivateSpecial();
            yield return Wait.Seconds(SpiritStep);
        }
        yield return Wait.Seconds(BeforeBeams);
        strike();
    }

    internal static void ReleaseScreen() => ScreenHold.Instance.GiveBack(ScreenHolder.Burst);

    void Strike()
    {
        if (IsWarpOpen)
        {
            // The void monster fell before the burst reached it: the gauge is for those who come after the warp.
            OrbsRailUIView.Instance.ReturnTeamBurstCharge();
            DeactivateTeamBurstAttack(0);
            ReleaseScreen();
            return;
        }
        AudioManager.Instance.PlayAudio(AudioItem.SFX_ASTRAL_LOOP);
        foreach (var hero in HeroesManager.Instance.Heroes) hero.PersonaController?.ActivateBeam();
        AimBeams(MonstersManager.Instance.GetAllTargets(false));
        GameManager.Instance.DealPierceDamage(HeroesManager.Instance.TeamBurstAttackDamage);
    }

    /// From the highest to the lowest: beams don't cross.
    internal static void AimBeams(Character[] targets)
    {
        if (targets.Length == 0) return;
        var heroes = HeroesManager.Instance.Heroes;
        Character[] falling = [.. targets.OrderByDescending(static t => t.BodyPoint.Y)];
        for (int i = 0; i < heroes.Count; i++) heroes[i].PersonaController?.AimBeam(falling[i * falling.Length / heroes.Count].BodyPoint);
    }

    internal static void RefillGauge(PlayerLocalSaveData saved) => saved.teamBurst += OrbsRailUIView.MAX_TEAM_BURST_CHARGE;

    static void HoldAttacks(bool on)
    {
        foreach (var hero in HeroesManager.Instance.Heroes) hero.ForceDisableAttack = on;
        MonstersManager.Instance.ToggleDisableAttack(on);
    }

    IEnumerator<Wait> DeactivateTeamBurstAttackCoroutine(float uiWait, bool hasStruck)
    {
        UIManager.Instance.blockInputOverlay.SetActive(false);
        foreach (var hero in HeroesManager.Instance.Heroes)
        {
            hero.ChangeToSortingLayer(SortingLayer.Characters);
            hero.PersonaController?.DeactivateBeam();
        }
        Hide(burstDark, DarkTime);
        AudioManager.Instance.StopAudio(AudioItem.SFX_ASTRAL_LOOP);
        AudioManager.Instance.PlayAudio(AudioItem.SFX_ASTRAL_END);
        IsBurstOnStage = false;
        GameManager.Instance.RestoreSound();
        if (uiWait > 0) yield return Wait.Seconds(BeamsEnd);

        HoldAttacks(false);
        yield return Wait.Seconds(uiWait);

        UIManager.Instance.Show(ScreenReturns);
        IsTeamBurstRunning = false;
        if (hasStruck) OnAstralBurstEnded.Raise();
    }

    /// `repeat` shakes with pauses between them; a single one with 0.
    public void ShakeGameCamera(int repeat, float repeatInterval)
    {
        Tweens.Kill(quake);
        quake.Play(ShakeStrength, ShakeTime);
        for (int i = 1; i < repeat; i++) Tweens.After(i * (ShakeTime + repeatInterval), () => quake.Play(ShakeStrength, ShakeTime)).Id(quake);
    }
}
