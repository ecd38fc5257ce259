/*
 * Fires waves of arrows at the monsters' places. Activate starts the cast and, after a delay, a
 * routine on HeroesManager that ends the cast and starts one AoeAttack for each wave. Arrows
 * report back to Projectile_OnHit, which deals the damage, and the ultimate ends after the last
 * wave's interval.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The eagle lets it rain arrows.
public sealed partial class WaveAoeAttackSkill : HeroUltimateSkill
{
    static readonly Vector3 SHOOT_ORIGIN = new(0, 1500, 0);
    const float WAVE_INTERVAL = 1.4f, FirstWaveDelay = 1.5f, CastRest = 0.16f, LeastPause = 0.02f, MostPause = 0.1f;

    internal int baseWaves = 5;
    internal float damageMultiplier = 2.5f;
    ProjectileController projectileController = null!;

    double Waves => baseWaves + GetStat(Stat.ExtraSkillCount);

    protected override float PersonaEntranceFrame => 0;
    public override string[] GetValueString() => [SkillTexts.Number(Waves), SkillTexts.Number(damageMultiplier * 100), SkillTexts.Number(WAVE_INTERVAL)];

    protected override void Init()
    {
        base.Init();
        projectileController.Init();
    }

    public override void Activate()
    {
        base.Activate();
        // A routine of his own would end when a prestige hides him, and the prestige may be refused.
        Tweens.AfterReal(FirstWaveDelay, () => HeroesManager.Instance.StartRoutine(AttackInWaves())).Id(this);
        Cast();
    }

    /// The arrows are under way whatever becomes of him.
    public override void Abort() { }

    IEnumerator<Wait> AttackInWaves()
    {
        yield return Wait.Seconds(CastRest);
        EndCast();
        // Any fraction is cut off. A positive Modifier then doubles the count, so 5 waves become
        // 10.
        int waves = (int)Waves;
        if (Modifier > 0)
        {
            waves *= 2;
            ShowMask(Caster);
        }
        // A new run ends them.
        for (int i = 0; i < waves && Caster.IsUltiActive; i++)
        {
            // Runs beside this loop, so the pauses between arrows don't lengthen the interval
            // between waves.
            HeroesManager.Instance.StartRoutine(AoeAttack());
            yield return Wait.Until(static () => !GameManager.FightersWait);
            yield return Wait.Seconds(WAVE_INTERVAL);
        }
        // Asked again, because the loop also stops when the ultimate is no longer active, and then
        // there is nothing to end.
        if (Caster.IsUltiActive) End();
    }

    /// One shot for each place, whether somebody stands there or not.
    IEnumerator<Wait> AoeAttack()
    {
        foreach (var place in RandomEx.Shuffle(GameViewManager.Instance.GetAllMonstersPosition()))
        {
            // Looked up just before each shot, as a monster may die during the pauses. A place
            // without a living one gets an arrow with no hit callback.
            var monster = place.AssignedCharacter is { CurrentState: Character.State.Alive } alive ? alive : null;
            projectileController.ShootProjectile(place.ThisTransform.Position, monster, monster == null ? null : Projectile_OnHit, SkillParts.VolleyShot, otherHand: false, SHOOT_ORIGIN);
            yield return Wait.Seconds(GameRandom.Range(LeastPause, MostPause));
        }
    }

    void Projectile_OnHit(Character[]? targets)
    {
        // Without a positive Modifier the factor stays 2.5; a Modifier of 2 makes it 5.
        float multiplier = damageMultiplier * (Modifier > 0 ? Modifier : 1);
        foreach (var target in targets ?? []) if (target.Exists()) Caster.Attack(target, Character.AttackType.Ulti, multiplier, Element.Neutral);
        Caster.PlayLightHitSound();
    }
}
