namespace Trovanites.Game;

/// Where full screens would ask for another look of the system's bar. A window has none.
public static class StatusBarHelper
{
    public static void SetStatusBarStyle() { }
    public static void ResetStatusBarStyle() { }
}
