namespace Trovanites.Game;

/// Puts its items into equal cells, row by row from the upper left corner. A gap may open below the row of a chosen one.
public sealed class CustomGridLayout : Component
{
    public Vector2 cellSize, spacing;
    public Border paddings;
    readonly List<RectTransform> gridItems = [];

    public IReadOnlyList<RectTransform> GridItems => gridItems;

    public void AddGridItem(RectTransform item) => gridItems.Add(item);
    public void InsertGridItem(RectTransform item, int index) => gridItems.Insert(index, item);
    public void RemoveGridItem(RectTransform item) => gridItems.Remove(item);
    public void ClearGridItems() => gridItems.Clear();

    protected override void OnStart() => ArrangeGridItems();

    int Columns => Math.Min((int)MathF.Floor((Rectangle.Size.X + spacing.X) / (spacing.X + cellSize.X)), gridItems.Count);

    public void ArrangeGridItems() => Arrange(0, int.MaxValue);

    /// Rows below the one of `selectedItemRect` move down.
    public void ArrangeGridItems(float extraItemHeight, RectTransform? selectedItemRect)
    {
        int index = selectedItemRect == null ? 0 : gridItems.IndexOf(selectedItemRect);
        if (Columns > 0) Arrange(extraItemHeight, index / Columns);
    }

    void Arrange(float extra, int selectedRow)
    {
        int columns = Columns;
        if (columns <= 0) return;
        for (int i = 0; i < gridItems.Count; i++)
        {
            int row = i / columns;
            float y = -paddings.Top - (spacing.Y + cellSize.Y) * row;
            gridItems[i].Anchor(0, 1).Pivot = new(0, 1);
            gridItems[i].AnchoredPosition = new(paddings.Left + (cellSize.X + spacing.X) * (i % columns), row > selectedRow ? y - extra : y);
        }
    }

    /// The height for so many items; the width stays.
    public void SetContentSize(int itemCount, int columnCount)
    {
        int rows = (itemCount + columnCount - 1) / columnCount;
        Rectangle.SetHeight(cellSize.Y * rows + spacing.Y * (rows - 1) + paddings.Top + paddings.Bottom);
        ArrangeGridItems();
    }
}
