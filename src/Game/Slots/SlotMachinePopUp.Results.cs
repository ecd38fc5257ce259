/*
 * Takes a result from the stopped reels to the counters. `FinalizeResult` fills the tiles, adds
 * the buffs to the totals, hands over the items and saves; a press on collect then sends the
 * prizes flying, and `ResumeSpinning` follows once they have had time to land.
 * `ShowPreviousRewards` enters the same path after a restart. All of it works on `slotReturnData`,
 * which must be set first. In a jackpot only the first entry of the type and reward lists counts.
 */
namespace Trovanites.Game;

partial class SlotMachinePopUp
{
    /// <summary>
    /// Seconds from the result until the counters are redrawn, later for a jackpot. `LastLanded` is
    /// the least wait before `ResumeSpinning` when no further spin is possible.
    /// </summary>
    const float ToldAt = 1, JackpotToldAt = 2.1f, LastLanded = 1.8f;

    /// What a start in the middle of the spins finds: the last result again, and the sums of all before it.
    void ShowPreviousRewards()
    {
        SlotReturnData[] shown = [.. Player.StartedSlotResults];
        slotReturnData = shown.LastOrDefault();
        if (slotReturnData == null) return;
        // Blocks the token until the result shown again has been collected.
        isSpinning = true;
        // The loop gives the buffs of each result again, so the old ones must go first or they
        // would count twice.
        HeroesManager.Instance.ResetSlotMachineBuff();
        foreach (var result in shown)
        {
            result.ReplaceEventCurrency();
            result.GiveBuffs();
            // The last result is left out because `FinalizeResult` adds it. With three results the
            // buffs of all three are given here, but only two enter the totals.
            if (result != slotReturnData) AddTotals(result);
        }
        machine.Show(slotReturnData);
    }

    void AddTotals(SlotReturnData result)
    {
        foreach (var (hero, amount) in result.Buffs()) machine.Totals.Add(hero, amount);
    }

    /// `rewardGiven`: it is only shown again.
    void FinalizeResult(bool rewardGiven)
    {
        var result = slotReturnData!;
        // The save may be older than the list of charms.
        foreach (var reward in result.rewardDataList) reward.newPerksWithIndex.RemoveAll(static p => PerksManager.Instance.GetPerkByIndex(p.index) == null);
        machine.ClearResult();
        AddTotals(result);
        if (result.isJackpot) ShowJackpotPrize(result.slotTypeList[0], result.rewardDataList[0]);
        else for (int i = 0; i < result.slotTypeList.Length; i++) ShowPrize(machine.normalResults[i], result.slotTypeList[i], result.rewardDataList[i], i);
        Reveal(result);
        machine.Present(result, AudioItem.SFX_SLOT_JACKPOT);
        // Comes after `Reveal`, so the save holds the items just given. A result that is only
        // shown again isn't saved here.
        if (!rewardGiven) GameManager.Instance.SaveGame(true);
    }

    /// <summary>
    /// The items and the player's counts change at once; only the numbers on screen wait, so that
    /// they don't give the prize away before it is presented.
    /// </summary>
    void Reveal(SlotReturnData result)
    {
        result.GiveItems();
        int masks = result.rewardDataList.Sum(static r => r.newMasksWithId.Count), runes = result.rewardDataList.Sum(static r => r.newRunesWithId.Count),
            perks = result.rewardDataList.Sum(static r => r.newPerksWithIndex.Sum(static p => p.quantity));
        Player.AddInventoryMask(masks);
        Player.AddInventoryRune(runes);
        Player.AddInventoryPerk(perks);
        Tweens.AfterReal(result.isJackpot ? JackpotToldAt : ToldAt, () =>
        {
            ShowWinnings();
            if (masks > 0) maskText.Transform.Bounce();
            if (runes > 0) runeText.Transform.Bounce();
            if (perks > 0) perkText.Transform.Bounce();
        }).Id(this);
    }

    /// <summary>
    /// Rune, mask and charm tiles show the last entry of their list. If that list is empty, or the
    /// buff or its hero is missing, no case applies and the tile stays unassigned. The buff case
    /// needs `Buff1` to `Buff4` to stay together in the enum.
    /// </summary>
    void ShowPrize(SlotRewardDisplayItem tile, SlotType type, SlotRewardReturnData reward, int reel)
    {
        switch (type)
        {
            case SlotType.Gem: tile.Assign(gemCount: reward.gemsQuantity); break;
            case SlotType.Arcana: tile.Assign(arcanaAmount: reward.soulQuantity); break;
            case SlotType.Rune when reward.newRunesWithId is [.., var rune]: tile.Assign(rune: RunesManager.GetNewRuneData(rune)); break;
            case SlotType.Mask when reward.newMasksWithId is [.., var mask]:
                tile.Assign(mask: new MaskData(mask));
                machine.PaintGlow(reel, Palette.Of(mask.rarity));
                break;
            case SlotType.Perk when reward.newPerksWithIndex is [.., var perk]: tile.Assign(perk: PerksManager.Instance.GetPerkByIndex(perk.index), perkCount: 1); break;
            case >= SlotType.Buff1 and <= SlotType.Buff4 when reward.heroBuff is { } buff && PrizePicture.HeroAt(buff.heroIndex) is { } hero:
                tile.Assign(hero: hero, heroBuffAmount: buff.buffAmount);
                break;
            case SlotType.AllBuff when reward.heroBuff is { } buff: tile.Assign(allBuffAmount: buff.buffAmount); break;
            case SlotType.EventCurrency: tile.Assign(eventCurrency: reward.eventCurrency, slotType: type); break;
        }
    }

