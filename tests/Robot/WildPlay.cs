/*
 * Checks the rail on each step and disturbs it at random moments. Step first logs what RailCheck
 * finds, and once the rest is over it draws a new rest of up to four seconds and calls Disturb,
 * which picks a hero and one of ten mischiefs. The choices come from the random source passed in.
 */
using Trovanites.Engine;
using Trovanites.Game;
using Trovanites.Rules;

namespace Trovanites.Robot;

/// What may happen to a rail while somebody taps: all of it, far too often. Afterwards the rail must still be sound.
sealed class WildPlay(RandomSource chance) : IPlayerHabit
{
    const float LongestRest = 4;
    double next;

    public void Step(double now)
    {
        // Stands before the test of the time, so damage that shows only between two disturbances
        // is found as well.
        if (RailCheck.Find(OrbsRailUIView.Instance) is { } problem) Log.Error("The rail is broken: " + problem);
        if (now < next) return;
        next = now + chance.Range(0, LongestRest);
        Disturb(OrbsRailUIView.Instance);
    }

    void Disturb(OrbsRailUIView rail)
    {
        var heroes = HeroesManager.Instance.Heroes;
        var hero = heroes[chance.Range(0, heroes.Count)];
        // The draw gives 0 to 9, and 9 lands in the default case. A new case needs a higher upper
        // bound, too.
        switch (chance.Range(0, 10))
        {
            case 0: if (hero.CurrentState == Character.State.Alive) hero.Suicide(); break;
            case 1: hero.UltimateCharge = hero.UltimateCost; break;
            case 2: rail.SpawnOrbsWithDelay(chance.Range(1, 8), (OrbSpecialType)chance.Range(0, 3), 0.2f); break;
            case 3: rail.ActivateOrbsWithDelay(1, 0.5f); break;
            case 4: rail.UpgradeRandomOrbs(OrbSpecialType.Power, 3, true); break;
            case 5: rail.ChangeHeroOrb(hero, chance.Range(0f, 0.5f)); break;
            case 6: hero.MaxChainLength = chance.Range(1, 6); rail.UpdateNonMovingExistingOrbs(); break;
            case 7: rail.ToggleOrbSpawn(!rail.IsSpawningOrbs); break;
            case 8: Clock.Scale = Clock.Scale < 1 ? 1 : 0.2f; break;
            default:
                Forbid(hero, true);
                // The ban is a plain flag and not counted: if two overlap on one hero, the first
                // to end lifts both.
                Tweens.AfterReal(chance.Range(0, LongestRest), () => Forbid(hero, false));
                break;
        }
    }

    static void Forbid(Hero hero, bool on)
    {
        hero.ForceDisableOrbCast = on;
        hero.TriggerOrbStateChanged();
    }
}
