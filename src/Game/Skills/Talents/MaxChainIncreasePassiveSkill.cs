/*
 * Lengthens the hero's chains by one orb per level, through a single modifier that is applied once
 * at the start and only has its amount changed after that.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The length of the hero's orb chains.
public sealed class MaxChainIncreasePassiveSkill : HeroSkill
{
    readonly StatModifier statModifier = new(Stat.MaxChainLengthIncrease, 0);

    public HeroData.MaxChainPassiveSkill? Data { get; private set; }
    public int Level => Data?.Level ?? 0;

    public void InitPassiveSkill(HeroData.MaxChainPassiveSkill? data)
    {
        if (data == null) Log.Error("InitPassiveSkill passiveSkillData should not be null! " + GameObject.Name);
        Data = data;
        data?.OnLevelUpdated += Upgrade;
        UpdateEffect();
        Caster.ApplyStat(statModifier);
    }

    protected override void OnDestroyed() => Data?.OnLevelUpdated -= Upgrade;

    void UpdateEffect() => statModifier.UpdateAmount(Level);

    /// Orbs that rest side by side join at once.
    void Upgrade()
    {
        // The new amount must be in place before the rail looks at its resting orbs again.
        UpdateEffect();
        OrbsRailUIView.Living?.UpdateNonMovingExistingOrbs();
    }

    /// <summary>
    /// The amount equals the level, so a level is worth one orb whatever the level.
    /// </summary>
    public override string[] GetValueString() => ["1"];
}
