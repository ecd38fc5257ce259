/*
 * Handles names, talent resets, daily quests, small gifts and rewards that are given once. Rewards
 * that may come again are limited by Turn.TryCount with a number per day, single ones by
 * Turn.ClaimOnce with a claim name. The preregistration rewards need UpdatePreregistration to have
 * set isPrereg before. Both name changes share CheckName, but only UpdatePlayerName can cost gems.
 */
namespace Trovanites.GameServer;

/// Names, talents, small rewards and things given once.
sealed class ProfileActions : PlayerActions
{
    /// <summary>
    /// ClaimFollowUs accepts only indexes below this, so the last link is 4.
    /// </summary>
    const int SocialLinks = 5;

    /// Small gifts end only where no fairy could have brought more. What the event has doubled stays so, however late the video ends.
    [Answers("player.claimFairyGems")]
    public ShopReturnData ClaimFairyGems(int amount, DateTime? caughtAt)
    {
        // For the game the event ends a little earlier.
        bool Is(int gems) => amount == gems || amount == gems * (int)Turn.Multiplier(EventCode.KoiBonus, caughtAt);
        // The amount decides which daily count is used, and a count is only touched when its
        // amount matches. With a small gift of 5 and a doubling event, both 5 and 10 pass as
        // small.
        Refusal.Unless(Is(Content.Fairy.SmallGemAmount) && Turn.TryCount("smallFairyGems", Settings.Limits.SmallFairyGemsPerDay)
            || Is(Content.Fairy.LargeGemAmount) && Turn.TryCount("fairyGems", Settings.Limits.FairyGemsPerDay));
        return Turn.Book(new ShopReturnData { gemsQuantity = amount }, vipPoints: 1);
    }

    [Answers("player.resetTalents")]
    public SpendGemReturnData ResetTalents(int spentPoints)
    {
        Refusal.Unless(spentPoints > 0);
        // The price follows from the number of points and the player's stats.
        return new() { gemCost = Turn.Sell(FormulaCalculations.CalculateTalentResetCost(spentPoints, Turn.Stats)) };
    }

    /// There is no such reward.
    [Answers("player.claimResetRewards")]
    public void ClaimResetRewards() => throw Refusal.Invalid;

    [Answers("player.claimDailyQuest")]
    public ShopReturnData ClaimDailyQuest(int gemsQuantity, bool hasChestReward)
    {
        // The amount must be one that some quest pays. It is checked first, so a wrong one doesn't
        // use up a quest of the day.
        Refusal.Unless(Content.Quests.Datas.Any(q => q.Gem == gemsQuantity) && Turn.TryCount("dailyQuests", Settings.Limits.QuestsPerDay));
        // A chest asked for too early is left out, while the gems are still paid. With
        // QuestsPerChest at 3, the counter goes 0, 1, 2, 3, and the fourth quest can bring the
        // chest and set it back to 0.
        bool hasChest = hasChestReward && Player.questsSinceChest >= Settings.Limits.QuestsPerChest;
        Player.questsSinceChest = hasChest ? 0 : Player.questsSinceChest + 1;
        return Turn.PayQuest(gemsQuantity, hasChest ? Settings.Chests[ChestsSettings.Imperial] : null);
    }

    [Answers("player.spendGemsClient")]
    public SpendGemReturnData SpendGemsClient(string type, int amount)
    {
        int cost = Content.Events.Of(EventCode.OrbTournament).Tournament!.OrbFever.ActivateCost;
        // OrbFever is the one thing sold here, only while the tournament runs and for no more than
        // its activation cost.
        Refusal.Unless(type == "OrbFever" && amount <= cost && Turn.IsRunning(EventCode.OrbTournament));
        return new() { gemCost = Turn.Sell(amount) };
    }

    /// The first name is free, then comes the free change, then gems.
    [Answers("player.updatePlayerName")]
    public object UpdatePlayerName(string name)
    {
        // Checked before any gems are taken, so a refused name costs nothing.
        string wanted = CheckName(name);
        long gemCost = 0;
        if (Player.playerName != "")
        {
            // The flag is only used up when a name is replaced, so choosing the first name leaves
            // the free change in place.
            if (!Player.freeNameChange) gemCost = Turn.TakeGems(CHANGE_NAME_COST);
            Player.freeNameChange = false;
        }
        Player.playerName = wanted;
        return new { gemCost, hasFreeNameChange = Player.freeNameChange };
    }

