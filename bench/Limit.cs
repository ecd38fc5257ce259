namespace Trovanites.Bench;

/// What has to hold. Whatever doesn't is told in its line, and the program fails.
static class Limit
{
    public static int ExitCode { get; private set; }

    /// What to say behind the value.
    public static string Check(double value, double most)
    {
        if (value <= most) return "";
        ExitCode = 1;
        return $" TOO MUCH, at most {most}";
    }
}
