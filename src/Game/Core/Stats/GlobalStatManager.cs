/*
 * Keeps two modifier containers, one for the player's side and one for the enemies', and presents
 * them as one set of totals. The type of a permanent modifier decides which container takes it,
 * and GetStatAmount looks in the same one. Changes in either container reach listeners through the
 * single OnStatsUpdated event.
 */
namespace Trovanites.Game;

/// Bonuses that hold for the whole game, and those that act through the enemies.
public class GlobalStatManager : MonoSingleton<GlobalStatManager>, IStatTotals
{
    /// <summary>
    /// Null until init has run, so an override of init must call the base before it uses them.
    /// </summary>
    protected StatModifierContainer statContainer = null!, enemyStatContainer = null!;

    public event Action<StatModifier.Type>? OnStatsUpdated;

    public StatModifierContainer StatContainer => statContainer;
    public StatModifierContainer EnemyStatContainer => enemyStatContainer;

    protected override void init()
    {
        base.init();
        statContainer = GameObject.Add<StatModifierContainer>();
        enemyStatContainer = GameObject.Add<StatModifierContainer>();
        statContainer.OnStatsUpdated += StatContainer_OnStatsUpdated;
        enemyStatContainer.OnStatsUpdated += StatContainer_OnStatsUpdated;
    }

    public double GetStatAmount(StatModifier.Type type) => ContainerOf(type).GetStatAmount(type);

    /// <summary>
    /// False when the container already holds this modifier, which then isn't counted twice.
    /// </summary>
    public virtual bool ApplyStat(StatModifier modifier) => ContainerOf(modifier.ModifierType).AddPermanentStat(modifier);
    public virtual bool RemoveStat(StatModifier modifier) => ContainerOf(modifier.ModifierType).RemovePermanentStat(modifier);

    public virtual bool ApplyBuff(BuffType type, StatModifier modifier, float duration) => ApplyBuff(type, [modifier], duration);
    /// Always on the player's side.
    public virtual bool ApplyBuff(BuffType type, StatModifier[] modifiers, float duration) => statContainer.AddBuff(type, modifiers, duration, false);

    protected virtual void StatContainer_OnStatsUpdated(StatModifier.Type type, StatModifier modifier) => OnStatsUpdated.Raise(type);

    /// <summary>
    /// Adding, removing and reading all choose here, so a modifier is found again where it was put.
    /// </summary>
    StatModifierContainer ContainerOf(StatModifier.Type type) => StatModifier.IsEnemySide(type) ? enemyStatContainer : statContainer;
}
