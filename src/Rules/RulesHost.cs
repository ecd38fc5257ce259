namespace Trovanites.Rules;

/// What the rules ask of the program around them. Set once, before a game begins.
public static class RulesHost
{
    public static Action<string> Warn = static _ => { };
    /// The player's text of a key in a sheet.
    public static Func<string, string, string> Text = static (key, _) => key;
}
