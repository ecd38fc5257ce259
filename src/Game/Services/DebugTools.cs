namespace Trovanites.Game;

/// Switches for whoever works on the game. They never change while games run.
public static partial class DebugTools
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
}
