namespace Trovanites.Game;

partial class HUDUIManager
{
    const float ShownY = -87, SwitchTime = 0.1f, CountSizeTime = 0.2f, StageSize = 40, StageCounting = 50, WaveSize = 34, WaveCounting = 44, BurstTime = 0.3f, InfoTime = 0.25f, InfoStay = 3;
    /// Stages ahead at which the jester is announced.
    const int JesterWarning = 5;

    Text waveText = null!, currentStageText = null!, jesterInfoTxt = null!;
    GameObject waveBackground = null!;
    Image stageIcon = null!, stageIconBurst = null!;
    ImageButton leaveBossButton = null!, fightBossButton = null!, jesterButton = null!;
    BossMessageEffect bossMessage = null!;
    RectTransform jesterBtnRect = null!, jesterStageIcon = null!, jesterInfoBox = null!;
    ProgressBar jesterProgressBar = null!;

    public Transform FightButton => fightBossButton.Transform;
    public Transform WaveTextTransform => waveText.Transform;
    public Transform JesterInfoBox => jesterInfoBox;
    internal Transform StageIcon => stageIcon.Transform;
    internal Transform JesterStageIcon => jesterStageIcon;

    static Sprite? BossSprite(MonsterSpecies species) =>
        species == MonsterSpecies.None ? Art.Sprite("icons/jester") : Art.Sprite("icons/species-" + species.ToString().ToLowerInvariant());

    void WriteWave(int wave) => waveText.Value = $"{wave}/{PlayerManager.Instance.TotalWaves}";

    public void UpdateProgressText()
    {
        currentStageText.Value = PlayerManager.Instance.Stage.ToString("D2");
        WriteWave(PlayerManager.Instance.CurrentWave);
    }

    /// `addStage`: over the end of a stage.
    public void UpdateWaveTextWithAnimation(int originalWave, float duration, float delay, bool addStage)
    {
        var player = PlayerManager.Instance;
        waveText.FontSizeTo(WaveCounting, CountSizeTime).Delay(delay);
        if (addStage)
            Count(WriteWave, originalWave, player.TotalWaves, duration / 2, delay).OnComplete(() => Count(WriteWave, 1, player.CurrentWave, duration / 2, 0).OnComplete(RestWave));
        else Count(WriteWave, originalWave, player.CurrentWave, duration, delay).OnComplete(RestWave);
    }

    void RestWave() => waveText.FontSizeTo(WaveSize, CountSizeTime);

    public void UpdateStageTextWithAnimation(int original, float duration, float delay)
    {
        currentStageText.FontSizeTo(StageCounting, CountSizeTime).Delay(delay);
        Count(stage => currentStageText.Value = stage.ToString(), original, PlayerManager.Instance.Stage, duration, delay)
            .OnComplete(() => currentStageText.FontSizeTo(StageSize, CountSizeTime));
        WriteWave(PlayerManager.Instance.CurrentWave);
    }

    static Tween Count(Action<int> write, int from, int to, float duration, float delay)
    {
        int shown = from;
        return Tweens.Value(() => shown, value => write(shown = value), to, duration).Delay(delay);
    }

    void PlayStageBounceEffect()
    {
        Tweens.Complete(currentStageText);
        currentStageText.Transform.PunchScale(new(0.5f), 0.5f, 10, 0).Id(currentStageText);
    }

    /// One place for three: the count of waves, the way to the boss and the way out.
    public void UpdateWaveButtons()
    {
        ShowInWavePlace(GameManager.Instance.CurrentWaveType switch
        {
            GameManager.WaveType.Normal => waveBackground,
            GameManager.WaveType.Limbo => fightBossButton.GameObject,
            _ => leaveBossButton.GameObject,
        });
        UpdateProgressText();
    }

    /// What is there slides away first; a later call turns it round.
    void ShowInWavePlace(GameObject plate)
    {
        var shown = Array.Find([waveBackground, fightBossButton.GameObject, leaveBossButton.GameObject], static p => p.ActiveSelf)!;
        Tweens.Kill(shown.Transform);
        var slide = shown.Transform.LocalMoveYTo(shown == plate ? ShownY : 0, SwitchTime).Unscaled();
        if (shown == plate) return;
        slide.OnComplete(() =>
        {
            shown.SetActive(false);
            plate.SetActive(true);
            plate.Transform.LocalMoveYTo(ShownY, SwitchTime).Unscaled();
        });
    }

    public void ToggleLeaveBossButtonEnabling(bool on) => leaveBossButton.IsEnabled = on;
    public void PlayBossMessage() => bossMessage.PlayEffect();
    public void StopBossMessage() => bossMessage.StopEffect();
    public bool HasBossMessage => bossMessage.IsSeen;

    /// The beaten boss's icon bursts and the next one takes its place.
    public void ChangeBossIcon(int stageAmount, MonsterType prevMonsterType, float delay)
    {
        var (previous, _) = AreaManager.Instance.GetMonsterSpecies();
        Tweens.After(delay, () => BurstBossIcon(stageAmount, prevMonsterType, previous)).Id(this);
    }