    [Answers("player.updatePlayerOffensiveName")]
    public void UpdatePlayerOffensiveName(string name)
    {
        // Works only while a new name is demanded. The change to PendingReview closes it again,
        // and neither gems nor the free change are spent.
        Refusal.Unless(Player.offensiveNameState == OffensiveNameState.PendingName);
        Player.playerName = CheckName(name);
        Player.offensiveNameState = OffensiveNameState.PendingReview;
    }

    string CheckName(string name)
    {
        name = name.Trim();
        // Every character of the name that isn't a letter serves as a separator, so blocked words
        // are compared with whole words in lower case: "Red-Fox7" is checked as "red" and "fox".
        string[] words = name.ToLowerInvariant().Split([.. name.ToLowerInvariant().Where(c => !char.IsLetter(c)), ' '], StringSplitOptions.RemoveEmptyEntries);
        // Length and equality are judged after trimming, so adding spaces around the present name
        // doesn't make a new one.
        Refusal.Unless(name.Length > 0 && name.Length <= Content.Game.MaxNameLength && name != Player.playerName
            && PlayerNames.Letters().IsMatch(name) && !name.Any(c => c is '<' or '>') && !words.Any(Settings.Names.BlockedWords.Contains));
        return name;
    }

    /// <summary>
    /// Beyond the daily limit the claim is still answered, but without the VIP point.
    /// </summary>
    [Answers("player.claimAdReward")]
    public ShopReturnData ClaimAdReward() => Turn.Book(new ShopReturnData(), Turn.TryCount("adRewards", Settings.Limits.AdRewardsPerDay) ? 1 : 0);

    [Answers("player.updatePreregistration")]
    public object UpdatePreregistration(string transactionId, string productId, string service)
    {
        // Once set, the flag stays, whatever a later call finds. The store is only asked when the
        // product is the preregistration.
        Player.isPrereg |= productId == ProductSettings.Preregistration && Turn.Store.Find(transactionId, productId) != null;
        return new { Player.isPrereg };
    }

    [Answers("player.claimPreregistrationReward")]
    public ShopReturnData ClaimPreregistrationReward()
    {
        CheckPreregistration(UNLOCK_PRE_REG_REWARDS_CLAIM_STAGE, Turn.PreregistrationClaim);
        return Turn.Book(Turn.Reward(Settings.Grants.Preregistration));
    }

    [Answers("player.claimPreregistrationReward2")]
    public ShopReturnData ClaimPreregistrationReward2()
    {
        // This reward has its own stage and claim name, so taking the first one doesn't use it up.
        CheckPreregistration(UNLOCK_PRE_REG_REWARDS_2_CLAIM_STAGE, Turn.PreregistrationClaim2);
        var reward = new ShopReturnData();
        Turn.Fill(reward, Settings.Chests[ChestsSettings.Sacred]);
        return Turn.Book(reward);
    }

    void CheckPreregistration(int stage, string claim)
    {
        // The conditions come before the claim, so a player who asks too early can still claim
        // later.
        Refusal.Unless(Player.isPrereg && Player.maxStage >= stage);
        Turn.ClaimOnce(claim);
    }

    [Answers("player.claimFollowUs")]
    public void ClaimFollowUs(int amount, int followIndex)
    {
        Refusal.Unless(followIndex < SocialLinks);
        // The index is part of the claim, so each link pays once. The gems are a constant and
        // don't depend on the amount sent.
        Turn.ClaimOnce(Turn.FollowClaim, Turn.Key(followIndex));
        Player.gems += FOLLOW_US_GEM_REWARD;
    }

    [Answers("player.claimRateUs")]
    public void ClaimRateUs(int amount)
    {
        Turn.ClaimOnce("rateUs");
        Player.gems += RATE_US_GEM_REWARD;
    }
}
