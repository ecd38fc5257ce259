/*
 * Moves the player through waves and stages and decides which special monster is due. The increase
 * methods change the numbers at once and hold back only the progress event while the display
 * counts up. Mask monsters follow the drop stages of the prestige and then a fixed interval, void
 * monsters are rolled, and the jester's stage derives from the highest one. IsVoidMonsterWave
 * changes its failure counter, so ask it once per due wave; the other checks only read.
 */
namespace Trovanites.Game;

partial class PlayerManager
{
    const double BaseVoidChance = 0.02;
    const int BaseVoidWarp = 20;
    const float JesterShare = 0.85f;

    public int TotalWaves => BASE_MONSTER_WAVE_COUNT - WholeStat(StatModifier.Type.SkipMonsterWave);
    public int VoidWarpDistance => BaseVoidWarp + (int)Stat(StatModifier.Type.VoidWarpDistanceIncrease);
    public double VoidMonsterChance => BaseVoidChance + Stat(StatModifier.Type.VoidMonsterChanceIncrease);

    /// He waits at the end of an area.
    public int JesterStage
    {
        get
        {
            const int Area = AreaManager.NEWAREA_STAGE_COUNT;
            int at = (int)MathF.Round(MaxStage * JesterShare);
            // Rounds up to a whole area. If an area had 50 stages, a MaxStage of 200 would give
            // 170 and then 200.
            return (at + Area - 1) / Area * Area;
        }
    }

    /// Durations above 0 let the display count up first.
    public void IncreaseWaves(int waves, float increaseDuration, float delayAnimation, bool addStage)
    {
        int before = CurrentWave;
        // Surplus waves are dropped and don't lead into the next stage; that takes IncreaseStages.
        CurrentWave = Math.Min(CurrentWave + waves, TotalWaves);
        if (increaseDuration <= 0) { OnProgressUpdated.Raise(); return; }
        HUDUIManager.Instance.UpdateWaveTextWithAnimation(before, increaseDuration, delayAnimation, addStage);
        Tweens.AfterReal(increaseDuration + delayAnimation, OnProgressUpdated.Raise);
    }

    /// A negative count leads back to stage 0, where the opening fight takes place.
    public void IncreaseStages(int stages, float increaseDuration, float delayAnimation, bool resetWave)
    {
        if (resetWave) CurrentWave = 1;
        int before = Stage;
        Stage += stages;
        // From stage 2, a count of -5 ends at 0.
        Stage = Math.Max(0, Stage);
        if (stages > 0)
        {
            if (increaseDuration <= 0) OnProgressUpdated.Raise();
            else
            {
                HUDUIManager.Instance.UpdateStageTextWithAnimation(before, increaseDuration, delayAnimation);
                Tweens.AfterReal(increaseDuration + delayAnimation, StagesShown);
            }
            OnStageUpdated.Raise();
        }
        if (Stage <= MaxStage) return;
        MaxStage = Stage;
        AnalyticsManager.Instance.TrackStageReached(MaxStage);
    }

    /// <summary>
    /// Only a counted-up increase ends here and saves; an immediate one just raises the events.
    /// </summary>
    void StagesShown()
    {
        OnProgressUpdated.Raise();
        GameManager.Instance.SaveGame(true);
    }

    /// The next normal wave brings a mask monster.
    public bool IsMaskMonsterWave
    {
        get
        {
            // A full stock of unidentified masks holds the monster back without using up its drop
            // stage.
            if (UnidentifiedMasks >= UNIDENTIFIED_MASK_CLAIM_LIMIT) return false;
            // The number killed is also the index of the next drop stage: with stages 20 and 50
            // and one killed, 50 is next.
            if (run.prestigeMasks < maskDropStages.Length) return HasPassedMaskDropStage;
            // After the list, only the highest stage counts, if it lies on the interval. The stage
            // of the last kill is excluded, so it brings no second one.
            return Stage > run.lastMaxStageMaskMonster && Stage >= MaxStage && Stage % MASK_MONSTER_MAX_STAGE_INTERVAL == 0;
        }
    }

    public bool HasPassedMaskDropStage => maskDropStages.HasIndex(run.prestigeMasks) && Stage >= maskDropStages[run.prestigeMasks];

    public void AddMaskMonsterKilled(int count)
    {
        // Follows the two phases of IsMaskMonsterWave: first the index moves on, later the stage
        // is remembered and the count plays no part.
        if (run.prestigeMasks < maskDropStages.Length) run.prestigeMasks += count;
        else run.lastMaxStageMaskMonster = Stage;
    }

    public void IncreaseUnidentifiedMask(int count, bool skipEventCheck) => UnidentifiedMasks += MasksOf(count, skipEventCheck);

    /// What so many drops bring.
    public static int MasksOf(int drops, bool skipEventCheck) =>
        drops * (skipEventCheck ? 1 : (int)EventsManager.Instance.GetMultiplier(EventCode.MaskWraith)) * (WholeStat(StatModifier.Type.MaskMonsterDropIncrease) + 1);

    public void ReduceUnidentifiedMask(int count) => UnidentifiedMasks -= count;

    /// Rolls whether the due mini-boss is a void monster. After too many failures it is certain.
    public bool IsVoidMonsterWave()
    {
        double skip = Stat(StatModifier.Type.SkipMonsterStage);
        // With a skip value of 30, stage 10 counts 2 skipped stages, stage 20 counts 1 and stage
        // 30 none.
        int skipped = skip * 0.5 > Stage ? 2 : skip > Stage ? 1 : 0;
        // The warp may not lead past the jester's stage before he has been shown, nor past the
        // highest stage afterwards. Such a refusal isn't counted as a failure.
        if (Stage + skipped + VoidWarpDistance > (IsJesterShown ? MaxStage : JesterStage)) return false;
        double chance = VoidMonsterChance;
        // At the base chance of 0.02 the limit is 2 / 0.02 = 100, so after 101 failures in a row
        // the next one comes without a roll.
        bool comes = 2 / chance < VoidMonsterPityCount || RandomEx.Chance01(chance);
        VoidMonsterPityCount = comes ? 0 : VoidMonsterPityCount + 1;
        return comes;
    }

    /// Negative: the present stage.
    public bool IsJesterWave(int currentStage = -1) =>
        TutorialManager.Instance.HasUnlockSlotMachine && Prestige > 0 && !IsJesterShown && (currentStage < 0 ? Stage : currentStage) >= JesterStage;

    public void DefeatedJester() => IsJesterShown = true;
}
