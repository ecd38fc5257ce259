/*
 * Holds a monster's numbers and its life from wave to wave. InitMonster sets type, level, strength
 * and place, and Activate clears what the last use left and starts an entrance. Receive scales
 * each blow by the attacker's bonuses, and ShareTaken limits what a jester loses early on. Die
 * adds gold bonuses and gives up the place before the base class goes on, while Deactivate cleans
 * up and hands over to Leave. DisableMonster makes the object ready for the next InitMonster.
 */
namespace Trovanites.Game;

/// An enemy. Monsters are made once and used again wave after wave.
public sealed partial class Monster : Character
{
    MonsterType type;
    BigFloat baseHealth = 1, baseDamage = 1;
    /// What a jester has lost, but for team bursts.
    BigFloat taken;
    float baseGoldMultiplier = 1;
    PositionCharacter? place;

    public MonsterType Type => type;
    /// The number of the stage that the formulas take.
    public int Level { get; private set; }
    public BigFloat Gold => FormulaCalculations.CalculateMonsterGold(Level, type, baseGoldMultiplier, GlobalStatManager.Instance);
    public bool IsBossLevel => FormulaCalculations.IsBossLike(type);

    /// At the end of every `Activate`.
    public event Action? OnActivated;

    public override bool Init(ITargetProvider enemyTargetProvider, ITargetProvider allyTargetProvider)
    {
        // The event handler is added only when the base class accepts the call, so a refused Init
        // does not subscribe again.
        if (!base.Init(enemyTargetProvider, allyTargetProvider)) return false;
        projectileController.Init();
        ultimateProjectileController?.Init();
        skeleton.OnEvent += AnimationState_Event;
        return true;
    }

    /// <summary>
    /// Overwrites what the last use left, including the gold bonuses added in Die. With a null
    /// position the monster keeps its former place and stays where it stands.
    /// </summary>
    public void InitMonster(MonsterType type, int level, float healthMultiplier, float damageMultiplier, float goldMultiplier, PositionCharacter? position)
    {
        (this.type, Level, baseGoldMultiplier) = (type, level, goldMultiplier);
        baseHealth = FormulaCalculations.CalculateMonsterHealth(level, type) * healthMultiplier;
        baseDamage = FormulaCalculations.CalculateMonsterDamage(level, type) * damageMultiplier;
        // Level 0 drops the formulas and both multipliers for fixed values, 400 health and 15
        // damage.
        if (level == 0) (baseHealth, baseDamage) = (Opening.Health, Opening.Damage);
        else if (PlayerManager.Instance.IsMaskMonsterWave && !TutorialManager.Instance.HasFirstMaskMonster) baseHealth *= 3;
        if (position != null)
        {
            position.AssignedCharacter = this;
            assignedPosition = place = position;
            Transform.Position = position.ThisTransform.Position;
        }
        taken = 0;
        // The jester begins with his great attack: slowed and stunned, he might fall before a later one.
        ultimateAttackCount = type == MonsterType.Jester ? ultimateAttackBaseCooldown : 0;
    }

    /// The fight before the first stage.
    static class Opening
    {
        public const float Health = 400, Damage = 15;
    }

    protected override BigFloat CalculateBaseHealth() => baseHealth;
    /// <summary>
    /// However small the multiplier, the base damage is at least 1.
    /// </summary>
    protected override BigFloat CalculateBaseDamage() => BigFloat.Max(baseDamage, 1);
    protected override double CalculateArmorDamageReduction() => 1;

    /// <summary>
    /// Stats of the enemy side go through the base lookup. For the others only the monster's own
    /// container counts, so the global lookup is passed over.
    /// </summary>
    public override double GetLocalAndGlobalStatAmount(StatModifier.Type type) =>
        StatModifier.IsEnemySide(type) ? base.GetLocalAndGlobalStatAmount(type) : statContainer.GetStatAmount(type);

    public override void Activate()
    {
        // What is left of its last death would switch it off again. The blow that felled it may have stunned it, too.
        Tweens.Complete(this);
        statContainer.ClearBuffs(false);
        base.Activate();
        skeleton.Layer = SortingLayer.Characters;
        GameObject.SetActive(true);
        // Only a boss-like monster after a limbo wave flies back in. The others just appear.
        if (GameManager.Instance.PreviousWaveType == GameManager.WaveType.Limbo && IsBossLevel) ReturnFromLimbo();
        else Appear();
        // Raised last, when the entrance has begun. MonsterTimer starts its clock from here.
        OnActivated.Raise();
    }

    public override bool Die()
    {
        // A second call while it is dying changes nothing, so the bonuses below are added once for
        // each death.
        if (CurrentState != State.Alive) return false;
        // The bonuses add up: a multiplier of 1 with 0.5 for stun and 0.25 for burn becomes 1.75.
        // They must be in before base.Die, so that gold worked out from then on includes them.
        foreach (var (has, stat) in (ReadOnlySpan<(bool, StatModifier.Type)>)
        [
            (IsStunned, StatModifier.Type.StunGoldIncrease), (IsBurnActive, StatModifier.Type.BurnGoldIncrease), (IsFrostActive, StatModifier.Type.FrostGoldIncrease),
            (IsStaticActive, StatModifier.Type.StaticGoldIncrease), (IsMarkedActive, StatModifier.Type.MarkedGoldIncrease),
        ])
            if (has && GlobalStatManager.Instance.GetStatAmount(stat) is > 0 and var extra) baseGoldMultiplier += (float)extra;
        LeavePosition();
        return base.Die();
    }

