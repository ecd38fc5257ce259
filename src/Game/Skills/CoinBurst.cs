namespace Trovanites.Game;

/// Gold that a skill strikes out of the battle.
static class CoinBurst
{
    const int MostCoins = 8;
    const float Width = 400, Height = 100;

    /// `share` of what a monster of this stage is worth, scattered a little above `from`.
    public static void Drop(BigFloat share, Vector3 from, float above = 100)
    {
        if (!CurrencyManager.isInstanceReady) return;
        CurrencyManager.Instance.CreateRectangleCoinExplosion(PlayerManager.Instance.GetCurrentStageMonsterGold() * share, MostCoins,
            from, new(from + new Vector3(0, above, 0), Width, Height), CurrencyManager.ExplosionType.Burst);
    }
}
