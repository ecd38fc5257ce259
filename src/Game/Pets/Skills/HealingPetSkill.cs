/*
 * Puts a ten-second regeneration buff on the living heroes and follows their heal ticks with a
 * sound, until a hero's last such buff is gone.
 */
using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

/// Heals the team bit by bit.
public sealed class HealingPetSkill : PetSkill
{
    const float HealTime = 10, SoundPause = 0.5f;

    /// <summary>
    /// Shared by the heroes: ticks within half a second of a played sound stay silent.
    /// </summary>
    bool playAudioDelay;

    float healPercent => Amount;

    public override void Activate()
    {
        playAudioDelay = false;
        var heal = new StatModifier(StatModifier.Type.RegenerateHealth, healPercent);
        foreach (var hero in AliveHeroes)
        {
            // Keeps one subscription per hero when the skill is cast again while the buff runs.
            // Removing an absent handler does nothing.
            Forget(hero);
            hero.ApplyBuff(BuffType.HealPet, heal, HealTime);
            hero.OnHealPerSecondHealed += Hero_OnHealed;
            hero.OnBuffRemoved += Hero_OnBuffRemoved;
        }
    }

    void Forget(Character hero)
    {
        hero.OnHealPerSecondHealed -= Hero_OnHealed;
        hero.OnBuffRemoved -= Hero_OnBuffRemoved;
    }

    void Hero_OnBuffRemoved(Character hero, BuffType type)
    {
        // While another buff of this type remains, the handlers stay.
        if (type == BuffType.HealPet && hero.StatContainer.GetBuffCount(type) == 0) Forget(hero);
    }

    /// However many heal, only now and then.
    void Hero_OnHealed()
    {
        if (playAudioDelay) return;
        AudioManager.Instance.PlayAudio(AudioItem.SFX_WISP_B2_HEAL);
        playAudioDelay = true;
        Tweens.AfterReal(SoundPause, () => playAudioDelay = false);
    }

    protected override PetSkillEffects? Projectile => PetSkillEffects.Heal;
}
