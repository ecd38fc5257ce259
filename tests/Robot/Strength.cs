using static Trovanites.Rules.StatModifier;
using PowerUpType = Trovanites.Game.PowerUpManager.PowerUpType;

namespace Trovanites.Robot;

/// All bonuses that outlive the game's closing, of the team and of each hero.
sealed class Strength
{
    const double Exactness = 1e-3;

    readonly Dictionary<(string Owner, StatModifier.Type Stat), double> amounts = [];

    /// Ends what a fairy gives for a minute.
    public Strength()
    {
        foreach (var passing in (PowerUpType[])[PowerUpType.GoldMonster, PowerUpType.OrbSpeed]) PowerUpManager.Instance.DeactivatePowerUp(passing);
        Add("team", GlobalStatManager.Instance.StatContainer);
        Add("monsters", GlobalStatManager.Instance.EnemyStatContainer);
        foreach (var hero in HeroesManager.Instance.Heroes) Add(hero.HeroSettings.Key, hero.StatContainer);
    }

    void Add(string owner, StatModifierContainer bonuses)
    {
        foreach (var stat in Enum.GetValues<StatModifier.Type>())
        {
            double all = bonuses.GetStatAmount(stat), passing = bonuses.GetPassingAmount(stat);
            if (GetStatComputeType(stat) == StatComputeType.Addition) amounts[(owner, stat)] = all - passing;
            // Where something holds only for now, nothing is known of the rest.
            else if (passing != 0) amounts[(owner, stat)] = all / passing;
        }
    }

    /// Which bonuses are different now, or null.
    public string? DifferenceTo(Strength now)
    {
        string[] changed = [.. from known in amounts let other = now.amounts.GetValueOrDefault(known.Key, known.Value)
            where Math.Abs(other - known.Value) > Exactness * Math.Max(1, Math.Abs(known.Value)) select $"{known.Key.Owner} {known.Key.Stat} {known.Value:0.###} and {other:0.###}"];
        return changed.Length > 0 ? string.Join(", ", changed) : null;
    }
}
