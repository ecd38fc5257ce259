using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

/// Every relic is held against the number in its description.
public sealed class RelicAbilityTests : AbilityTests
{
    static ArtifactsManager Relics => ArtifactsManager.Instance;

    static void Own(int id, int upgrades) =>
        ((IServerSaveDataHandler)Relics).LoadSaveData(0, WireJson.ToNode(new ArtifactsServerSaveData { owned = upgrades < 0 ? [] : [id], data = new() { [id] = new() { upgrades = Math.Max(0, upgrades) } } })!);

    [Fact]
    public void Every_relic_does_what_it_promises()
    {
        List<string> wrong = [];
        // Their other bonuses would blur what is measured.
        var still = new StatModifier(ArtifactBonusIncrease, -1);
        foreach (var relic in Relics.AllArtifactSets.SelectMany(static s => s.Artifacts))
        {
            if (relic.AbilityDescription(Color.White, Color.White).Contains('-') && !relic.AbilityPerLevel.StartsWith('-')) wrong.Add($"{relic.Name}: seems to become weaker");
            if (Effect(relic.AbilityType) is not var (measure, change, tolerance))
            {
                wrong.Add($"{relic.Name}: nothing shows {relic.AbilityType}");
                continue;
            }
            bool isBonus = relic.AbilityType == ArtifactBonusIncrease;
            if (!isBonus) GlobalStatManager.Instance.ApplyStat(still);
            double before = measure();
            Own(relic.Id, 6 * (relic.MaxLevel is > 0 and < 10 ? relic.MaxLevel - 1 : 9));
            double promise = Promise(relic.AbilityDescription(Color.White, Color.White)), after = measure();
            Own(relic.Id, -1);
            if (!isBonus) GlobalStatManager.Instance.RemoveStat(still);
            double found = change == Change.Factor ? after / before - 1 : after - before;
            if (Math.Abs(found - promise) > tolerance + Math.Abs(promise) * 0.005) wrong.Add($"{relic.Name} {relic.AbilityType}: promises {promise}, gives {found:0.####}");
        }
        Assert.True(wrong.Count == 0, string.Join(Environment.NewLine, wrong));
    }
}
