/*
 * Begins a new run, pays the souls for the last one and gives one ad slot result per run. Prestige
 * checks the request, charges for the super variant, works out souls, spins and mask stages, then
 * raises the counter and keeps a record with the former values. ClaimAdSlotResult fills
 * adsSlotData, and the next Prestige empties it, which allows the next claim.
 */
namespace Trovanites.GameServer;

sealed class PrestigeActions : PlayerActions
{
    const int DropEvery = 20, DropSpread = 5;

    [Answers("player.prestige")]
    public PrestigeReturnData Prestige(
        int stages, double multiplier, int prestigeMasks, int fateTokens, long prestige, bool isSuperPrestige, int soulEventMultiplier, bool isSubscriber, bool hasEventCurrency)
    {
        var limits = Settings.Limits;
        // The counter goes up with each prestige, so a request that is sent again no longer
        // matches and can't pay twice.
        if (prestige != Player.prestige) throw new Refusal(PlayerActionStatus.SERVER_DATA_NEWER);
        // The first prestige needs no stage but can't be super; later ones need PrestigeStage.
        // TryCount stands last, so a request refused for these reasons doesn't use up the day's
        // count.
        Refusal.Unless((prestige == 0 ? !isSuperPrestige : stages >= limits.PrestigeStage) && Turn.TryCount("prestiges", limits.PrestigesPerDay));
        // Has to be taken before the lines below overwrite these fields.
        var former = new PrestigeFormer
        {
            lastSouls = Player.lastSouls, maskDropStages = Player.maskDropStages, superTranscendTime = Player.superTranscendTime,
            slotDatas = Player.slotDatas, iapSlotDatas = Player.iapSlotDatas, adsSlotData = Player.adsSlotData,
        };

        var result = new PrestigeReturnData();
        if (isSuperPrestige)
        {
            // A subscriber's super prestige is free once a full day has passed since the last free
            // one. Only the free path moves the time; otherwise gems are charged.
            if (Turn.IsSubscriber && Now >= Player.superTranscendTime.AddDays(1)) result.superTranscendTime = Player.superTranscendTime = Now;
            else result.gemCost = Turn.TakeGems(SUPER_PRESTIGE_COST);
        }

        stages = ServerLimits.Cut(stages, Player.maxStage + limits.StagesAhead, "a prestige's stages");
        double vip = Turn.Stats.GetStatAmount(StatModifier.Type.VipPrestigeArcanaIncrease);
        multiplier = ServerLimits.PrestigeMultiplier(multiplier, Turn.Stats.GetStatAmount(StatModifier.Type.PrestigeArcanaIncrease));
        long souls = FormulaCalculations.CalculateSoulsAmount(stages, multiplier, vip);
        souls *= (long)Turn.Multiplier(EventCode.TranscendBonus) * (isSuperPrestige ? (long)SUPER_PRESTIGE_MULTIPLIER : 1);
        Player.souls += result.souls = Player.lastSouls = souls;

        // Tokens are limited twice, for one prestige and then for the day.
        int spins = Turn.Count("fateTokens", ServerLimits.Cut(fateTokens, limits.MaxFateTokens, "a number of fate tokens"), limits.FateTokensPerDay);
        result.slotResults = [.. Enumerable.Range(0, spins).Select(_ => new SlotDraw(Turn).Token())];
        (Player.slotDatas, Player.iapSlotDatas, Player.adsSlotData) = ([.. result.slotResults], [], null);
        // One drop for every full 20 stages of maxStage, each moved by up to 5 either way. A
        // maxStage of 65 gives three, around 20, 40 and 60; below 20 there are none.
        result.maskDropStages = Player.maskDropStages = MaskDropStages();

        Player.prestige++;
        Turn.Keep(Turn.Prestige, new() { soulQuantity = souls, gemCost = result.gemCost, extraReturnData = new() { slotResults = result.slotResults } }, "", former);
        return result;
    }

    /// Where mask monsters wait in the new run.
    int[] MaskDropStages() =>
        [.. Enumerable.Range(1, Player.maxStage / DropEvery).Select(i => i * DropEvery + Random.Next(-DropSpread, DropSpread + 1))];

    [Answers("player.claimAdSlotResult")]
    public AdSlotReturnData ClaimAdSlotResult(double soulMultiplier, bool hasEventCurrency)
    {
        Refusal.Unless(Player.prestige > 0);
        Refusal.IfOwned(Player.adsSlotData != null);
        Player.adsSlotData = new SlotDraw(Turn).Token();
        var (points, levels) = Turn.BookVip(1);
        return new() { slotResult = Player.adsSlotData, vipPointsReward = points, vipLevelIncrease = levels };
    }
}