    void BurstBossIcon(int stageAmount, MonsterType prevMonsterType, MonsterSpecies previous)
    {
        bool wasJester = prevMonsterType == MonsterType.Jester;
        // Not every boss ends his area: a team burst stays in it.
        var (next, _) = AreaManager.Instance.GetMonsterSpecies();
        stageIcon.Sprite = BossSprite(next);
        // He keeps the place until he is beaten.
        if (jesterStageIcon.GameObject.ActiveSelf && !wasJester) return;
        stageIconBurst.Sprite = BossSprite(wasJester ? MonsterSpecies.None : previous);
        stageIconBurst.Transform.LocalScale = Vector3.One;
        stageIconBurst.SetAlpha(1);
        stageIconBurst.GameObject.SetActive(true);
        stageIcon.Transform.LocalScale = Vector3.Zero;
        if (wasJester) TogglePhantomBanditIcon(on: false, JesterWarning, skipAnim: false);
        bool jesterComes = !wasJester && PlayerManager.Instance.IsJesterWave(PlayerManager.Instance.Stage + stageAmount);
        if (jesterComes) TogglePhantomBanditIcon(on: true, stageAmount, skipAnim: false);
        var sequence = Tweens.Sequence().Id(stageIcon).Append(stageIconBurst.Transform.ScaleTo(1.2f, BurstTime).Ease(Ease.OutQuint))
            .Join(stageIconBurst.FadeTo(0, BurstTime).Ease(Ease.OutQuint))
            .CallAt(BurstTime / 2, () => EffectManager.Instance.CreateUIBossMaskBreakEffect(previous, stageIconBurst.Transform, wasJester));
        if (jesterComes) return;
        sequence.Insert(0, stageIcon.Transform.ScaleTo(1.3f, BurstTime)).Insert(BurstTime, stageIcon.Transform.ScaleTo(1.5f, BurstTime))
            .Insert(2 * BurstTime, stageIcon.Transform.ScaleTo(1, 0.05f).Ease(Ease.InSine));
    }

    void UpdateJesterProgress()
    {
        var player = PlayerManager.Instance;
        if (player.Prestige > 0) jesterProgressBar.Value = (float)player.Stage / player.JesterStage;
    }

    void PlayerManager_OnStageUpdated() => UpdateJesterProgress();

    /// `on`: he is still to come. In the last `stageAmount` stages before him his icon stands in the boss's place, earlier his button is there.
    public void TogglePhantomBanditIcon(bool on, int stageAmount, bool skipAnim)
    {
        var player = PlayerManager.Instance;
        jesterBtnRect.LocalScale = Vector3.One;
        if (player.Prestige <= 0 || !on)
        {
            jesterBtnRect.GameObject.SetActive(player.Prestige > 0 && !player.IsJesterShown);
            jesterStageIcon.GameObject.SetActive(false);
            return;
        }
        if (!player.IsJesterWave(player.Stage + stageAmount))
        {
            jesterBtnRect.GameObject.SetActive(true);
            jesterStageIcon.GameObject.SetActive(false);
            return;
        }
        var place = stageIcon.Rectangle.AnchoredPosition;
        jesterStageIcon.AnchoredPosition = skipAnim ? place : jesterBtnRect.AnchoredPosition;
        jesterStageIcon.LocalScale = new(skipAnim ? 1 : 0.7f);
        jesterStageIcon.GameObject.SetActive(true);
        if (skipAnim)
        {
            jesterBtnRect.GameObject.SetActive(false);
            stageIcon.Transform.LocalScale = Vector3.Zero;
            return;
        }
        float wait = jesterInfoBox.LocalScale.X > 0 ? InfoTime : 0;
        OffPhantomBanditInfo();
        Tweens.Sequence().Id(jesterStageIcon).Insert(wait, jesterBtnRect.ScaleTo(0, BurstTime)).Insert(wait, jesterStageIcon.ScaleTo(1.5f, BurstTime))
            .CallAt(wait + BurstTime, () => jesterBtnRect.GameObject.SetActive(false))
            .Insert(wait + BurstTime, jesterStageIcon.AnchorTo(place, SwitchTime)).Insert(wait + BurstTime, jesterStageIcon.ScaleTo(1, SwitchTime));
    }

    public void TogglePhantomBanditInfo()
    {
        jesterInfoTxt.Value = Language.Format("UI_STAGE_JESTER_INFO", "game", PlayerManager.Instance.JesterStage);
        CancelCalls(OffPhantomBanditInfo);
        Tweens.Kill(jesterInfoBox);
        if (jesterInfoBox.GameObject.ActiveSelf) jesterInfoBox.LocalScale = Vector3.One;
        else
        {
            jesterInfoBox.GameObject.SetActive(true);
            jesterInfoBox.LocalScale = new(0, 1, 1);
            jesterInfoBox.ScaleXTo(1, InfoTime).OnComplete(TutorialManager.Instance.StartJesterStageTutorial);
        }
        Call(OffPhantomBanditInfo, InfoStay);
    }

    /// Until it is shown anew.
    public void KeepPhantomBanditInfo()
    {
        CancelCalls(OffPhantomBanditInfo);
        jesterInfoBox.GameObject.SetActive(true);
        jesterInfoBox.LocalScale = Vector3.One;
    }

    void OffPhantomBanditInfo()
    {
        if (jesterInfoBox.LocalScale.X > 0) jesterInfoBox.ScaleXTo(0, InfoTime).OnComplete(() => jesterInfoBox.GameObject.SetActive(false));
    }
}
