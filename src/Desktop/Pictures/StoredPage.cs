namespace Trovanites.Desktop;

/// Page `index` of a sheet in the cache. It has a texture only while frames show it.
sealed class StoredPage(PicturePage page, string sheet, int index) : TexturePage(page.Width, page.Height)
{
    public readonly string Sheet = sheet;
    public readonly int Index = index;
    /// The last frame that showed it.
    public int Seen;
}
