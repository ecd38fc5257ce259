/*
 * Shortens gem counts for display, moving to M at 999500 and to B at 999500000, before rounding
 * would show 1000K or 1000M.
 */
namespace Trovanites.Rules;

public static class LongConversion
{
    /// Gems are shown in full up to 99999.
    public static string GemDisplayString(long value) => value switch
    {
        < 100_000 => value.ToString(),
        < 999_500 => NumberUtils.Text(value / 1e3, "0", "K"),
        < 999_500_000 => NumberUtils.Short(value / 1e6, "M"),
        _ => NumberUtils.Text(value / 1e9, "0.00", "B"),
    };
}
