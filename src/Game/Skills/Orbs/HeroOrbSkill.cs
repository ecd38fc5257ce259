namespace Trovanites.Game;

/// What a hero does when a chain of his orbs is tapped.
public abstract class HeroOrbSkill : HeroSkill
{
    public const int MAX_CHAIN_LENGTH = 5;

    /// For chains of 1 and 2.
    internal static readonly float[] ORB_ATTACK_DAMAGE_MULTIPLIER = [1.2f, 1.5f];

    /// Another skill that strengthens this one; 0 while it is off.
    public interface IOrbSkillEffectModifier
    {
        float GetModifier();
        float GetExtraModifier();
    }

    /// The numbers for one length of chains.
    public class Row
    {
        public float damageMultiplier;
    }

    RigAnimation? animationReference1, animationReference3, animationReference5;
    readonly AudioItem[] activateAudios = new AudioItem[MAX_CHAIN_LENGTH];

    internal override void Build()
    {
        (animationReference1, animationReference3, animationReference5) = (Animation("orb1"), Animation("orb3"), Animation("orb5"));
        for (int i = 0; i < activateAudios.Length; i++) activateAudios[i] = Caster.HeroSettings.Sound($"ORB{i + 1}");
    }

    /// The numbers for chains of 3, 4 and 5.
    internal virtual void SetRows(IEnumerable<SkillFields> rows) { }

    public virtual void Activate(OrbChain.Data orbChainData) => AudioManager.Instance.PlayAudio(activateAudios[Math.Min(orbChainData.Length, MAX_CHAIN_LENGTH) - 1]);

    protected virtual RigAnimation? GetAnimationReferenceAsset(int orbChainLength) => orbChainLength switch
    {
        >= 5 => animationReference5,
        >= 3 => animationReference3,
        _ => animationReference1,
    };

    protected RigAnimation? Animation(string name) => Caster.HeroSettings.SkeletonDataAsset.Animation(name);

    protected static int GetSkillDataIndex(int orbChainLength) => Math.Min(orbChainLength - 3, 2);

    /// The numbers of the description for chains of this length.
    public virtual string[] GetOrbSkillValueString(int orbChainLength) => [""];
}
