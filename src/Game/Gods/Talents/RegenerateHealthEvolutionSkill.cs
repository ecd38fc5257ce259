namespace Trovanites.Game;

/// Heals the living every few seconds. A long frame makes up for what it missed.
public sealed class RegenerateHealthEvolutionSkill : GodEvolutionSkill
{
    internal float healDelay = 1, healPercentage;
    float healTimer;

    protected override void TurnOn() => healTimer = 0;

    public override void Tick(float seconds)
    {
        healTimer += seconds;
        for (; healTimer >= healDelay; healTimer -= healDelay)
            foreach (var hero in AliveHeroes) hero.ReceiveHeal(hero, healPercentage, playEffect: false, showText: false);
    }
}
