namespace Trovanites.Game;

/// Runes in rows of six. There are only as many tiles as the list can show; details of a chosen rune unfold below its row.
public sealed class RuneGrid : Component
{
    const int Columns = 6, TilesPerFrame = 10;
    /// The id of runes that aren't there yet.
    public const long Outcome = -1;
    const float RowStep = 185, UnfoldTime = 0.1f, ScrollTime = 0.2f;

    readonly List<RuneItem> tiles = [];
    /// Row by row; null leaves a gap.
    List<RuneData?> cells = [];
    ScrollRect list = null!;
    RectTransform content = null!, arrow = null!;
    Text emptyText = null!;
    /// Behind the rows of groups in view.
    Image[] stripes = [];
    float columnStep;
    /// The details are below it.
    int openRow = int.MaxValue;

    /// The screen fills them when a rune is chosen.
    public RectTransform Details { get; private set; } = null!;
    public RuneData? Selected { get; private set; }
    /// What the screen adds to a tile that has got a rune.
    public Action<RuneItem>? Dress;
    /// In place of choosing the rune.
    public Action<RuneData>? OnTapped;
    /// Null when the details close.
    public event Action<RuneData?>? OnSelected;

    float ViewHeight => list.Viewport.Size.Y;
    int Rows => (cells.Count + Columns - 1) / Columns;
    int Capacity => ((int)MathF.Ceiling(ViewHeight / RowStep) + 1) * Columns;
    float TopOf(int row) => row * RowStep + (row > openRow ? Details.Size.Y : 0);
    float ColumnX(int column) => (column - (Columns - 1) / 2f) * columnStep;

    /// Details stay open for a rune that is still there.
    public void Show(IEnumerable<RuneData> runes) => ShowCells([.. runes]);

    /// Each group of equal runes begins a row, and what two of them become ends it.
    public void ShowGroups(List<List<RuneData>> groups)
    {
        if (stripes.Length == 0)
        {
            stripes = [.. Enumerable.Range(0, Capacity / Columns).Select(_ => content.Picture("kit/row", 0, 0, content.Size.X, RowStep - 10))];
            foreach (var stripe in stripes) stripe.Transform.SetAsFirst();
        }
        ShowCells([.. groups.SelectMany(RowsOf)]);
    }

    /// The last column is kept for the outcome.
    static IEnumerable<RuneData?> RowsOf(List<RuneData> group) => group.Chunk(Columns - 1).SelectMany(row =>
        row.Concat(Enumerable.Repeat<RuneData?>(null, Columns - 1 - row.Length)).Append(row[^1] == group[^1] ? new(Outcome, row[0].RuneSettings, row[0].Level + 1) : null));

    void ShowCells(List<RuneData?> shown)
    {
        cells = shown;
        emptyText.GameObject.SetActive(cells.Count == 0);
        if (Selected != null && !cells.Contains(Selected)) Select(null);
        else Arrange();
    }

    public void Select(RuneData? rune)
    {
        if (Selected is { } seen && seen != rune) seen.IsNew = false;
        Selected = rune;
        OnSelected.Raise(rune);
        Arrange();
        if (rune == null) return;
        Tweens.Complete(Details);
        Details.LocalScale = new(1, 0, 1);
        Details.ScaleYTo(1, UnfoldTime).Unscaled().Id(Details);
        float bottom = TopOf(openRow) + RowStep + Details.Size.Y;
        if (content.AnchoredPosition.Y < bottom - ViewHeight) ScrollTo(bottom - ViewHeight);
    }

    void Tile_OnClick(BaseButton tile)
    {
        var tapped = ((RuneItem)tile).AssignedRuneData!;
        // One that has been fused away still glows for a moment.
        if (RunesManager.Instance.GetRuneDataById(tapped.RuneId) == null) return;
        if (OnTapped != null) OnTapped(tapped);
        else Select(tapped == Selected ? null : tapped);
    }

    /// By a tap on its empty ground.
    public void CloseDetailsOn(Transform area)
    {
        var ground = area.TapArea<BaseButton>();
        ground.Transform.SetAsFirst();
        (ground.findScrollRect, ground.enabledAudio) = (true, AudioItem.NONE);
        ground.OnClick += () => { if (Selected != null) Select(null); };
    }

    void Arrange()
    {
        int chosen = Selected == null ? -1 : cells.IndexOf(Selected);
        openRow = chosen < 0 ? int.MaxValue : chosen / Columns;
        Details.GameObject.SetActive(chosen >= 0);
        content.SetHeight(TopOf(Rows));
        if (chosen >= 0)
        {
            Details.AnchoredPosition = new(0, -TopOf(openRow) - RowStep - Details.Size.Y / 2);
            arrow.SetAnchoredPositionX(ColumnX(chosen % Columns));
        }
        Renew();
    }

