namespace Trovanites.GameServer;

sealed class PetAndPerkActions : PlayerActions
{
    /// One pet for every core that has filled since the last hatch.
    [Answers("pets.hatchFree")]
    public HatchPetReturnData HatchFree(double freeCoreCooldownReductionInMinutes)
    {
        var cooldown = Settings.Limits.FreeCoreCooldown(freeCoreCooldownReductionInMinutes);
        int cores = (int)Math.Min(ServerLimits.MaxCores, (Now - Player.lastFreeCore) / cooldown);
        Refusal.Unless(cores > 0);
        var reward = Turn.Reward([new(ItemType.Pets, cores)]);
        Turn.Book(reward);
        Player.lastFreeCore = cores == ServerLimits.MaxCores ? Now : Player.lastFreeCore + cooldown;
        PetReturnData[] eggs = [.. reward.newPetsWithId.SelectMany(static p => Enumerable.Range(0, p.level).Select(_ => new PetReturnData { id = p.id, level = 1 }))];
        return new() { newPets = eggs, newLastFreeCoreDate = Player.lastFreeCore };
    }

    /// The stock and the running time are the game's. Answers with the gems charged.
    [Answers("perks.purchase")]
    public long PurchasePerk(int perkIndex)
    {
        Refusal.Unless(Content.Perks.Perks.Any(p => p.Index == perkIndex));
        return Turn.Sell(Content.Perks.CostOf(perkIndex, Player.empress));
    }
}
