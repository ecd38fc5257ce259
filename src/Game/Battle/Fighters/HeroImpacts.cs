namespace Trovanites.Game;

/// The sign that a hero's blows leave on their targets, larger for longer chains.
sealed class HeroImpacts : Component
{
    const float StrikeSize = 0.6f, GreatSize = 1.5f, BeforeTarget = -30;
    const int GreatChain = 4;

    /// As many as can be struck in one frame.
    readonly ParticleSystem[] signs = new ParticleSystem[SkillParts.Places];
    int next;

    public static HeroImpacts Add(Hero hero)
    {
        var impacts = new GameObject("Impacts", hero.Transform).Add<HeroImpacts>();
        for (int i = 0; i < impacts.signs.Length; i++)
        {
            impacts.signs[i] = FighterEffect.Add(impacts.Transform, "impact-" + hero.HeroSettings.Key, 0);
            impacts.signs[i].StartColor = hero.HeroSettings.LinkColor;
        }
        return impacts;
    }

    public void Play(Vector3 place, int chainLength)
    {
        var sign = signs[next++ % signs.Length];
        sign.Transform.Position = place + new Vector3(0, 0, BeforeTarget);
        sign.Transform.LocalScale = new(chainLength == 0 ? StrikeSize : chainLength < GreatChain ? 1 : GreatSize);
        sign.Play(false);
    }
}