    protected override void OnUpdate()
    {
        int needed = Math.Min(Capacity, cells.Count);
        if (tiles.Count >= needed) return;
        for (int i = 0; i < TilesPerFrame && tiles.Count < needed; i++)
        {
            var tile = RuneItem.Build(content).Hidden();
            tile.OnClickButton += Tile_OnClick;
            tiles.Add(tile);
        }
        Fill(false);
    }

    /// Something about the runes has changed.
    public void Renew() => Fill(true);

    /// Tiles that have left the view come back with other runes.
    void Fill(bool isRenewed)
    {
        float top = content.AnchoredPosition.Y;
        int row = (int)(top / RowStep);
        if (row > openRow) row = Math.Max(openRow, (int)((top - Details.Size.Y) / RowStep));
        row = Math.Max(0, row);
        for (int i = 0; i < stripes.Length; i++)
        {
            stripes[i].GameObject.SetActive(row + i < Rows);
            stripes[i].Rectangle.AnchoredPosition = new(0, -TopOf(row + i) - RowStep / 2);
        }
        int first = row * Columns;
        for (int i = first; i < first + Capacity; i++) if (i % Capacity < tiles.Count) Fill(tiles[i % Capacity], i, isRenewed);
    }

    void Fill(RuneItem tile, int index, bool isRenewed)
    {
        var rune = index < cells.Count ? cells[index] : null;
        tile.GameObject.SetActive(rune != null);
        if (rune == null) return;
        tile.Rectangle.AnchoredPosition = new(ColumnX(index % Columns), -TopOf(index / Columns) - RowStep / 2);
        if (!isRenewed && tile.AssignedRuneData == rune) return;
        tile.SetRune(rune);
        tile.UpdateNotification(rune.IsNew);
        tile.SetSelectedBackground(rune == Selected ? Color.White : null);
        Dress.Raise(tile);
    }

    /// Null when the rune is out of view.
    public RuneItem? TileOf(RuneData rune) => tiles.Find(t => t.GameObject.ActiveSelf && t.AssignedRuneData == rune && IsInView(-t.Rectangle.AnchoredPosition.Y));

    bool IsInView(float middle) => MathF.Abs(middle - content.AnchoredPosition.Y - ViewHeight / 2) <= (ViewHeight - RuneItem.Height) / 2;

    void ScrollTo(float offset)
    {
        Tweens.Kill(content);
        list.StopMoving();
        content.AnchorYTo(Math.Clamp(offset, 0, MathF.Max(0, content.Size.Y - ViewHeight)), ScrollTime).Unscaled().Id(content);
    }

    /// Brings the first of these into view, then those that can be seen glow.
    public void PointOut(IReadOnlyCollection<long> ids)
    {
        int first = cells.FindIndex(r => r != null && ids.Contains(r.RuneId));
        if (first < 0) return;
        ScrollTo(TopOf(first / Columns));
        Tweens.AfterReal(ScrollTime, () => Glow(ids)).Id(this);
    }

    public void Glow(IReadOnlyCollection<long> ids, bool isFading = false)
    {
        foreach (var tile in tiles) if (tile.GameObject.ActiveSelf && ids.Contains(tile.AssignedRuneData!.RuneId)) tile.SetGlowEffect(isFading);
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        Tweens.Kill(content);
        Tweens.Kill(Details);
    }

    /// `x` and `y` are the middle of its upper edge.
    public static RuneGrid Build(Transform parent, float x, float y, float width, float height, float detailsHeight = 0)
    {
        var list = parent.ScrollList(x, y, width, height, out var content);
        var grid = list.GameObject.Add<RuneGrid>();
        (grid.list, grid.content, grid.columnStep) = (list, content, width / Columns);
        grid.emptyText = list.Transform.Label(Language.Get("UI_RUNE_NONE", "game"), 0, -140, TextKind.Words, Palette.Soft, width: width - 100, height: 100).Hidden();
        var details = content.Picture("kit/row", 0, 0, width - 8, detailsHeight);
        details.TakesInput = true;
        grid.Details = details.Hidden().Rectangle;
        grid.arrow = grid.Details.Picture("kit/tab-mark", 0, detailsHeight / 2 + 6, 60, 26).Rectangle;
        grid.arrow.LocalScale = new(1, -1, 1);
        list.OnValueChanged += _ => grid.Fill(false);
        grid.CloseDetailsOn(list.Transform);
        return grid;
    }
}
