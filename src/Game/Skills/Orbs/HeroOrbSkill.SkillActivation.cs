/*
 * Keeps the state of one cast and passes the animation's events on to the skill: the hit event to
 * Strike and then End, others to React.
 */
namespace Trovanites.Game;

partial class HeroOrbSkill<T>
{
    /// One chain, from the tap to its last hit.
    protected sealed class SkillActivation
    {
        readonly HeroOrbSkill<T> skill;

        public readonly OrbChain.Data orbChainData;
        /// Null for chains of 1 and 2.
        public readonly T? skillData;
        public readonly float damageMultiplier;
        public Character? attackTarget;
        public int hitCount;

        /// Longer chains count as the longest known.
        public int Length => Math.Min(orbChainData.Length, MAX_CHAIN_LENGTH);

        public SkillActivation(HeroOrbSkill<T> skill, OrbChain.Data orbChainData)
        {
            (this.skill, this.orbChainData) = (skill, orbChainData);
            // Must be set before the multiplier, which falls back on the table for short chains:
            // length 2 with an orb multiplier of 2 gives 1.5 * 2 = 3.
            if (Length > 2) skillData = skill.skillData[GetSkillDataIndex(Length)];
            damageMultiplier = (skillData?.damageMultiplier ?? ORB_ATTACK_DAMAGE_MULTIPLIER[Length - 1]) * orbChainData.OrbAttackDamageMultiplier;
        }

        public void AnimationState_Event(RigTrack track, RigEvent moment)
        {
            if (moment != skill.Caster.HeroSettings.HitEventAsset) { skill.React(this, moment); return; }
            if (skill.Caster.CurrentState == Character.State.Alive) skill.Strike(this);
            // Counted after Strike and before End, so the first Strike sees 0 and its End sees 1.
            // It also counts when the hero is no longer alive.
            hitCount++;
            skill.End(this);
        }

        public void Projectile_OnHit(Character[]? targets) => skill.Projectile_OnHit(this, targets);
    }
}
