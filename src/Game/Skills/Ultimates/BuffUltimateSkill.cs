/*
 * Carries a buff ultimate from cast to end. Activate calls Begin and starts the cast, whose
 * completion calls GiveBuffs with the duration of that moment. From then on the caster's buff
 * removal drives the end: when MainBuff goes, LosePersona runs and End closes the ultimate. A
 * subclass must therefore give MainBuff to the caster himself, or the ultimate will not end by
 * itself.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Buffs that come at the end of the hero's cast. The ultimate lasts until he loses his own.
public abstract partial class BuffUltimateSkill : HeroUltimateSkill
{
    ParticleSystemEffect[] blessEffects = [];
    int nextEffect;

    /// The buff whose end is the ultimate's.
    protected abstract BuffType MainBuff { get; }
    protected abstract float BaseDuration { get; }

    protected float Duration => BaseDuration + (float)GetStat(Stat.SkillDurationIncrease);

    protected override void Init()
    {
        base.Init();
        Caster.OnBuffRemoved += Caster_OnBuffRemoved;
        Caster.OnDeath += _ => footing.StopEffect();
        Caster.OnRevived += _ => { if (IsActive) footing.PlayEffect(); };
    }

    public override void Activate()
    {
        base.Activate();
        if (!IsCasterAlive) return;
        Begin();
        Cast()?.OnComplete += Cast_OnComplete;
    }

    protected virtual void Begin() { }
    protected abstract void GiveBuffs(float duration);

    void Cast_OnComplete(RigTrack track)
    {
        GiveBuffs(Duration);
        footing.PlayEffect();
        EndCast();
    }

    public override void Deactivate()
    {
        footing.StopEffect();
        base.Deactivate();
    }

    void Caster_OnBuffRemoved(Character caster, BuffType type)
    {
        if (type != MainBuff || !IsActive) return;
        LosePersona();
        End();
    }

    /// Those who stay until the end leave now.
    protected virtual void LosePersona()
    {
        if (Persona is { IsActive: true } persona) persona.Deactivate();
    }

    protected void Give(Character ally, BuffType buff, Stat stat, float amount, float duration)
    {
        ally.ApplyBuff(buff, new StatModifier(stat, amount), duration, last: true);
        // The counter runs on between casts and wraps: with three effects it picks 0, 1, 2, 0. The
        // array must not be empty, as the remainder would divide by zero.
        blessEffects.PlayAt(nextEffect++ % blessEffects.Length, ally.BodyPoint);
    }
}
