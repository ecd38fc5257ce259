/*
 * Gives the team dodge, and healing when the mask's Modifier is above zero, after a delayed burst
 * of fog. Activate hooks gold drops to the heroes at once and sets a tween that runs SpreadFog
 * later. The lists goldDiggers and blessed record whose events are hooked, so that DigGold,
 * StopDigging and Forget can keep each handler single. The ultimate ends when the caster loses
 * DodgeMouse, while the gold and healing handlers go with each ally's own buffs.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The mouse spreads fog, and the team dodges; every attack then strikes gold.
public sealed partial class BuffAllyDodgeSkill : HeroUltimateSkill
{
    const float HealSoundPause = 0.5f;

    internal float dodgeChance, buffDuration, goldPercent = 0.3f, fogEffectDelay = 2;
    /// The heal sound rests for a moment.
    bool playAudioDelay;
    ParticleSystemEffect fog = null!;
    readonly List<Character> blessed = [];
    readonly List<Hero> goldDiggers = [];

    public override string[] GetValueString() => [SkillTexts.Number(dodgeChance * 100), SkillTexts.Number(buffDuration)];

    protected override void Init()
    {
        base.Init();
        Caster.OnBuffRemoved += Caster_OnBuffRemoved;
    }

    public override void Activate()
    {
        base.Activate();
        var allies = Caster.AllyTargetProvider.GetAllTargets(true);
        Cast();
        // With buffDuration 10, a stat of 2 and an ExtraModifier of 0.5 this is (10 + 2) * 1.5 =
        // 18; a negative extra counts as 0.
        float duration = (buffDuration + (float)GetStat(Stat.SkillDurationIncrease)) * (1 + Math.Max(0, ExtraModifier));
        foreach (var ally in HeroesManager.Instance.GetAllTargets(true)) DigGold((Hero)ally);
        Tweens.After(fogEffectDelay, () => SpreadFog(allies, duration)).Id(this);
    }

    public override void Abort()
    {
        // The pending fog carries this id, so an abort inside the delay keeps it from coming.
        Tweens.Kill(this);
        while (goldDiggers.Count > 0) StopDigging(goldDiggers[0]);
        base.Abort();
    }

    public override void Deactivate()
    {
        fogBank.StopEffect();
        base.Deactivate();
    }

    protected override void OnDestroyed()
    {
        while (goldDiggers.Count > 0) StopDigging(goldDiggers[0]);
        while (blessed.Count > 0) Forget(blessed[0]);
    }

    void SpreadFog(Character[] allies, float duration)
    {
        if (!IsCasterAlive) { Abort(); return; }
        // An abort may have killed the tween that clears this flag, which would leave the heal
        // sound mute.
        playAudioDelay = false;
        ShowFog();
        foreach (var ally in allies)
        {
            if (!ally.Exists()) continue;
            // A leftover from an earlier cast is unhooked first, or its handlers would run twice.
            Forget(ally);
            blessed.Add(ally);
            ally.OnBuffRemoved += OnUltiBuffRemoved;
            ally.ApplyBuff(BuffType.DodgeMouse, new StatModifier(Stat.DodgeChanceIncrease, dodgeChance), duration, last: true);
            // Changes no stat; its removal is the sign that this hero's gold ends.
            ally.ApplyBuff(BuffType.GoldMouse, new StatModifier(Stat.None, 0), duration, last: true);
            if (Modifier > 0 || ExtraModifier > 0) ShowMask(ally);
            if (Modifier <= 0) continue;
            ally.ApplyBuff(BuffType.HealMouse, new StatModifier(Stat.RegenerateHealth, Modifier), duration, last: true);
            ally.OnHealPerSecondHealed += Ally_OnHealed;
        }
        EndCast();
    }

    void DigGold(Hero hero)
    {
        if (goldDiggers.Contains(hero)) return;
        goldDiggers.Add(hero);
        hero.OnAttackHit += OnHeroAttack;
        hero.OnAttackMissed += OnHeroAttack;
    }

    void StopDigging(Hero hero)
    {
        if (!goldDiggers.Remove(hero)) return;
        hero.OnAttackHit -= OnHeroAttack;
        hero.OnAttackMissed -= OnHeroAttack;
    }

    void Forget(Character ally)
    {
        if (!blessed.Remove(ally)) return;
        ally.OnBuffRemoved -= OnUltiBuffRemoved;
        ally.OnHealPerSecondHealed -= Ally_OnHealed;
    }

    void OnHeroAttack(Character hero, Character? target, Character.AttackType attackType)
    {
        if (attackType == Character.AttackType.Normal && target != null) CoinBurst.Drop(goldPercent, target.Transform.Position);
    }

    void OnUltiBuffRemoved(Character ally, BuffType type)
    {
        if (type == BuffType.GoldMouse) StopDigging((Hero)ally);
        // Either buff may end first, so the handlers stay until neither is left.
        if (ally.StatContainer.GetBuffCount(BuffType.GoldMouse) == 0 && ally.StatContainer.GetBuffCount(BuffType.HealMouse) == 0) Forget(ally);
    }

    /// However many heal, only now and then.
    void Ally_OnHealed()
    {
        // One flag serves the whole team, so several heals close together make a single sound.
        if (playAudioDelay) return;
        AudioManager.Instance.PlayAudio(AudioItem.SFX_WISP_B2_HEAL);
        playAudioDelay = true;
        Tweens.AfterReal(HealSoundPause, () => playAudioDelay = false).Id(this);
    }

    void Caster_OnBuffRemoved(Character caster, BuffType type)
    {
        if (type == BuffType.DodgeMouse && IsActive) End();
    }
}
