/*
 * Spins a slot machine, books the prizes on the turn at once and returns the symbols and rewards
 * to show. `Token` and `Event` differ only in the settings they pass to `Spin`, which first
 * decides on a jackpot and otherwise draws each reel on its own. `Reward` and `Jackpot` both start
 * from `Amount`, which covers the numeric prizes, and then add runes, masks or perks. Since
 * booking happens inside the spin, calling it has lasting effects even if the result is dropped.
 */
namespace Trovanites.GameServer;

/// Decides spins of both machines and books what they pay. The game only shows them later.
sealed class SlotDraw(Turn turn)
{
    const int Reels = 3, TeamSlots = 4;

    public SlotReturnData Token() => Spin(turn.Settings.Slots.Tokens);
    public SlotReturnData Event() => Spin(turn.Settings.Slots.Event);

    SlotReturnData Spin(SlotMachineSettings machine)
    {
        var symbols = machine.Symbols;
        // Works as a switch in the sums below: a symbol with chance 10 and change -4 weighs 6
        // while pick-ups run, and 10 otherwise.
        int change = turn.IsRunning(EventCode.PickUp) ? 1 : 0;
        // The roll lies from 0 up to but not including 100, so the setting is a percentage: 0
        // never wins, 100 always does.
        if (turn.Random.NextDouble() * 100 < machine.JackpotChance)
        {
            var won = symbols[Chances.Draw(turn.Random, [.. symbols.Select(s => s.JackpotChance + change * s.JackpotChange)])];
            // Drawn once for all three reels, because a buff picks a random team slot on each
            // call. The whole prize sits on the first reel, and the others only match its look.
            var type = Shown(won);
            var prize = turn.Book(Jackpot(won, type));
            return new() { isJackpot = true, slotTypeList = [type, type, type], rewardDataList = [prize, Rest(type), Rest(type)] };
        }

        float[] chances = [.. symbols.Select(s => s.Chance + change * s.ChanceChange)];
        int[] drawn = [.. Enumerable.Range(0, Reels).Select(_ => Chances.Draw(turn.Random, chances))];
        // Each buff picks its own slot: with two unlocked heroes it becomes Buff1 or Buff2. The
        // test below compares these shown types, so three buffs for different slots may stay.
        SlotType[] types = [.. drawn.Select(i => Shown(symbols[i]))];
        if (types.Distinct().Count() == 1)
        {
            // Three of a kind would look like a jackpot.
            do drawn[^1] = (drawn[^1] + 1) % symbols.Length; while (chances[drawn[^1]] <= 0);
            // The last reel has moved on to the next symbol with a chance above 0, wrapping at the
            // end: from index 4 of 5 it goes to 0, or to 1 if 0 has no chance. Its type must
            // follow, or the picture and the prize would differ.
            types[^1] = Shown(symbols[drawn[^1]]);
        }
        return new() { slotTypeList = types, rewardDataList = [.. drawn.Zip(types, (i, type) => turn.Book(Reward(symbols[i], type)))] };
    }

    /// A buff belongs to one of the team slots that the player can fill.
    SlotType Shown(SlotSymbol symbol) =>
        symbol.Type == SlotType.Buff1 ? SlotType.Buff1 + turn.Random.Next(Math.Min(TeamSlots, turn.UnlockedHeroes.Count)) : symbol.Type;

    /// <summary>
    /// These entries are never booked. The index -1 marks a buff for all heroes, as in `Amount`.
    /// </summary>
    static SlotRewardReturnData Rest(SlotType type) => type == SlotType.AllBuff ? new() { heroBuff = new() { heroIndex = -1 } } : new();

    SlotRewardReturnData Reward(SlotSymbol symbol, SlotType type)
    {
        // The first and last entries are the bounds, so an array with one entry means a fixed
        // amount.
        var reward = Amount(type, symbol.Amount[0], symbol.Amount[^1]);
        if (type == SlotType.Rune) reward.newRunesWithId.AddRange(turn.NewRunes(1, turn.Settings.Draws.RewardRunes));
        if (type == SlotType.Mask) reward.newMasksWithId.Add(turn.NewMask());
        if (type == SlotType.Perk) AddPerks(reward, 1);
        return reward;
    }

    SlotRewardReturnData Jackpot(SlotSymbol symbol, SlotType type)
    {
        var reward = Amount(type, symbol.Jackpot[0], symbol.Jackpot[^1]);
        switch (type)
        {
            case SlotType.Empty: turn.Fill(reward, turn.Settings.Chests[ChestsSettings.Imperial]); break;
            case SlotType.Mask: reward.newMasksWithId.Add(turn.NewMask(RarityType.Legendary)); break;
            // The upper bound of `Next` is exclusive, hence the + 1: bounds of 3 and 5 give 3, 4
            // or 5 perks.
            case SlotType.Perk: AddPerks(reward, turn.Random.Next((int)symbol.Jackpot[0], (int)symbol.Jackpot[^1] + 1)); break;
            case SlotType.Rune: reward.newRunesWithId.AddRange(turn.EqualRunes((int)symbol.Jackpot[0], turn.Settings.Draws.FortuneRunes.Lowest(turn.MasteryRank))); break;
        }
        return reward;
    }

    /// Prizes that are a mere number. Between two different ones it is a whole one.
    SlotRewardReturnData Amount(SlotType type, double least, double most)
    {
        // Equal bounds keep their fraction, such as 0.5, while a range is cut to whole numbers.
        double amount = least == most ? least : turn.Random.Next((int)least, (int)most + 1);
        // For Arcana the amount is a factor on the player's last souls: 250 souls and 0.5 pay 125,
        // and 0 souls still pay 1. The four team buffs map to hero indexes 0 to 3.
        return type switch
        {
            SlotType.Gem => new() { gemsQuantity = (long)amount },
            SlotType.Arcana => new() { soulQuantity = Math.Max(1, (long)(turn.Player.lastSouls * amount)) },
            SlotType.EventCurrency or SlotType.EventCurrencyMedium or SlotType.EventCurrencyBig => new() { eventCurrency = (int)amount },
            SlotType.Gold => new() { gold = amount },
            SlotType.GoldBuff => new() { goldBuff = amount },
            SlotType.AttackHpBuff => new() { attackHpBuff = amount },
            SlotType.AllBuff => new() { heroBuff = new() { heroIndex = -1, buffAmount = amount } },
            >= SlotType.Buff1 and <= SlotType.Buff4 => new() { heroBuff = new() { heroIndex = type - SlotType.Buff1, buffAmount = amount } },
            _ => new(),
        };
    }

    void AddPerks(ShopReturnData reward, int count) => Turn.AddPerks(reward, Chances.Distinct(turn.Random, turn.Content.Perks.Perks.Select(p => p.Index), count));
}
