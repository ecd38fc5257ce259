namespace Trovanites.Game;

public abstract partial class HeroSkill : Component
{
    internal Hero hero = null!;
    protected Hero Caster => hero;
    /// The skill's effect is on.
    public virtual bool IsActive { get; protected set; }

    protected override void OnCreated() => Init();
    protected virtual void Init() { }

    /// The numbers of its description.
    public virtual string[] GetValueString() => [""];
    /// What turns a fraction into the number shown.
    protected virtual float ToPercentage() => 100;

    /// Adds to the hero's figure what the skill shows.
    internal virtual void Build() { }
    protected Template<ProjectileEffect> Thrown(float size = 1, string? trail = null, float speed = SkillShot.Speed) =>
        SkillShot.Thrown(Caster.HeroSettings, size, trail, speed);

    /// Also without a hero, for descriptions.
    protected double GetStat(StatModifier.Type type) => hero?.StatContainer.GetStatAmount(type) ?? 0;
}
