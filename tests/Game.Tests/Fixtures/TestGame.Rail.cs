namespace Trovanites.Game.Tests;

partial class TestGame
{
    const string Letters = "dmch";

    public static OrbsRailUIView Rail => OrbsRailUIView.Instance;

    /// Dog, mouse, cat and hen, and a rail with their orbs at rest: "ddmC" ends with a power orb of the cat.
    public static TestGame WithRail(string orbs = "", int longest = 5)
    {
        var game = WithHeroes();
        UIManager.Instance.Load();
        foreach (int id in (int[])[Mouse, Cat, Hen]) Heroes.UnlockHero(Heroes.GetHeroDataByHeroId(id)!);
        Heroes.StartGame();
        foreach (var hero in Heroes.Heroes) hero.ApplyStat(new(StatModifier.Type.MaxChainLengthIncrease, longest - hero.MaxChainLength));
        Rail.StartGame();
        Rail.ToggleOrbSpawn(false);
        if (orbs != "") game.AddOrbs(orbs);
        return game;
    }

    public void AddOrbs(string orbs)
    {
        foreach (char letter in orbs)
        {
            Rail.SetSpecificHeroOrb(Heroes.Heroes[Letters.IndexOf(char.ToLowerInvariant(letter))]);
            Rail.SpawnOrb(true, char.IsUpper(letter) ? OrbSpecialType.Power : OrbSpecialType.None, 0);
            Step(3);
        }
        Run(0.5);
    }

    /// The rail as `WithRail` takes it, a blank between chains. Boost orbs are stars, pets' orbs dots.
    public static string Shown => string.Join(' ', Rail.OrbChains.Select(c => string.Concat(c.Orbs.Select(Letter))));

    static char Letter(Orb orb)
    {
        if (orb.OwnerHero is not { } hero) return orb.Owner == null ? '*' : '.';
        char letter = Letters[Heroes.Heroes.ToList().IndexOf(hero)];
        return orb.Special == OrbSpecialType.None ? letter : char.ToUpperInvariant(letter);
    }
}