    public override void Deactivate()
    {
        base.Deactivate();
        Tweens.Complete(this);
        statContainer.ClearBuffs(false);
        IsTauntActive = false;
        foreach (var visual in debuffEffects) visual.debuffEffect?.Stop();
        ToggleStaticChainHitEffect(false);
        Leave();
    }

    /// Free to be used again.
    void DisableMonster()
    {
        UpdateState(State.Inactive);
        GameObject.SetActive(false);
        // Track and pose are cleared, so the next entrance does not start from the last frame of a
        // death.
        skeleton.Clear(0);
        skeleton.ResetPose();
    }

    /// Time for a leaving animation.
    public void DelayDestroy() => Tweens.AfterReal(5, () => GameObject.Destroy()).Id(GameObject);

    protected override (bool landed, bool redirected) Receive(Blow blow)
    {
        // Damage without an attacker goes through unscaled and cannot kill at once.
        if (blow.Attacker is not { } attacker) return base.Receive(blow);
        // Both factors multiply: 100 damage with 1.2 against the type and 1.5 for the state
        // arrives as 180.
        var hit = base.Receive(blow with { Damage = blow.Damage * (GetDamageMultiplierByMonsterType(type, attacker) * GetDamageMultiplierByCharacterState(attacker)) });
        if (hit.landed && type == MonsterType.Normal) TryInstantKill(attacker);
        return hit;
    }

    /// However strong a team has become, the jester stays long enough to show what he can do. Only a team burst sweeps him away.
    protected override double ShareTaken(BigFloat total)
    {
        if (type != MonsterType.Jester || total <= 0 || GameManager.Instance.CurrentGameScene == GameManager.GameScene.TeamBurst) return 1;
        // The share of the least time that has passed, also the share of health he may have lost
        // by now. A jester needs a timer here, which Build gives to the "jester" rank.
        float over = monsterTimer!.Seconds / Content.Jester.LeastSeconds;
        if (over >= 1) return 1;
        // The next hit of the same moment takes something, too.
        var loss = BigFloat.Min(total, (MaxHealth * over - taken) * 0.5f);
        taken += loss;
        return (loss / total).ToDouble();
    }

    void TryInstantKill(Character attacker)
    {
        double chance = GetLocalAndGlobalStatAmount(StatModifier.Type.InstantKillNormalEnemiesChance);
        if (CurrentState != State.Alive || IsInvulnerable || chance <= 0 || !RandomEx.Chance01(chance)) return;
        ShowWord(FloatingTextManager.FloatingTextType.InstantKill);
        // Deals exactly the health and shield left, so the kill goes through Take like other
        // damage, with the attacker's name on it.
        Take(CurrentHealth + CurrentShield, attacker);
    }

    /// <summary>
    /// Mini bosses, masks, void monsters and jesters take the last arm: neither bonus applies to
    /// them.
    /// </summary>
    static double GetDamageMultiplierByMonsterType(MonsterType type, Character attacker) => type switch
    {
        MonsterType.Normal or MonsterType.Golden => attacker.GetLocalAndGlobalStatAmount(StatModifier.Type.AttackDamageVsNormalIncrease),
        MonsterType.Boss => attacker.GetLocalAndGlobalStatAmount(StatModifier.Type.AttackDamageVsBossIncrease),
        _ => 1,
    };

    protected override double GetDamageMultiplierByCharacterState(Character? attacker)
    {
        if (attacker == null) return 1;
        double Of(StatModifier.Type stat) => attacker.GetLocalAndGlobalStatAmount(stat);
        double factor = 1;
        // Stun is asked outside the debuff block, so it counts even when the container holds no
        // debuffs.
        if (IsStunned) factor *= Of(StatModifier.Type.AttackDamageVsStunnedEnemyIncrease);
        if (statContainer.HasDebuffs)
        {
            factor *= Of(StatModifier.Type.AttackDamageVsDebuffEnemyIncrease);
            if (IsBurnActive) factor *= Of(StatModifier.Type.AttackDamageVsBurnEnemyIncrease);
            if (IsFrostActive) factor *= Of(StatModifier.Type.AttackDamageVsFrostEnemyIncrease);
            if (IsStaticActive) factor *= Of(StatModifier.Type.AttackDamageVsStaticEnemyIncrease);
        }
        int count = MonstersManager.Instance.MonsterCount;
        if (count == 1) factor *= Of(StatModifier.Type.AttackDamageVsSoloEnemyIncrease);
        double perEnemy = Of(StatModifier.Type.AttackDamageIncreaseVsEnemyCount);
        // This stat is an addition for each enemy, not a factor: 0.1 with three enemies gives 1.3.
        // A lone enemy gets 1.1 on top of the solo factor.
        return perEnemy > double.Epsilon ? factor * (perEnemy * count + 1) : factor;
    }
}
