/*
 * When the hero taunts, shows the sign at once and drops coins half a second later, by default
 * worth 0.2 of a current stage monster's gold.
 */
namespace Trovanites.Game;

/// Monsters that the hero draws on himself drop gold.
public sealed class TauntDropGoldMaskSkill : LegendaryMaskHeroSkill
{
    internal float goldPercent = 0.2f;
    const float CoinDelay = 0.5f;

    protected override string Picture => "icons/gold";
    protected override void Listen() => Caster.OnTaunted += Caster_OnTaunted;
    protected override void StopListening() => Caster.OnTaunted -= Caster_OnTaunted;

    void Caster_OnTaunted()
    {
        ShowOn(Caster);
        // The position is read when the delay ends, not when he taunts.
        Tweens.AfterReal(CoinDelay, () => CoinBurst.Drop(goldPercent, Caster.Transform.Position)).Id(this);
    }
}
