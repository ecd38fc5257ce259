/*
 * Before the hero takes damage, a roll decides whether a shadow steps in. If so, the handler shows
 * one, shoots from it at the attacker and returns true. The damage comes later, in
 * `Projectile_OnHit`, which also adds what a registered modifier gives and raises `OnDeflect`.
 * Shadows and hit effects are reused, and tweens put them away.
 */
namespace Trovanites.Game;

/// A shadow may take a hit in the hero's place, and strikes back.
public sealed partial class DeflectDamagePassiveSkill : HeroPassiveSkill
{
    const float ShadowSeconds = 0.5f, HitSeconds = 1;
    static readonly Vector3 ShotPlace = new(20, 25, 0);

    internal float baseChance = 0.11f, chancePerLevel = 0.01f, baseDmg = 0.5f, dmgPerLevel = 0.1f;
    ProjectileController projectileController = null!;
    SpriteAlphaSubEffect[] shadowEffects = [];
    ParticleSystemEffect[] hitEffects = [];
    IPassiveSkillEffectModifier? skillModifier;
    float extraChance;

    /// A counter-strike has hit this one.
    public event Action<Character>? OnDeflect;

    TalentValue Chance => TalentValue.Percent(baseChance, chancePerLevel);
    TalentValue Damage => TalentValue.Percent(baseDmg, dmgPerLevel);
    protected override TalentValue[] Values => [Chance, Damage];

    /// <summary>
    /// Replaces the earlier extra chance and doesn't add to it.
    /// </summary>
    public void SetDeflectExtraChance(float num) => extraChance = num;
    /// <summary>
    /// There is room for one modifier; the last to register counts.
    /// </summary>
    public void RegisterSkillModifier(IPassiveSkillEffectModifier skillMod) => skillModifier = skillMod;

    protected override void Init() => projectileController.Init();

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.BeforeDamageReceive += Caster_BeforeDamageReceive;
        CheckEffectState();
    }

    bool Caster_BeforeDamageReceive(Character? attacker)
    {
        // An extra chance of 0.05 makes 0.05 + 0.11 = 0.16. Without a living attacker there is
        // nobody to strike back at, so the hit goes on as usual.
        if (!IsActive || !RandomEx.Chance01(extraChance + Chance.At(Level)) || attacker is not { CurrentState: Character.State.Alive }) return false;
        // A hidden shadow is a free one; when all are showing, the first is taken again.
        var shadow = Array.Find(shadowEffects, static e => !e.GameObject.ActiveSelf) ?? shadowEffects[0];
        shadow.GameObject.SetActive(true);
        shadow.Init();
        shadow.Play();
        shadow.Transform.LocalPosition = new(EffectRandom.Range(30, 110), EffectRandom.Range(170, 190), 0);
        projectileController.ShootProjectile(attacker.BodyPoint, attacker, Projectile_OnHit, SkillParts.DeflectShot, otherHand: false, shadow.Transform.Position + ShotPlace);
        Tweens.After(ShadowSeconds, () => shadow.GameObject.SetActive(false)).Id(this);
        return true;
    }

    void Projectile_OnHit(Character[]? targets)
    {
        // No modifier, or one below 0, adds nothing; one of 0.215 makes 0.5 + 0.215 = 0.715.
        float multiplier = Damage.At(Level) + Math.Max(0, skillModifier?.GetModifier() ?? 0);
        foreach (var target in targets ?? [])
        {
            // The target may have gone while the shot was flying.
            if (!target.Exists()) continue;
            ShowHit(target.BodyPoint);
            Caster.Attack(target, Character.AttackType.Ulti, multiplier, Element.Neutral);
            OnDeflect.Raise(target);
        }
        Caster.PlayLightHitSound();
    }

    void ShowHit(Vector3 place)
    {
        // With all effects playing, the hit is simply not shown; its damage is still dealt.
        if (Array.Find(hitEffects, static e => !e.IsPlaying) is not { } effect) return;
        effect.Transform.Position = place with { Z = 0 };
        effect.PlayEffect();
        Tweens.After(HitSeconds, effect.StopEffect).Id(this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Pending tweens would otherwise still reach for shadows and effects after the skill is
        // gone.
        Tweens.Kill(this);
    }
}
