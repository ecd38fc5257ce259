namespace Trovanites.Game;

/// Heals the living every few seconds. A long frame makes up for what it missed.
public sealed class RegenerateHealthEvolutionSkill : GodEvolutionSkill
{
    internal float healDelay = 1, healPercentage;
    float healTimer, nextHealTime;

    protected override void TurnOn() => (healTimer, nextHealTime) = (0, healDelay);

    public override void Tick(float seconds)
    {
        healTimer += seconds;
        for (; healTimer >= nextHealTime; nextHealTime += healDelay)
            foreach (var hero in AliveHeroes) hero.ReceiveHeal(hero, healPercentage, playEffect: false, showText: false);
    }
}
