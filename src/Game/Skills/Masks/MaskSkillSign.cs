/*
 * Builds a coin from a glow, a disc and a picture, and plays it over one fighter after another.
 * Play moves it to a fighter, lets it swell, settle, stay and shrink, and then hides it. The
 * active flag is what tells LegendaryMaskHeroSkill that a sign is free, so a run has to end by
 * switching the object off.
 */
namespace Trovanites.Game;

/// A coin with the skill's picture jumps up before a fighter, below faces and bars.
sealed class MaskSkillSign : Component
{
    const float Size = 104, Rise = -70, Jump = 70, Swelled = 1.25f, GrowTime = 0.15f, SettleTime = 0.1f, StayTime = 0.55f, ShrinkTime = 0.2f;
    static readonly Color Gold = Color.Hex("#FFB52E");
    /// The middle of the coin.
    static readonly Vector3 Middle = new(0, -5, -2);

    ParticleSystemEffect bits = null!;
    Character? owner;

    public bool IsOver(Character who) => GameObject.ActiveSelf && owner == who;

    public static MaskSkillSign Build(Hero hero, string picture)
    {
        // Hangs beside the hero, not under him, so it does not follow his movement or scale.
        var sign = new GameObject("Mask skill", hero.Transform.Parent).Add<MaskSkillSign>();
        var place = sign.Transform;
        place.WorldPicture("effects/glow", size: new(Size * 2), color: Gold, layer: SortingLayer.OnTop);
        place.WorldPicture("skills/sign", new(0, 0, -1), new(Size), layer: SortingLayer.OnTop);
        var skill = place.WorldPicture(picture, Middle, layer: SortingLayer.OnTop);
        // The longer side becomes half the coin, 52, and the proportions stay: 200 by 100 turns
        // into 52 by 26.
        skill.Size *= Size * 0.5f / MathF.Max(skill.Size.X, skill.Size.Y);
        sign.bits = hero.AddEffect("skill-flash", "skill-bits-" + hero.HeroSettings.Key);
        sign.GameObject.SetActive(false);
        return sign;
    }

    public void Play(Character who)
    {
        owner = who;
        var from = who.BodyPoint with { Z = -100 };
        (Transform.Position, Transform.LocalScale) = (from + new Vector3(0, Rise - Jump, 0), Vector3.Zero);
        GameObject.SetActive(true);
        bits.Transform.Position = from;
        bits.PlayEffect();
        // Rises from 140 below the body point to 70 below it.
        Transform.MoveYTo(from.Y + Rise, GrowTime + SettleTime).Ease(Ease.OutBack).Id(this);
        Transform.ScaleTo(Swelled, GrowTime).Id(this).OnComplete(() => Transform.ScaleTo(1, SettleTime).Id(this));
        // Shrinking starts after 0.15 + 0.1 + 0.55 = 0.8 seconds, and the sign is free again after
        // 1.
        Tweens.After(GrowTime + SettleTime + StayTime, () => Transform.ScaleTo(0, ShrinkTime).Id(this).OnComplete(() => GameObject.SetActive(false))).Id(this);
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
