/*
 * Rolls once for each monster death while the hero lives, and adds 3 to his ultimate charge on
 * success.
 */
namespace Trovanites.Game;

/// Fallen monsters may charge the hero's ultimate.
public sealed class FillUltiOnEnemyDefeatPassiveSkill : HeroPassiveSkill
{
    const int ULTIMATE_CHARGE = 3;
    internal float baseChance, chancePerLevel = 0.05f;

    /// <summary>
    /// Level n gives the base plus n steps: 0.05 at level 1, 0.15 at level 3.
    /// </summary>
    TalentValue Chance => TalentValue.Percent(baseChance + chancePerLevel, chancePerLevel);
    protected override TalentValue[] Values => [Chance];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        MonstersManager.Instance.OnMonsterDeath += MonstersManager_OnMonsterDeath;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Living may be null when the scene is torn down, and then there is nothing to unsubscribe
        // from.
        MonstersManager.Living?.OnMonsterDeath -= MonstersManager_OnMonsterDeath;
    }

    void MonstersManager_OnMonsterDeath(Monster monster)
    {
        if (IsReady && RandomEx.Chance01(Chance.At(Level))) Caster.IncreaseUltimateCharge(ULTIMATE_CHARGE);
    }
}
