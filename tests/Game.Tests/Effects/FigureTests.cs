/*
 * Loads the rig data of heroes, spirits and monsters and looks up the animations, events and skins
 * they are asked for by name. Each test gathers the messages from Missing and expects none, so a
 * failure lists all gaps at once instead of stopping at the first.
 */
namespace Trovanites.Game.Tests;

/// Figures have all that settings and code name.
public class FigureTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Gives one message for each name the rig lacks, so an empty result means the figure is
    /// complete. Animations and events are lists parted by single spaces.
    /// </summary>
    static IEnumerable<string> Missing(string figure, string animations, string events = "", IEnumerable<string>? skins = null)
    {
        var data = RigData.Load(figure);
        // Splitting an empty text yields one empty name, so the events drop empty entries;
        // otherwise a figure without events would be reported.
        return [
            .. animations.Split(' ').Where(a => data.Animation(a) == null).Select(a => $"{figure}: no animation {a}"),
            .. events.Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(e => data.Event(e) == null).Select(e => $"{figure}: no event {e}"),
            .. (skins ?? []).Where(s => data.Skin(s) == null).Select(s => $"{figure}: no skin {s}")];
    }

    [Fact]
    public void Heroes_and_their_spirits_can_do_everything()
    {
        // Ten names: mask1, legend1, and so on up to mask5, legend5.
        string[] masks = [.. Enumerable.Range(1, 5).SelectMany(i => new[] { "mask" + i, "legend" + i })];
        Assert.Empty(CurrentGame.Content.Heroes.SelectMany(hero => (string[])[
            .. Missing(hero.Rig, "idle attack orb1 orb3 orb5 ultimate death dead revive float-up float-down drop", "hit pause", [.. masks, .. hero.HeroCostumeSkins, .. hero.HeroCosmeticMaskSkins]),
            .. Missing("spirits/" + hero.Key, "appear idle disappear"),
            .. masks.Concat(hero.HeroCosmeticMaskSkins).Where(m => hero.MaskSprite(m) == null).Select(m => $"{hero.Key}: no picture of {m}")]));
    }

    [Fact]
    public void Monsters_can_do_everything()
    {
        var groups = CurrentGame.Content.AllAreaSettings.Concat(CurrentGame.Content.BeginnerAreaSettings).SelectMany(a => a.MonsterWaveGroups).ToArray();
        // Many groups can name the same figure, so Distinct keeps its gaps from being reported
        // repeatedly.
        var common = groups.SelectMany(g => g.NormalMonsterPrefabPaths.Concat(g.SmallMonsterPrefabPaths).Concat(g.MiniBossPrefabPaths)).Append("monsters/mask").Append("monsters/void").Distinct();
        // Bosses need an ultimate on top of what common monsters need, while the golden monster
        // needs neither attack nor shoot.
        var bosses = groups.Select(g => g.BossPrefabPath).Append("monsters/jester").Distinct();
        Assert.Empty(common.SelectMany(figure => Missing(figure, "idle spawn death attack", "shoot"))
            .Concat(bosses.SelectMany(figure => Missing(figure, "idle spawn death attack ultimate", "shoot"))).Concat(Missing("monsters/golden", "idle spawn death")));
    }
}
