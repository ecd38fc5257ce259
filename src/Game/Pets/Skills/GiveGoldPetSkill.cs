/*
 * Coins burst from the pet, worth a share of what a normal monster of the current stage pays.
 */
namespace Trovanites.Game;

public sealed class GiveGoldPetSkill : PetSkill
{
    const int MostCoins = 35;
    const float Radius = 400;

    float goldPercent => Amount;

    public override void Activate()
    {
        // Without a figure there's no place for the burst, and no gold either.
        if (petInGame == null) return;
        var place = petInGame.PositionOnCanvas;
        CurrencyManager.Instance.CreateCircleCoinExplosion(PlayerManager.Instance.GetCurrentStageMonsterGold() * goldPercent, MostCoins, place, place, Radius,
            CurrencyManager.ExplosionType.Burst, isUI: true, unscaledTime: true, coinFlyDelay: 0, considerX10: true);
    }
}
