/*
 * Checks the layout of scrolling lists and grids. The pooled list is scrolled to several positions
 * and compared with row places worked out by hand, a list under a button is moved right after
 * clicks, and a grid is arranged with and without a gap. Expected places follow from cell size,
 * spacing and padding, so a change to any of these changes the numbers below.
 */
using System.Numerics;

namespace Trovanites.Game.Tests;

public sealed class ListTests : UITest
{
    [Fact]
    public void A_long_list_shows_the_right_rows_with_few_items()
    {
        var scroll = canvas.ScrollList(0, 275, 600, 550, out var content);
        var list = scroll.GameObject.Add<ScrollViewListPooling>();
        (list.scrollRect, list.content, list.itemHeight, list.itemSpacing, list.topPadding) = (scroll, content, 100, 10, 30);
        // A row takes 110 with its spacing, so a view of 550 spans five of them, and a sixth comes
        // in when the top one is cut off.
        Assert.Equal(6, list.AmountToInstantiate);
        for (int i = 0; i < list.AmountToInstantiate; i++) list.AddItem(content.Group("Row", 0, 0, 600, 100));
        var shown = new Dictionary<RectTransform, int>();
        // The callback notes which row each item shows last, so an item that is reused overwrites
        // its former row.
        list.SetListViewData(40, (item, data) => shown[item] = data);
        Assert.Equal(30 + 40 * 110 - 10, content.Size.Y);
        // The positions mix long jumps with a small step back, so items have to be refilled in
        // both directions.
        foreach (float position in (float[])[1, 0.93f, 0.4f, 0.41f, 0, 1])
        {
            scroll.NormalizedPosition = position;
            game.Step(2);
            float top = content.AnchoredPosition.Y;
            for (int row = 0; row < 40; row++)
            {
                float upper = 30 + row * 110 - top;
                // Rows wholly outside the view are skipped, as no item needs to show them. Each of
                // the others must be held by exactly one item, or Single throws.
                if (upper + 100 <= 0 || upper >= 550) continue;
                var item = shown.Single(s => s.Value == row).Key;
                Assert.Equal(-30 - row * 110, item.AnchoredPosition.Y);
                Assert.True(item.GameObject.ActiveSelf);
            }
        }
        list.SetListViewData(2, (item, data) => shown[item] = data);
        // With two rows left, the spare items must be hidden and not go on showing old rows.
        Assert.Equal(2, shown.Keys.Count(static i => i.GameObject.ActiveSelf));
    }

    /// Where a second click would do nothing.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_list_is_turned_and_drawn_right_after_a_click(bool isDrawn)
    {
        var scroll = canvas.ScrollList(0, 0, 600, 550, out var content);
        content.SetHeight(2000);
        int clicks = 0;
        var button = content.TapArea<BaseButton>();
        button.findScrollRect = true;
        button.OnClick += () => clicks++;
        // Of three quick taps only the first clicks. The list has to move even while the button is
        // refusing further clicks.
        for (int i = 0; i < 3; i++) game.TapAt(default);
        Assert.Equal(1, clicks);
        var (hand, place) = (game.Engine.InputSink, Camera.Canvas.WorldToScreen(default));
        if (isDrawn)
        {
            hand.PointerPressed(place);
            hand.PointerMoved(place + new Vector2(0, 300));
            hand.PointerReleased(place + new Vector2(0, 300));
        }
        else hand.WheelTurned(place, -3);
        game.Run(0.3);
        // The content can travel 2000 - 550 = 1450, so a position of 0.9 or less means that it
        // moved by at least 145.
        Assert.InRange(scroll.NormalizedPosition, 0, 0.9f);
    }

    [Fact]
    public void A_grid_fills_rows_and_opens_a_gap_below_the_chosen_one()
    {
        var grid = canvas.Group("Grid", 0, 0, 500, 500).GameObject.Add<CustomGridLayout>();
        (grid.cellSize, grid.spacing, grid.paddings) = (new(100, 100), new(10, 10), new(5, 20, 0, 30));
        for (int i = 0; i < 9; i++) grid.AddGridItem(grid.Transform.Group("Cell"));
        grid.ArrangeGridItems();
        // Four cells and their gaps take 430 of the 500, and a fifth wouldn't fit. Item 5 is
        // therefore the second cell of the second row, one step of 110 right and down from the
        // padding.
        Assert.Equal(new Vector2(5 + 110, -20 - 110), grid.GridItems[5].AnchoredPosition);
        grid.ArrangeGridItems(200, grid.GridItems[6]);
        // Item 6 lies in the second row, so only the third row moves: -20 - 220 - 200 = -440.
        Assert.Equal([-20, -130, -440], grid.GridItems.Select(static i => i.AnchoredPosition.Y).Distinct());
        // Ten items in four columns need three rows. The 50 in the expected height is the upper
        // padding of 20 plus the lower one of 30, and the gap of 200 isn't included.
        grid.SetContentSize(10, 4);
        Assert.Equal(3 * 100 + 2 * 10 + 50, grid.Rectangle.Size.Y);
    }
}
