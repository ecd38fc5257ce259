namespace Trovanites.Rules;

/// Every fault found in the settings, one a line: file, entry, what is wrong.
public sealed class ContentException(IReadOnlyList<string> faults) : Exception(string.Join('\n', faults))
{
    public IReadOnlyList<string> Faults => faults;
}
