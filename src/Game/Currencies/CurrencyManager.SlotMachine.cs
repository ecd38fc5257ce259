/*
 * Bursts the prizes of a slot machine out of one point, then flies masks, runes and perks to their
 * menu tabs and buffs to the heroes who got them. Burst handles the kinds that are counted, and
 * both they and the buffs end in SendPrize, which fills a Way for Send.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

partial class CurrencyManager
{
    /// The menu still hides below the screen when these fly.
    const float MenuBelow = 950;

    /// What a run's slot machine has brought. It only shows: the player has it already.
    public void CreateSlotMachineExplosion(int totalMaskAmount, int totalRuneAmount, int totalPerkAmount, IEnumerable<int> buffHeroPos, int maxNumberToDrop, Vector3 spawnPosition, Area to)
    {
        void Burst(int total, GameObjectPool<ItemDropInGame> pool, MenuType tab)
        {
            var button = UIManager.Instance.MenuButtons[(int)tab];
            // The limit holds for each kind by itself. The target is read when the piece leaves,
            // so it follows the button.
            for (int i = Math.Min(total, maxNumberToDrop); i > 0; i--) SendPrize(pool, 60, () => button.Transform.Position + new Vector3(0, MenuBelow, 0), button.BounceIcon);
        }

        void SendPrize(GameObjectPool<ItemDropInGame> pool, float turn, Func<Vector3> target, Action landed, Sprite? picture = null) =>
            Send(new(pool, target, false, landed) { Picture = picture, Turn = turn, DropTime = 0.5f, Stay = 0.5f, Speed = SoulSpeed }, spawnPosition, to.Random);

        Burst(totalMaskAmount, maskPool, MenuType.Hero);
        Burst(totalRuneAmount, runePool, MenuType.Hero);
        Burst(totalPerkAmount, perkPool, MenuType.Perk);
        // Buffs are not limited by `maxNumberToDrop`. A place without a hero is skipped.
        foreach (int place in buffHeroPos)
            if (HeroesManager.Instance.Heroes.ElementAtOrDefault(place) is { } hero)
                SendPrize(buffPool, 0, () => hero.BodyPoint, () => hero.SetOrbSkillActivatedEffect(true), Art.Sprite("portraits/" + hero.HeroSettings.Key));
    }
}
