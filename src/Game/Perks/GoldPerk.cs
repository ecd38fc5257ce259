/*
 * Pays at once the gold of many monsters of the current stage. Recalculate works out the sum and
 * keeps it in finalGold, and Activate pays what is kept without working it out again. The player
 * thus gets the sum last shown, even if the stage has changed since.
 */
namespace Trovanites.Game;

/// Pays as much as many monsters at once.
public sealed class GoldPerk : Perk
{
    const int MostCoins = 35;
    const float Radius = 550;
    static readonly Vector3 Place = new(0, 153, 0);

    internal float goldMultiplier = 100;

    /// <summary>
    /// Set only by Recalculate, so that or Description must have run before Activate.
    /// </summary>
    BigFloat finalGold;

    /// <summary>
    /// The stat is a factor, not an addition: 100 at a stat of 1.5 makes 150 monsters, and a stat
    /// of 0 would pay nothing.
    /// </summary>
    double Monsters => goldMultiplier * GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.GoldPerkAmountIncrease);

    public override string Description
    {
        get
        {
            // Reading the text also changes what Activate will pay.
            Recalculate();
            return string.Format(base.Description, CurrencyManager.TellWithBonus(finalGold));
        }
    }

    /// <summary>
    /// Tells the number of monsters instead of the gold, so it leaves finalGold alone.
    /// </summary>
    public override string SpecialDescription => string.Format(TextOf("SPECIAL"), Math.Round(Monsters));
    public override AudioItem ActivateAudio => AudioItem.SFX_CHARM_PROSPERUMA;

    public override void Recalculate() => finalGold = PlayerManager.Instance.GetCurrentStageMonsterGold() * new BigFloat(Monsters);

    /// What was told last.
    public override bool Activate()
    {
        if (!base.Activate()) return false;
        CurrencyManager.Instance.CreateCircleCoinExplosion(finalGold, MostCoins, Place, Place, Radius, CurrencyManager.ExplosionType.Burst, isUI: true, unscaledTime: true, coinFlyDelay: 0);
        return true;
    }
}
