/*
 * Pairs a sprite with the path and bytes of its drawing.
 */
namespace Trovanites.Desktop;

sealed record PictureFile(string Path, Sprite Sprite, byte[] Text)
{
    public static PictureFile Of(Art art, string key) => new(art.FileOf(key), art.Find(key)!, File.ReadAllBytes(art.FileOf(key)));
}
