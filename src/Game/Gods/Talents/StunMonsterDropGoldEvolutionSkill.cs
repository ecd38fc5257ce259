/*
 * Makes a monster drop coins when it is stunned. It needs both the team stat and the stun event,
 * so `TurnOn` and `TurnOff` extend those of the base.
 */
using static Trovanites.Game.CurrencyManager;

namespace Trovanites.Game;

/// Stunned enemies lose a share of the wave's gold.
public sealed class StunMonsterDropGoldEvolutionSkill : StatEvolutionSkill
{
    const int MostCoins = 4;
    const float Width = 300, Height = 50;

    static readonly Vector3 BesideMonster = new(20, -60, 0);

    internal float amount;

    protected override StatModifier Stat => field ??= new(StatModifier.Type.StunMonsterDropGold, amount);

    protected override void TurnOn()
    {
        // Registers the stat; without it `Total` would lack this talent's own amount.
        base.TurnOn();
        MonstersManager.Instance.OnMonsterStunned += MonstersManager_OnMonsterStunned;
    }

    protected override void TurnOff()
    {
        base.TurnOff();
        MonstersManager.Instance.OnMonsterStunned -= MonstersManager_OnMonsterStunned;
    }

    /// <summary>
    /// With 200 gold in the wave and a total of 0.05, each stun is worth 10. The coins jump from
    /// the body to a strip beside the monster.
    /// </summary>
    void MonstersManager_OnMonsterStunned(Character monster) => CurrencyManager.Instance.CreateRectangleCoinExplosion(
        MonstersManager.Instance.CurrentWaveTotalGold * Total, MostCoins, monster.BodyPoint, new(monster.Transform.Position + BesideMonster, Width, Height), ExplosionType.Jump);
}
