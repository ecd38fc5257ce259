/*
 * Tests how sprites are loaded, shared and released through AssetManager, Assets and
 * AssetReferenceSpriteLoader. A load is asked for first and done only when the game is stepped, so
 * the tests look both before and after a step. The one gold reference is shared by its users
 * within a test, and its handle tells whether the picture is still held.
 */
namespace Trovanites.Game.Tests;

public sealed class AssetTests : IDisposable
{
    readonly TestGame game = new();
    readonly AssetReference<Sprite> gold = new("icons/gold");

    public void Dispose() => game.Dispose();

    static Image NewImage() => GameObject.Rect("Image").Add<Image>();

    [Fact]
    public void Pictures_appear_when_loaded_and_go_with_their_last_user()
    {
        Image first = NewImage(), second = NewImage(), gone = NewImage();
        AssetManager.Instance.SetSpriteRefToImages(gold, first, gone);
        Assert.Same(AssetManager.TransparentSprite, first.Sprite);
        gone.GameObject.Destroy();
        Sprite? told = null;
        AssetManager.Instance.LoadSprite(gold, sprite => told = sprite);
        Assert.Null(told);
        game.Step();
        AssetManager.Instance.SetSpriteRefToImages(gold, second);
        Assert.Equal(("icons/gold", "icons/gold", "icons/gold"), (first.Sprite!.Name, second.Sprite!.Name, told!.Name));

        // Three calls took the picture: one for first and gone together, LoadSprite, and one for
        // second. Two images in one call count as one user, and the handle stays valid until the
        // third release.
        for (int users = 3; users > 0; users--)
        {
            Assert.True(gold.Handle!.IsValid);
            AssetManager.Instance.ReleaseAssetRef(gold);
        }
        Assert.False(gold.Handle!.IsValid);
    }

    [Fact]
    public void A_released_load_changes_no_picture_and_a_missing_one_is_told()
    {
        var image = NewImage();
        var old = AssetManager.Instance.LoadSpriteToImages("icons", "gold", image);
        AssetManager.Instance.ReleaseHandle(old);
        // The same image asks for another picture before the first load has finished, so a late
        // result of the released one would show here.
        var wanted = AssetManager.Instance.LoadSpriteToImages("icons", "gem", image);
        game.Step();
        Assert.Equal(("icons/gem", false), (image.Sprite!.Name, old.IsDone));

        var missing = Assets.Load<Sprite>("icons/dragon");
        game.Step();
        Assert.Equal((true, null), (missing.IsDone, missing.Result));
        Assert.Single(game.Missing);
        wanted.Release();
    }

    [Fact]
    public void A_sprite_is_loaded_while_it_is_shown()
    {
        var owner = new GameObject("Drop");
        var (renderer, loader) = Templates.Build(() =>
        {
            var renderer = owner.Add<SpriteRenderer>();
            var loader = owner.Add<AssetReferenceSpriteLoader>();
            loader.assetReference = gold;
            return (renderer, loader);
        });
        owner.SetActive(false);
        game.Step();
        Assert.False(gold.Handle!.IsValid);

        owner.SetActive(true);
        game.Step();
        Assert.Equal("icons/gold", renderer.Sprite!.Name);
        loader.SetTempAssetReference(new("icons/gem"));
        loader.SetTempAssetReference(new("icons/soul"));
        game.Step(2);
        Assert.Equal(("icons/soul", false), (renderer.Sprite!.Name, gold.Handle!.IsValid));
        // Off, on and destroyed within one step: a load begun in between has to be given back too.
        owner.SetActive(false);
        owner.SetActive(true);
        owner.Destroy();
        game.Step();
        Assert.False(gold.Handle!.IsValid);
    }
}
