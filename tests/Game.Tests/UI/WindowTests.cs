namespace Trovanites.Game.Tests;

public sealed class WindowTests : ShellTest
{
    [Fact]
    public void Every_window_opens_with_its_sample()
    {
        Samples.Equip(game.Server);
        List<string> broken = [];
        foreach (var type in Enum.GetValues<PopUpManager.PopupWindowType>().Where(PopUpManager.IsKnown))
        {
            Samples.Open(type);
            game.Run(3);
            broken.AddRange([.. game.Faults.Concat(game.Missing).Select(f => $"{type}: {f}")]);
            game.Faults.Clear();
            game.Missing.Clear();
            PopUpManager.Instance.TerminateAllPop();
            game.Run(0.3);
        }
        Assert.True(broken.Count == 0, string.Join('\n', broken));
    }
}
