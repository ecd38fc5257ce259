namespace Trovanites.Game;

/// The way of every orb skill: the hero casts, and at the hit of his animation the skill strikes.
public abstract partial class HeroOrbSkill<T> : HeroOrbSkill where T : HeroOrbSkill.Row, new()
{
    T[] skillData = [];
    protected ProjectileController projectileController = null!;
    /// What is seen, by chain length.
    protected VisualEffectSequence[] visualEffectSequence = [];

    internal override void SetRows(IEnumerable<SkillFields> rows) => skillData = [.. rows.Select(static fields =>
    {
        var row = new T();
        fields.Apply(row);
        return row;
    })];

    protected override void Init()
    {
        projectileController.Init();
        Caster.OnDeath += _ => Rest();
    }

    public override void Activate(OrbChain.Data orbChainData)
    {
        if (Caster.CurrentActionState == Hero.ActionState.UltimateAnimation)
        {
            Log.Warning("Triggered Orb on Ulti animating " + Caster.HeroSettings.Name);
            return;
        }
        base.Activate(orbChainData);
        var cast = new SkillActivation(this, orbChainData);
        Begin(cast);
        visualEffectSequence[cast.Length - 1].PlaySequence();
        Caster.UpdateActionState(Hero.ActionState.SkillAnimation);
        Caster.PlayAnimationAndIdle(GetAnimationReferenceAsset(cast.Length), false).action?.OnEvent += cast.AnimationState_Event;
    }

    /// At the tap, before the animation.
    protected virtual void Begin(SkillActivation cast) { }
    /// At the animation's hit, while the hero lives.
    protected abstract void Strike(SkillActivation cast);
    /// At its other moments.
    protected virtual void React(SkillActivation cast, RigEvent moment) { }
    /// After its hit, also that of a hero who fell.
    protected virtual void End(SkillActivation cast)
    {
        Rest();
        Caster.UpdateActionState(Hero.ActionState.Idle);
    }

    /// What a cast has changed about the hero goes back. Who falls in its midst never comes to the hit.
    protected virtual void Rest() { }

    protected virtual void Projectile_OnHit(SkillActivation cast, Character[]? targets)
    {
        foreach (var target in targets ?? []) if (target.Exists()) Attack(cast, target);
        PlayHitSound(cast);
    }

    protected void Attack(SkillActivation cast, Character target) => Caster.Strike(target, cast.Length, cast.damageMultiplier);

    protected void PlayHitSound(SkillActivation cast)
    {
        if (cast.Length > 2) Caster.PlayHeavyHitSound();
        else Caster.PlayLightHitSound();
    }

    protected Character? PickTarget(SkillActivation cast) => Caster.OrbSkillCurrentTarget(cast.damageMultiplier * cast.orbChainData.OrbAttackDamageMultiplier);

    /// At one target; past the enemies when there is none.
    protected void Shoot(SkillActivation cast, Character? target, bool otherHand)
    {
        if (target is { CurrentState: Character.State.Alive }) projectileController.ShootProjectile(target.BodyPoint, target, cast.Projectile_OnHit, cast.Length, otherHand);
        else Miss(cast, otherHand);
    }

    protected void Miss(SkillActivation cast, bool otherHand) => ShootAt(cast, Caster.EnemyTargetProvider.GetEmptyBodyPoint(), otherHand);

    /// A shot that is only seen.
    protected void ShootAt(SkillActivation cast, Vector3 place, bool otherHand, Vector3? origin = null) =>
        projectileController.ShootProjectile(place, (Character?)null, null, cast.Length, otherHand, origin);

    public override string[] GetOrbSkillValueString(int orbChainLength) =>
        orbChainLength >= 3 ? Texts(skillData[GetSkillDataIndex(orbChainLength)]) : Array.ConvertAll(Texts(skillData[0]), static _ => "");

    protected abstract string[] Texts(T row);
}
