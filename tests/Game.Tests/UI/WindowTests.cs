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
            List<Text> texts = [];
            PopUpManager.Instance.popupParent.GameObject.GetInChildren(texts);
            broken.AddRange(game.Faults.Concat(texts.Select(static t => t.Value).Where(static t => t.Contains("#!#"))).Select(f => $"{type}: {f}"));
            game.Faults.Clear();
            PopUpManager.Instance.TerminateAllPop();
            game.Run(0.3);
        }
        Assert.Empty(broken);
    }
}
