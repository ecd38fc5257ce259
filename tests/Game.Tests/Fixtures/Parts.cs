using System.Text.RegularExpressions;

namespace Trovanites.Game.Tests;

/// What hangs below something on the screen.
static partial class Parts
{
    [GeneratedRegex("<.*?>")] private static partial Regex Markup();

    /// Hidden ones too.
    public static List<T> All<T>(this Component parent) where T : class
    {
        List<T> all = [];
        parent.GameObject.GetInChildren(all);
        return all;
    }

    /// All texts that are shown, as the player reads them.
    public static string Words(this Component parent) =>
        string.Join('|', parent.All<Text>().Where(static t => t.GameObject.ActiveInHierarchy).Select(static t => Markup().Replace(t.Value, "")));
}
