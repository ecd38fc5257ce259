namespace Trovanites.Game;

partial class UIManager
{
    const int PooledGems = 20;
    const float GemSize = 220;

    GameObjectPool<Image>? gemObjectPool;

    /// Gems that only show what a window books by itself. All windows share them.
    public GameObjectPool<Image> GemObjectPool => gemObjectPool ??= new(new Template<Image>("gem", static () =>
    {
        var gem = GameObject.Rect("Gem").Add<Image>();
        gem.Sprite = Art.Sprite("icons/gem");
        gem.Rectangle.SizeDelta = new(GemSize);
        return gem;
    }), PooledGems, topLayerUIParent);
}