    void ShowJackpotPrize(SlotType type, SlotRewardReturnData reward)
    {
        machine.jackpotTitle.Value = TitleOf(type, reward);
        if (type == SlotType.Perk)
        {
            var perks = reward.newPerksWithIndex;
            // Places as many tiles as there are charms. `Zip` stops at the shorter side, so charms
            // beyond the available tiles are given but not drawn.
            machine.PlacePerks(perks.Count);
            foreach (var (tile, perk) in machine.jackpotPerkResults.Zip(perks)) tile.Assign(perk: PerksManager.Instance.GetPerkByIndex(perk.index), perkCount: perk.quantity);
        }
        else if (type == SlotType.Empty) machine.jackpotResult.Assign(isChest: true);
        else ShowPrize(machine.jackpotResult, type, reward, 0);
    }

    static string TitleOf(SlotType type, SlotRewardReturnData reward) => type switch
    {
        SlotType.Rune => Words("UI_POPUP_SLOT_JACKPOT_RUNE", Util.InsertSprite(Util.SpriteType.Star) + RunesManager.Instance.RuneMasteryMaxStar),
        >= SlotType.Buff1 and <= SlotType.Buff4 => Words("UI_POPUP_SLOT_JACKPOT_BUFF", PrizePicture.HeroAt(reward.heroBuff?.heroIndex ?? -1)?.NameNonCaps),
        SlotType.Empty => Words("UI_POPUP_SLOT_JACKPOT_CHEST"),
        _ => Words("UI_POPUP_SLOT_JACKPOT_" + type.ToString().ToUpperInvariant()),
    };

    void ResultButton_OnClick()
    {
        var result = slotReturnData!;
        if (result.isJackpot) CollectJackpot(result.slotTypeList[0], result.rewardDataList[0]);
        else CollectTiles(result);
    }

    void CollectTiles(SlotReturnData result)
    {
        bool flies = false;
        // `|=` calls `Fly` for each tile; a short-circuiting `||` would stop after the first that
        // flies.
        for (int i = 0; i < result.rewardDataList.Length; i++) flies |= Fly(result.rewardDataList[i], machine.normalResults[i].Prize, SlotMachine.TilePieces);
        if (flies) ResumeAfter(SlotMachine.AfterTiles);
        else ResumeSpinning();
    }

    /// The next spin may begin while prizes fly. A window waits for the last of them.
    void ResumeAfter(float seconds)
    {
        // With a spin left, the machine holds the pending call itself. Otherwise the wait is at
        // least 1.8 seconds, so that no window covers prizes still in the air.
        if (CanSpin) machine.Await(Tweens.AfterReal(seconds, ResumeSpinning));
        else Tweens.AfterReal(MathF.Max(seconds, LastLanded), ResumeSpinning).Id(this);
    }

    void CollectJackpot(SlotType type, SlotRewardReturnData reward)
    {
        // An empty jackpot is the chest: it opens in its own window, and spinning resumes when
        // that reports back.
        if (type == SlotType.Empty) OpenChestPopUp.OpenWon(reward, ChestsSettings.Imperial, _ => ResumeSpinning());
        else if (Fly(reward, machine.StartIcon, SlotMachine.JackpotPieces))
        {
            machine.LeaveIcon(type);
            // Buffs fly to the totals as they do from a tile, so they get the tile's waiting time.
            ResumeAfter(reward.heroBuff == null ? SlotMachine.AfterJackpot : SlotMachine.AfterTiles);
        }
        else ResumeSpinning();
    }

    /// False when nothing of it flies.
    bool Fly(SlotRewardReturnData reward, Transform from, int most)
    {
        var currency = CurrencyManager.Instance;
        if (reward.gemsQuantity > 0)
        {
            AudioManager.Instance.PlayAudio(AudioItem.SFX_SLOT_GEM);
            currency.CreateFlyingGemSequence(reward.gemsQuantity, most, from.Position, gemText, isUI: true, unscaledTime: false, SlotMachine.FlightDelay);
        }
        else if (reward.soulQuantity > 0)
        {
            // A tile plays one sound. A jackpot plays one for each piece, a tenth of a second
            // apart: three dust make three sounds, at 0, 0.1 and 0.2 seconds.
            long sounds = most == SlotMachine.TilePieces ? 1 : Math.Min(most, reward.soulQuantity);
            for (int i = 0; i < sounds; i++) Tweens.AfterReal(i * 0.1f, static () => AudioManager.Instance.PlayAudio(AudioItem.SFX_SLOT_ARCANA));
            currency.CreateFlyingSoulSequence(reward.soulQuantity, most, from.Position, arcanaText, isUI: true, unscaledTime: false, SlotMachine.FlightDelay);
        }
        else if (reward.heroBuff is { buffAmount: > 0 } buff)
        {
            AudioManager.Instance.PlayAudio(AudioItem.SFX_SLOT_PRIZE);
            machine.Totals.Fly(buff.heroIndex, from);
        }
        else if (reward.eventCurrency > 0)
        {
            AudioManager.Instance.PlayAudio(most == SlotMachine.TilePieces ? AudioItem.SFX_SLOT_EVENT_CURRENCY : AudioItem.SFX_SLOT_GEM);
            currency.CreateFlyingCurrencySequence(CurrencyManager.CurrencyType.EventCurrency, 0, most, from.Position,
                eventCurrencyText, isUI: true, unscaledTime: false, SlotMachine.FlightDelay, totalAmountLong: reward.eventCurrency);
        }
        else return false;
        return true;
    }
}
