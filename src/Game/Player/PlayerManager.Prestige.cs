namespace Trovanites.Game;

/// What a prestige takes and brings. The server has booked all of it at once; the balances show what a slot machine brings only when it has been revealed.
partial class PlayerManager
{
    const int FirstRealYear = 2000;

    /// Without an event's multiplier. The server pays by the same function.
    public long PrestigeSouls => FormulaCalculations.CalculateSoulsAmount(Stage, Stat(StatModifier.Type.PrestigeArcanaIncrease), Stat(StatModifier.Type.VipPrestigeArcanaIncrease));

    /// Highest stage, souls, gems, dust and tokens stay.
    public void PrestigeReset(PrestigeReturnData prestigeData)
    {
        Gold = 0;
        ForgetAbsences();
        Stage = CurrentWave = 1;
        run.prestigeMasks = 0;
        TranscendingSouls = prestigeData.souls;
        LastTranscendTime = TimeManager.Instance.ServerUtcTime;
        (SavedWaveType, SavedMonsterType, IsJesterShown) = (GameManager.WaveType.Normal, MonsterType.Normal, false);
        SetSlotDatas(prestigeData.slotResults);
        TrackSlotMachineAnalytics(PrestigeSlotDatas);
        OfferedTokenPack = false;
        HUDUIManager.Instance.TogglePhantomBanditIcon(on: false, 5, skipAnim: false);
        maskDropStages = prestigeData.maskDropStages;
        if (prestigeData.superTranscendTime.Year >= FirstRealYear) SubsSuperTranscendTime = prestigeData.superTranscendTime;
        OnGoldUpdated.Raise();
        OnProgressUpdated.Raise();
        OnStageUpdated.Raise();
    }

    public void SettleTheClock() => SubsSuperTranscendTime = TimeManager.Instance.Passed(SubsSuperTranscendTime);

    public void ClearPrestigeSlotDatas()
    {
        (account.slotDatas, account.iapSlotDatas, account.adsSlotData, AdsSlotDataCompleted) = ([], [], null, true);
        PrestigeSlotIndex = IapSlotIndex = AllSlotsShown;
    }

    /// The souls of the prestige itself were counted when it began.
    public void PrestigeComplete()
    {
        if (InventorySouls > TranscendingSouls) StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.SoulsEarnedBF, new BigFloat(InventorySouls - TranscendingSouls));
        TranscendingSouls = InventorySouls = InventoryGem = 0;
        InventoryMask = InventoryPerk = InventoryRune = 0;
    }
}
