using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

/// What a pet's orb does in battle. It grows with every ten levels of the pet.
public abstract class PetSkill
{
    protected const int SKILL_INCREASE_LEVEL = 10, MostIncreases = 10;

    internal float duration, baseSkillAmount, skillAmountPerIncrease;

    /// Where its projectiles fly, and where its marks appear.
    public TargetCharacter targetCharacter, staticEffectPosition;
    public float projectileSpeed = 0.1f;
    /// The figure that casts it.
    public PetInGame? petInGame;

    /// At the pet's present level.
    protected float Amount { get; private set; }

    public void Upgrade(Pet pet) => Amount = GetSkillAmount(pet.Level);
    public abstract void Activate();

    public float GetSkillAmount(int petLevel) => baseSkillAmount + skillAmountPerIncrease * Math.Min(petLevel / SKILL_INCREASE_LEVEL, MostIncreases);

    public string SkillDescription(string format, int petLevel) => string.Format(format, Describe(ToldAmount(petLevel)));

    /// What more levels bring. Level 0 is a pet that the player doesn't have yet.
    public string GrowthDescription(string format, int level, int next, Color color)
    {
        float now = ToldAmount(level), more = ToldAmount(next) - now;
        string amount = Describe(now);
        if (level < 1) amount = amount.WrapWithColorTag(color);
        else if (more > 0) amount += $"(+{Describe(more)})".WrapWithColorTag(color);
        return string.Format(format, amount);
    }

    /// Its amount counts orbs, points or seconds, and is no share.
    protected virtual bool IsCount => false;

    /// Rounded before it is told, so that what there is and what comes add up to what there will be.
    float ToldAmount(int petLevel)
    {
        float amount = GetSkillAmount(petLevel);
        return IsCount ? MathF.Floor(amount) : MathF.Round(100 * amount, MidpointRounding.AwayFromZero) / 100;
    }

    string Describe(float amount) => amount.ToString(IsCount ? "0" : "0%");

    protected virtual PetSkillEffects? Projectile => null;
    protected virtual PetSkillEffects? Mark => Projectile;

    /// Positions and effects lie on the canvas `layer`, or without one in the battle.
    public GameObject? GetConditionEffectProjectile(Vector3 position, Transform? layer = null) =>
        Projectile is { } effect ? EffectManager.Instance.CreateConditionEffectProjectile(position, effect, layer) : null;

    public GameObject? GetConditionEffect(Vector3 position, Transform? layer = null) =>
        Mark is { } effect ? EffectManager.Instance.CreateConditionEffect(position, effect, layer) : null;

    protected static OrbsRailUIView Rail => OrbsRailUIView.Instance;
    protected static IEnumerable<Hero> AliveHeroes => HeroesManager.Instance.Heroes.Where(static h => h.CurrentState == Character.State.Alive);

    /// In game time. A cleared rail doesn't call it off.
    protected static void After(float seconds, Action call) => Tweens.After(seconds, call).Id(PetsManager.Instance);
}
