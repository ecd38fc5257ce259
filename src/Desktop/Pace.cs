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

    /// A display of 90 Hz shows 90 a second rather than 45.
    static int RefreshesAt(double display) => Math.Max(1, (int)(display / Rate + 0.4));

    /// After each picture, with its seconds. True when the next ones stay longer or shorter.
    public bool Follow(double seconds)
    {
        took[count++] = seconds;
        if (count < Sample) return false;
        count = 0;
        Array.Sort(took);
        int before = Refreshes;
        double seen = Refreshes / took[Sample / 2];
        // No measurement is exact: where two paces are equally good, each would choose anew.
        Refreshes = RefreshesAt(seen > 0.95 * told ? told : seen);
        return Refreshes != before;
    }
}
