namespace Trovanites.Game;

/// The machine of both windows: its reels, the show of what they have won, and the sums of the buffs.
sealed partial class SlotMachine : Component
{
    /// Seconds from the start of a spin until its result shows, and until a result that is no jackpot collects itself.
    const float SpinDelay = 2, TilesAt = 1, CollectAt = 1.3f;
    /// How a prize flies to its counter: in so many pieces, this far apart, and the next spin waits so long for it.
    public const int TilePieces = 5, JackpotPieces = 20;
    public const float FlightDelay = 0.3f, AfterTiles = 1, AfterJackpot = 3.5f;
    /// Until a window asks again whether the machine has come to rest.
    public const float Retry = 0.5f;
    const float ShrinkTime = 0.15f, Veil = 0.5f, GlowAlpha = 0.55f, StripHidden = 100, StripTime = 0.3f;

    /// What comes by itself, or at once with a tap.
    Tween? next;
    AudioItem rolling;
    bool isCollected;

    public bool IsSpinning => Array.Exists(slotColumns, static c => c.IsSpinning);
    public bool ShowsJackpot => jackpotResultPanel.ActiveSelf;

    /// A jackpot waits to be collected.
    public Vector3? AsksForTapAt => resultButton is { IsEnabled: true, GameObject.ActiveInHierarchy: true } ? resultButton.Transform.Position : null;

    public event Action? OnCollect;

    public void Init()
    {
        foreach (var column in slotColumns) column.Init();
        resultButton.OnClick += Collect;
        rewardResultPanel.SetActive(false);
    }

    /// Turns all reels onto their symbols, then shows the result.
    public void Spin(SlotType[] types, AudioItem sound, Action showResult)
    {
        foreach (var (column, type) in slotColumns.Zip(types)) column.StartSpin(type);
        AudioManager.Instance.PlayAudio(rolling = sound);
        Await(Tweens.After(SpinDelay, showResult));
    }

    /// Without a spin.
    public void Show(SlotReturnData result)
    {
        for (int i = 0; i < slotColumns.Length; i++) slotColumns[i].SpecialAssign(result.slotTypeList[result.isJackpot ? 0 : i]);
    }

    public void Await(Tween step) => next = step.Id(this);

    /// For a player in a hurry: what is awaited comes now. Jackpots take their time.
    public void Hurry()
    {
        foreach (var column in slotColumns) column.Stop();
        AudioManager.Instance.BreakOff(rolling);
        var awaited = next;
        next = null;
        awaited?.Complete();
    }

    /// Before the tiles are filled with a result.
    public void ClearResult()
    {
        Tweens.Kill(rewardResultPanel);
        foreach (var tile in (ReadOnlySpan<SlotRewardDisplayItem>)[.. normalResults, jackpotResult, .. jackpotPerkResults])
        {
            Tweens.Kill(tile);
            tile.GameObject.SetActive(false);
        }
        foreach (var glow in normalGlows) glow.Color = Color.White.WithAlpha(GlowAlpha);
        Totals.ForgetChanges();
        isCollected = false;
    }

    public void Present(SlotReturnData result, AudioItem jackpotSound)
    {
        rewardResultPanel.SetActive(true);
        normalResultPanel.SetActive(false);
        jackpotResultPanel.SetActive(false);
        startIcon.GameObject.SetActive(false);
        resultButton.Transform.LocalScale = Vector3.Zero;
        resultButton.IsEnabled = false;
        if (result.isJackpot) PresentJackpot(result.slotTypeList[0], jackpotSound);
        else PresentTiles();
    }

    void PresentTiles()
    {
        normalRewardOverlay.FadeTo(Veil, 0.5f).Ease(Ease.InSine).Unscaled().Id(rewardResultPanel);
        ToggleGlows(true);
        Tweens.AfterReal(TilesAt, ShowTiles).Id(rewardResultPanel);
        Await(Tweens.AfterReal(CollectAt, () =>
        {
            if (!normalResultPanel.ActiveSelf) ShowTiles();
            ToggleGlows(false);
            Collect();
        }));
    }

    void ShowTiles()
    {
        Tweens.Kill(rewardResultPanel);
        normalRewardOverlay.Color = normalRewardOverlay.Color.WithAlpha(Veil);
        normalResultPanel.SetActive(true);
        foreach (var tile in normalResults) if (tile.GameObject.ActiveSelf) tile.BounceEffect();
    }

    void ToggleGlows(bool on)
    {
        for (int i = 0; i < normalGlows.Length; i++)
        {
            var glow = normalGlows[i];
            glow.GameObject.SetActive(on && normalResults[i].GameObject.ActiveSelf);
            glow.Transform.LocalScale = Vector3.Zero;
            if (on) glow.Transform.ScaleTo(1, 0.6f).Ease(Ease.OutBack).Unscaled().Id(rewardResultPanel);
        }
    }

    void Collect()
    {
        if (isCollected) return;
        isCollected = true;
        HideInfo();
        if (jackpotResultPanel.ActiveSelf) HideJackpot();
        OnCollect.Raise();
    }

    /// What was won makes room for the next spin.
    public void ResultShrinkEffect()
    {
        HideInfo();
        HideVeil();
        foreach (var tile in normalResults) tile.Transform.ScaleTo(0, ShrinkTime).Unscaled().Id(tile);
        Tweens.AfterReal(ShrinkTime, () => rewardResultPanel.SetActive(false)).Id(rewardResultPanel);
    }

    public void PaintGlow(int reel, Color color) => normalGlows[reel].Color = color.WithAlpha(GlowAlpha);
    public void HideVeil() => normalRewardOverlay.Color = normalRewardOverlay.Color.WithAlpha(0);

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        Tweens.Kill(rewardResultPanel);
    }
}
