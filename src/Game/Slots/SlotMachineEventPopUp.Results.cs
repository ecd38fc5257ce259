/*
 * Turns a result into tiles, sums and flying prizes. FinalizeResult fills the machine and presents
 * it; ResultButton_OnClick marks the result as paid, sends the prizes to their counters and awaits
 * ResumeSpinning. Both work on slotReturnData, which must be set before them. ShowPreviousRewards
 * restores the sums and the last symbols of a run already started.
 */
namespace Trovanites.Game;

partial class SlotMachineEventPopUp
{
    const int GoldBoost = 0, AttackHpBoost = 1;
    const float GoldStays = 2, LastPieceAfter = 2.8f, CounterAfter = 0.4f, CounterTime = 0.3f;

    void ShowPreviousRewards()
    {
        SlotReturnData[] started = [.. Events.StartedEventSlots];
        slotReturnData = started.LastOrDefault();
        if (slotReturnData == null) return;
        IsSpinning = true;
        // The last result is left out because FinalizeResult adds its sums itself. Of three
        // started, two are added here and the third stands on the reels.
        foreach (var result in started.SkipLast(1)) AddTotals(result);
        machine.Show(slotReturnData);
    }

    void AddTotals(SlotReturnData result)
    {
        foreach (var reward in result.rewardDataList)
        {
            if (reward.goldBuff > 0) machine.Totals.Add(GoldBoost, reward.goldBuff);
            if (reward.attackHpBuff > 0) machine.Totals.Add(AttackHpBoost, reward.attackHpBuff);
        }
    }

    /// `rewardGiven`: it is only shown again.
    void FinalizeResult(bool rewardGiven)
    {
        var result = slotReturnData!;
        // Must come before AddTotals, because it forgets the changes of the sums; afterwards only
        // this result's remain. It also allows collecting again.
        machine.ClearResult();
        AddTotals(result);
        if (result.isJackpot)
        {
            machine.jackpotTitle.Value = Words(result.slotTypeList[0] == SlotType.Gold ? "UI_POPUP_SLOT_JACKPOT_GOLD" : "UI_POPUP_SLOT_JACKPOT_EVENTCURRENCY");
            // A jackpot has one prize, so only the first type and reward are read. Otherwise both
            // lists run in parallel, one entry per reel.
            Show(machine.jackpotResult, result.slotTypeList[0], result.rewardDataList[0]);
        }
        else for (int i = 0; i < result.slotTypeList.Length; i++) Show(machine.normalResults[i], result.slotTypeList[i], result.rewardDataList[i]);
        machine.Present(result, AudioItem.SFX_EVENT_SLOT_JACKPOT);
        if (!rewardGiven) GameManager.Instance.SaveGame(true);
    }

    static void Show(SlotRewardDisplayItem tile, SlotType type, SlotRewardReturnData reward)
    {
        // Another type leaves the tile switched off, as ClearResult left it, and the machine then
        // skips its bounce and glow.
        switch (type)
        {
            case SlotType.EventCurrency or SlotType.EventCurrencyMedium or SlotType.EventCurrencyBig: tile.Assign(eventCurrency: reward.eventCurrency, slotType: type); break;
            case SlotType.Gold: tile.Assign(gold: reward.gold); break;
            case SlotType.GoldBuff: tile.Assign(goldBuff: reward.goldBuff); break;
            case SlotType.AttackHpBuff: tile.Assign(attackHpBuff: reward.attackHpBuff); break;
        }
    }

    void ResultButton_OnClick()
    {
        var result = slotReturnData!;
        Events.IsEventSlotPaid = true;
        if (result.isJackpot)
        {
            Fly(result.rewardDataList[0], machine.StartIcon, SlotMachine.JackpotPieces);
            // Gold leaves its place after the default 0.4 s; event currency stays 2.8 s, while its
            // pieces fly off.
            if (result.slotTypeList[0] == SlotType.Gold) machine.LeaveIcon(SlotType.Gold);
            else machine.LeaveIcon(result.slotTypeList[0], LastPieceAfter);
        }
        else for (int i = 0; i < result.rewardDataList.Length; i++) Fly(result.rewardDataList[i], machine.normalResults[i].Prize, SlotMachine.TilePieces);
        // Awaited through the machine, so a click that hurries it skips the 3.5 or 1 second.
        machine.Await(Tweens.AfterReal(result.isJackpot ? SlotMachine.AfterJackpot : SlotMachine.AfterTiles, ResumeSpinning));
    }

    void Fly(SlotRewardReturnData reward, Transform from, int most)
    {
        var currency = CurrencyManager.Instance;
        // One branch per reward: currency goes before gold, and gold before the buffs.
        if (reward.eventCurrency > 0)
        {
            AudioManager.Instance.PlayAudio(AudioItem.SFX_SLOT_EVENT_CURRENCY);
            if (!eventCurrencyBg.GameObject.ActiveSelf)
            {
                ShowCurrency();
                // Set to clear right after switching on, so the counter fades in from 0.4 to 0.7 s
                // and does not flash up first.
                eventCurrencyBg.Alpha = 0;
                eventCurrencyBg.FadeTo(1, CounterTime).Delay(CounterAfter).Unscaled().Id(this);
            }
            currency.CreateFlyingCurrencySequence(CurrencyManager.CurrencyType.EventCurrency, 0, most, from.Position,
                eventCurrencyText, isUI: true, unscaledTime: false, SlotMachine.FlightDelay, 0.4f, totalAmountLong: reward.eventCurrency);
        }
        else if (reward.gold > 0)
        {
            AudioManager.Instance.PlayAudio(AudioItem.SFX_EVENT_SLOT_SPARK);
            goldBg.SetActive(true);
            // reward.gold is a multiple of what a monster of the current stage gives: 50 at 200
            // gold each makes 10000.
            currency.CreateFlyingCurrencySequence(CurrencyManager.CurrencyType.Gold, PlayerManager.Instance.GetCurrentStageMonsterGold() * reward.gold,
                most, from.Position, goldText, isUI: true, unscaledTime: false, SlotMachine.FlightDelay, 0.5f);
            // Several tiles may bring gold. Each starts the time anew, or the first one's timer
            // would hide the counter too early.
            Tweens.Kill(goldBg);
            Tweens.AfterReal(most == SlotMachine.TilePieces ? GoldStays : SlotMachine.AfterJackpot, () => goldBg.SetActive(false)).Id(goldBg);
        }
        else if (reward.goldBuff > 0 || reward.attackHpBuff > 0)
        {
            AudioManager.Instance.PlayAudio(AudioItem.SFX_EVENT_SLOT_PRIZE);
            machine.Totals.Fly(reward.goldBuff > 0 ? GoldBoost : AttackHpBoost, from);
        }
    }
}
