using System.Text.RegularExpressions;

namespace Trovanites.Rules;

public static partial class PlayerNames
{
    /// What all of the game's fonts can draw: nobody sees a name of empty boxes.
    [GeneratedRegex(@"^[ -~À-ÖØ-öø-ſƠơƯưȘ-țΆΈ-ΊΌΎ-ΡΣ-ώЀ-ҁҊ-ԓẠ-ỹ]*\z")]
    public static partial Regex Letters();
}
