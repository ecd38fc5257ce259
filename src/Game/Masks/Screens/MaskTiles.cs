/*
 * Keeps unused mask tiles so that grids under the same ScrollRect can share them. Of finds the
 * pool on that ScrollRect or adds it there; Take hands out a spare or builds a tile, and Return
 * empties and hides it for the next Take.
 */
namespace Trovanites.Game;

/// Spare tiles of all grids in one list.
sealed class MaskTiles : Component
{
    readonly Stack<SmallMaskInfoItem> spares = [];

    public ScrollRect Scroll { get; private set; } = null!;
    public bool HasSpare => spares.Count > 0;

    public static MaskTiles Of(MaskGrid grid)
    {
        // The grid must lie inside a ScrollRect.
        var scroll = grid.GameObject.GetInParents<ScrollRect>()!;
        if (scroll.Get<MaskTiles>() is { } known) return known;
        var made = scroll.GameObject.Add<MaskTiles>();
        made.Scroll = scroll;
        return made;
    }

    public SmallMaskInfoItem Take(Transform parent, Vector2 size)
    {
        // `size` counts only for a new tile; a spare keeps the size it was built with.
        if (!spares.TryPop(out var tile)) return SmallMaskInfoItem.Build(parent, width: size.X, height: size.Y);
        tile.Transform.SetParent(parent, keepWorld: false);
        tile.GameObject.SetActive(true);
        return tile;
    }

    public void Return(SmallMaskInfoItem tile)
    {
        // Emptying it also stops it listening to its old mask.
        tile.HideMainPart();
        tile.GameObject.SetActive(false);
        spares.Push(tile);
    }
}
