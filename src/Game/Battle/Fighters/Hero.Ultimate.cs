/*
 * Gathers the charge of a hero's ultimate, tells when it is ready and keeps its bar in step.
 * Charge from the timer and from monster deaths goes through IncreaseUltimateCharge into the
 * UltimateCharge setter, which clamps it and makes the ultimate ready at full cost. UltimateAttack
 * drops the ready flag and activates the skill; the skill reports its start and end to
 * ToggleUltiActive, and the end empties the charge. While a cast is queued or active,
 * IsUltimatePending keeps the full charge from making the ultimate ready a second time.
 */
namespace Trovanites.Game;

partial class Hero
{
    const float ULTIMATE_AUTOCHARGE_INTERVAL = 5, BarFlashTime = 0.1f, FrameScale = 0.65f, FrameBeat = 0.5f;
    const int ChargeOfMonsterDeath = 3, QuickCharge = 20;

    int ultimateCharge, ultimateCost;
    float ultimateCountdown;
    bool isUltimateReady;

    /// A tapped one may wait for the end of another cast. Its charge is spent.
    bool IsUltimatePending => IsUltiActive || queuedActions.Any(static a => a is QueuedUltimateSkill);

    /// From the ultimate's first moment to its last; nothing charges meanwhile.
    public bool IsUltiActive { get; private set; }

    public int UltimateCharge
    {
        get => ultimateCharge;
        set
        {
            // At a cost of 50, a charge of 49 plus 3 stops at 50. An unchanged value skips the bar
            // and the event below, but the ready check still runs.
            value = Math.Clamp(value, 0, UltimateCost);
            if (value != ultimateCharge)
            {
                ultimateCharge = value;
                UpdateUltimateBar(true);
                OnUltimateChargeUpdated.Raise(this);
            }
            if (ultimateCharge >= UltimateCost && !IsUltimatePending) IsUltimateReady = true;
        }
    }

    public int UltimateCost
    {
        get
        {
            // 0 means not yet calculated, since RecalculateUltimateCost gives at least 1.
            if (ultimateCost == 0) RecalculateUltimateCost();
            // Whole-number division: a cost of 100 becomes 5, one of 19 becomes 0.
            // UltimateChargePercentage tests for 0 before it divides.
            return DebugTools.QuickUltimateCharge ? ultimateCost / QuickCharge : ultimateCost;
        }
    }

    public virtual float UltimateChargePercentage => UltimateCost > 0 ? (float)ultimateCharge / UltimateCost : 1;

    public bool IsUltimateReady
    {
        get => isUltimateReady;
        set
        {
            // Only the change from false to true raises the event and the effect. Going back to
            // false is silent.
            if (isUltimateReady == value) return;
            isUltimateReady = value;
            if (!value) return;
            OnUltimateReady.Raise(this);
            EffectManager.Living?.CreateHeroUltiMaxChargeEffect(Transform.Position, Transform)?.SetActive(true);
        }
    }

    /// A ready ultimate stays ready.
    void RecalculateUltimateCost()
    {
        // The decrease is rounded before it is taken off, a half to the even number: 60 less 12.5
        // gives 60 - 12 = 48.
        ultimateCost = Math.Max(1, heroSettings.UltimateCost - (int)Math.Round(GetLocalAndGlobalStatAmount(StatModifier.Type.UltimateCostDecrease)));
        // The charge follows the new cost, so the bar of a ready ultimate stays full when the cost
        // rises. In the other case a falling cost may already be covered by the charge, and no
        // setter would run to notice it.
        if (isUltimateReady) UltimateCharge = ultimateCost;
        else if (ultimateCharge >= ultimateCost && !IsUltimatePending) IsUltimateReady = true;
    }

    public void IncreaseUltimateCharge(int increase)
    {
        if (!IsUltiActive) UltimateCharge += increase;
    }

    void TickUltimateCharge()
    {
        if (!GameManager.HasBattleBegun) return;
        // Counts up, despite its name. What runs over the interval is dropped at the reset, and
        // during an ultimate the timer goes on while IncreaseUltimateCharge refuses the point.
        ultimateCountdown += Clock.Delta;
        if (ultimateCountdown < ULTIMATE_AUTOCHARGE_INTERVAL) return;
        ultimateCountdown = 0;
        IncreaseUltimateCharge(1);
    }

    void OnMonsterDeathChargeUltiChance(Monster monster)
    {
        if (RandomEx.Chance01(GetLocalAndGlobalStatAmount(StatModifier.Type.EnemyDeathUltiChargeChance))) IncreaseUltimateCharge(ChargeOfMonsterDeath);
    }

    public void ResetUltimateCharge()
    {
        (isUltimateReady, IsUltiActive) = (false, false);
        // The flags are cleared first. The setter then refreshes the bar and raises its event only
        // if there was any charge left.
        UltimateCharge = 0;
        if (ultiActiveBar != null) Tweens.Kill(ultiActiveBar);
    }

    /// The ultimate skill calls it when it begins and when it ends.
    public virtual void ToggleUltiActive(bool on)
    {
        // Set before the frame is handled, because ShowUltimateFrame reads it.
        IsUltiActive = on;
        if (ultiActiveBar is { } frame)
        {
            Tweens.Kill(frame);
            if (on) Pulse(frame);
            ShowUltimateFrame();
        }
        // Waits for the end of the cast; until then the spent charge stays on the bar.
        if (!on) UltimateCharge = 0;
    }

    /// Not over one who lies.
    void ShowUltimateFrame() => ultiActiveBar?.GameObject.SetActive(IsUltiActive && CurrentState != State.Dead);

    static void Pulse(SpriteRenderer frame)
    {
        // A pulse killed halfway leaves the frame faded and small, so both values are put back
        // before the new one starts.
        frame.Color = frame.Color.WithAlpha(1);
        frame.Transform.LocalScale = new(FrameScale);
        // One round lasts a second: half a second down to 0.5 in alpha and scale, half a second
        // back to 1 and 0.65. It runs unscaled, so slowed time does not stretch it, and has the
        // frame as its id, by which Tweens.Kill(frame) ends it.
        Tweens.Sequence().Append(frame.FadeTo(0.5f, FrameBeat)).Join(frame.Transform.ScaleTo(0.5f, FrameBeat))
            .Append(frame.FadeTo(1, FrameBeat)).Join(frame.Transform.ScaleTo(FrameScale, FrameBeat)).Loops(-1).Unscaled().Id(frame);
    }

    /// The tapped button's effect calls it when it has reached the hero.
    public void UltimateAttack()
    {
        // The charge itself is left alone here; ToggleUltiActive(false) empties it.
        isUltimateReady = false;
        ActivateUltimateSkill();
        OnUltimateActivated.Raise(this);
    }

    protected virtual void UpdateUltimateBar(bool isTweenBar)
    {
        if (ultimateBar != null)
        {
            if (isTweenBar)
            {
                ultimateBar.DOValue(UltimateChargePercentage, BarFlashTime);
                PlayBarFlashEffect(ultimateBarShaderController);
            }
            else ultimateBar.Value = UltimateChargePercentage;
        }
        // Compares the charge itself and not the bar's value, which may still be moving to its
        // goal.
        fullChargeBar?.SetActive(ultimateCharge >= UltimateCost);
    }
}
