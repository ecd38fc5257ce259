namespace Trovanites.Game;

/// Switches for whoever works on the game. They never change while games run.
public sealed class DebugTools : Component
{
    public static bool QueueOrbSkill => true;
    public static bool AlwaysGetIdleProgress => false;
    public static bool QuickUltimateCharge => false;
    public static bool SpawnOneTypeOfOrbOnly => false;
    public static bool UnlockMaxChainLength => false;
    public static bool UnlockAllMinStages => false;
    /// A team may be smaller than it has to be.
    public static bool PrestigeAnyHeroCount => false;
    public static int maxChain => 5;
    public static float animationTimeScale => 1;

    static Color TrueColor => Palette.Good;
    static Color FalseColor => Palette.Harm;

    public static GameObject? FindCheatPanelHUD() => Scenes.Find("CheatPanelHUD");

    /// No player gets to see a panel of cheats: the component removes it and itself.
    protected override void OnCreated()
    {
        FindCheatPanelHUD()?.Destroy();
        GameObject.Destroy();
    }

    /// What stands in a row of the panel.
    public class Cheat(Action? cheatFunction, string cheatText)
    {
        public event Action<Cheat>? OnCheatInvoked;

        public virtual string Name => cheatText;

        public void InvokeCheat()
        {
            cheatFunction.Raise();
            OnCheatInvoked.Raise(this);
        }
    }

    public sealed class DebugToggle(Func<bool> getter, Action<bool> setter, string cheatText) : Cheat(() => setter(!getter()), cheatText)
    {
        public override string Name => $"{base.Name} : [{getter().WrapWithColorTag(getter() ? TrueColor : FalseColor)}]";
    }

    public sealed class DebugSetting(Action? cheatFunction, Func<string> textGetter, string cheatText) : Cheat(cheatFunction, cheatText)
    {
        public override string Name => $"{base.Name} : [{textGetter().WrapWithColorTag(TrueColor)}]";
    }
}
