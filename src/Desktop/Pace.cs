namespace Trovanites.Desktop;

/// For how many of the display's refreshes each picture stays: some sixty a second are enough.
/// Not every system tells that its display has become slower, and a busy machine looks the same for a while. So what most of the last pictures took counts.
sealed class Pace(double told)
{
    public const double Rate = 60;
    const int Sample = 30;

    readonly double[] took = new double[Sample];
    int count;

    public int Refreshes { get; private set; } = RefreshesAt(told);
    /// Seconds before which no display wants the next picture.
    public double Least => 0.9 * Refreshes / told;

    /// No display's own rate lies at a border, or each measurement would decide anew.
    static int RefreshesAt(double display) => Math.Max(1, (int)(display / Rate + 0.4));

    /// After each picture, with its seconds. True when the next ones stay longer or shorter.
    public bool Follow(double seconds)
    {
        took[count++] = seconds;
        if (count < Sample) return false;
        count = 0;
        Array.Sort(took);
        int before = Refreshes;
        Refreshes = RefreshesAt(Math.Min(told, Refreshes / took[Sample / 2]));
        return Refreshes != before;
    }
}
