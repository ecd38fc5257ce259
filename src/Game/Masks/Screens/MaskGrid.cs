/*
 * Lays a sorted list of masks out in a grid inside a scroll view and keeps tiles just for the
 * cells near the viewport. Show takes a new list, sets the height and gives back the old tiles;
 * Fill then takes tiles for the cells that InView reports, and runs again on each late update to
 * follow scrolling. Add and Clear are a pair: one takes a tile and subscribes to it, the other
 * unsubscribes and returns it to MaskTiles.
 */
namespace Trovanites.Game;

/// Masks in lines of four. However many there are, only those in view have tiles.
public sealed class MaskGrid : Component
{
    public const int Columns = 4;
    const int NewTilesPerFrame = 10;
    const float Gap = 10, MoveTime = 0.15f;

    readonly List<(int Cell, SmallMaskInfoItem Tile)> shown = [];
    readonly Dictionary<MaskData, Vector2> placesBefore = [];
    IReadOnlyList<MaskData> masks = [];
    HeroData? hero;
    Vector2 cellSize;
    int cells;
    (int From, int To) filled;
    MaskTiles? tiles;

    /// For marks of its screen: called for each tile that comes into view.
    public Action<SmallMaskInfoItem>? OnTileShown;
    public event Action<SmallMaskInfoItem, MaskData>? OnMaskSelected;

    public IEnumerable<SmallMaskInfoItem> Tiles => shown.Where(static s => s.Tile.MaskData != null).OrderBy(static s => s.Cell).Select(static s => s.Tile);
    /// <summary>
    /// Null when the mask has no tile just now, even if it is in the list, as Find then gives a
    /// default pair.
    /// </summary>
    public SmallMaskInfoItem? TileOf(long maskId) => shown.Find(s => s.Tile.MaskData?.MaskId == maskId).Tile;

    /// `emptyLines` follow the last mask; without them its line ends with it. With `isAnimated` masks glide from their old places.
    public void Show(HeroData ofHero, IReadOnlyList<MaskData> sorted, int emptyLines = 0, bool isAnimated = false)
    {
        // Rounds up to whole lines: 9 masks give (9 + 3) / 4 = 3. One empty line makes that 4
        // lines and 16 cells; with none there are 9 cells.
        int lines = (sorted.Count + Columns - 1) / Columns + emptyLines;
        (hero, masks, cells) = (ofHero, sorted, emptyLines > 0 ? lines * Columns : sorted.Count);
        Rectangle.SetHeight(lines * cellSize.Y);
        placesBefore.Clear();
        foreach (var (_, tile) in shown) if (isAnimated && tile.MaskData is { } mask) placesBefore[mask] = tile.Rectangle.AnchoredPosition;
        Clear(0, 0);
        Fill();
        foreach (var (_, tile) in shown)
        {
            if (tile.MaskData is not { } mask || !placesBefore.TryGetValue(mask, out var before) || before == tile.Rectangle.AnchoredPosition) continue;
            var place = tile.Rectangle.AnchoredPosition;
            tile.Rectangle.AnchoredPosition = before;
            tile.Rectangle.AnchorTo(place, MoveTime).Ease(Ease.OutQuad).Unscaled().Id(tile);
        }
    }

    protected override void OnLateUpdate() => Fill();

    /// Cells that can be seen, and a line more on each side.
    (int From, int To) InView()
    {
        var port = tiles!.Scroll.Viewport;
        float top = 0;
        // Sums the offsets up to the viewport; less the viewport's upper edge, this is how far the
        // grid's upper edge lies above it.
        for (Transform at = Transform; at != port; at = at.Parent!) top += at.LocalPosition.Y;
        top -= port.Rect.Y + port.Size.Y;
        int first = (int)MathF.Floor(top / cellSize.Y) - 1, last = (int)MathF.Ceiling((top + port.Size.Y) / cellSize.Y) + 1;
        return (Math.Clamp(first * Columns, 0, cells), Math.Clamp(last * Columns, 0, cells));
    }

    void Fill()
    {
        if (hero == null) return;
        tiles ??= MaskTiles.Of(this);
        var view = InView();
        if (view == filled) return;
        Clear(view.From, view.To);
        int made = 0;
        for (int cell = view.From; cell < view.To; cell++)
        {
            if (shown.Exists(s => s.Cell == cell)) continue;
            // Only new tiles count towards the limit, not spare ones. Returning here leaves filled
            // at the default that Clear gave it, so the next late update goes on with the missing
            // cells.
            if (!tiles.HasSpare && ++made > NewTilesPerFrame) return;
            Add(cell);
        }
        filled = view;
    }

    void Add(int cell)
    {
        var tile = tiles!.Take(Transform, cellSize - new Vector2(Gap));
        tile.Rectangle.Anchor(0, 1).AnchoredPosition = new((cell % Columns + 0.5f) * cellSize.X, -(cell / Columns + 0.5f) * cellSize.Y);
        tile.AssignedMaskData(cell < masks.Count ? masks[cell] : null, hero);
        tile.OnMaskSelected += Select;
        shown.Add((cell, tile));
        if (tile.MaskData != null) OnTileShown.Raise(tile);
    }

    void Select(SmallMaskInfoItem tile, MaskData mask) => OnMaskSelected.Raise(tile, mask);

    /// All but these cells.
    void Clear(int from, int to)
    {
        filled = default;
        // Backwards, as RemoveAt moves the later entries down.
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            var (cell, tile) = shown[i];
            if (cell >= from && cell < to) continue;
            tile.OnMaskSelected -= Select;
            tiles!.Return(tile);
            shown.RemoveAt(i);
        }
    }

    /// `x` and `y` are the middle of its upper edge, `width` and `height` those of a cell.
    public static MaskGrid Build(Transform parent, float x = 0, float y = 0, float width = SmallMaskInfoItem.Width, float height = SmallMaskInfoItem.Height)
    {
        var place = parent.Group("Masks", x, y, Columns * width);
        // InView takes the grid's own position for its upper edge, which holds only with this
        // pivot.
        place.Pivot = new(0.5f, 1);
        var grid = place.GameObject.Add<MaskGrid>();
        grid.cellSize = new(width, height);
        return grid;
    }
}
