/*
 * Drops coins when a hero's orb chain is long enough. The base registers the stat while the talent
 * is on, and the handler multiplies the wave's gold by its total.
 */
using static Trovanites.Game.CurrencyManager;

namespace Trovanites.Game;

/// Long chains rain a share of the wave's gold, also those of a fallen hero.
public sealed class GoldRainForOrbChain5OrMoreEvolutionSkill : StatEvolutionSkill
{
    const int LongChain = 5, MostCoins = 30;
    const float Width = 1000, Height = 600;

    static readonly Vector3 Ground = new(0, -142, 500);

    internal float amount;

    protected override StatModifier Stat => field ??= new(StatModifier.Type.GoldRainForOrbChain5OrMore, amount);

    protected override void Watch(Hero hero) => hero.OnOrbTriggeredOnAllState += Hero_OnOrbTriggeredOnAllState;
    protected override void Leave(Hero hero) => hero.OnOrbTriggeredOnAllState -= Hero_OnOrbTriggeredOnAllState;

    void Hero_OnOrbTriggeredOnAllState(Hero hero, OrbChain.Data chain)
    {
        // A chain of 5 counts, one of 4 does not. A hero who is neither alive nor dead brings
        // nothing.
        if (chain.Length < LongChain || hero.CurrentState is not (Character.State.Alive or Character.State.Dead)) return;
        // With 200 gold in the wave and a total of 0.1, the rain is worth 20.
        CurrencyManager.Instance.CreateRectangleCoinExplosion(MonstersManager.Instance.CurrentWaveTotalGold * Total, MostCoins, Vector3.Zero, new(Ground, Width, Height), ExplosionType.Rain);
    }
}
