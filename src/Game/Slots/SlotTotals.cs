namespace Trovanites.Game;

/// Sums up the buffs won in this run, in the order in which their kinds first came.
sealed class SlotTotals : Component
{
    const int Most = 5;
    const float Step = 190, IconSize = 104, FlightTime = 0.3f;

    readonly record struct Total(RectTransform Place, PrizePicture Icon, BaseButton Button, Text Amount);

    readonly Dictionary<int, double> sums = [];
    /// Those that the result on show has changed.
    readonly HashSet<int> changed = [];
    Total[] totals = [];
    Action<PrizePicture, int> picture = null!;

    /// The sum's key, and where it stands. Without a key it is let go.
    public event Action<int?, Vector3>? OnHold;

    public IReadOnlyDictionary<int, double> Sums => sums;

    public static string Percent(double share) => NumberUtils.ToGameDisplayString(Math.Round(share * 100, 2));

    public void Add(int key, double amount)
    {
        sums[key] = sums.GetValueOrDefault(key) + amount;
        changed.Add(key);
    }

    public void ForgetChanges() => changed.Clear();

    /// All wobble at the start, later those that have grown.
    public void Show(bool isStart)
    {
        foreach (var (place, (key, sum)) in sums.Take(totals.Length).Index())
        {
            var total = totals[place];
            picture(total.Icon, key);
            total.Amount.Value = $"+{Percent(sum)}%";
            total.Place.GameObject.SetActive(true);
            total.Place.SetAnchoredPositionX(XOf(place));
            if (!isStart && !changed.Contains(key)) continue;
            Tweens.Complete(total.Icon);
            total.Icon.Transform.PunchScale(new(1.2f, 1.2f, 0), 0.2f).Unscaled().Id(total.Icon);
        }
    }

    float XOf(int place) => (place - (Math.Min(sums.Count, totals.Length) - 1) / 2f) * Step;

    /// From what has won it into its sum.
    public void Fly(int key, Transform from, Action? landed = null)
    {
        int place = sums.Keys.TakeWhile(k => k != key).Count();
        var flying = PrizePicture.Build(Transform, 0, 0, IconSize);
        picture(flying, key);
        flying.Transform.Position = from.Position;
        Tweens.Sequence().Unscaled().Id(this).Append(flying.Rectangle.AnchorTo(new(XOf(place), 0), FlightTime)).OnComplete(() =>
        {
            flying.GameObject.Destroy();
            Show(false);
            landed.Raise();
        });
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    /// `picture` draws what a key stands for.
    public static SlotTotals Build(Transform parent, float x, float y, Action<PrizePicture, int> picture)
    {
        var row = parent.Group("Totals", x, y).GameObject.Add<SlotTotals>();
        row.picture = picture;
        row.totals = [.. Enumerable.Range(0, Most).Select(_ => row.BuildTotal())];
        return row;
    }

    Total BuildTotal()
    {
        var button = Transform.TapArea<BaseButton>(0, 0, Step - 10, IconSize + 50);
        button.enableHoldInvoke = button.skipHoldInvokePopUpChecking = true;
        var total = new Total(button.Rectangle, PrizePicture.Build(button.Transform, 0, 14, IconSize), button, button.Transform.Label("", 0, -56, TextKind.Number, width: Step - 14));
        button.AddTip(isShown => OnHold.Raise(isShown ? sums.Keys.ElementAt(Array.IndexOf(totals, total)) : null, button.Transform.ToWorld(new(0, -80, 0))));
        button.GameObject.SetActive(false);
        return total;
    }
}
