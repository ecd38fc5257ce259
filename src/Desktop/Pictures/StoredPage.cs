namespace Trovanites.Desktop;

/// Page `index` of a sheet in the cache. It is sharp only while frames show it; until its pixels are read, a small copy stands in for them.
sealed class StoredPage : TexturePage
{
    readonly int small;
    public readonly string Sheet;
    public readonly int Index;
    /// The last frame that showed it.
    public int Seen;

    public StoredPage(PicturePage page, string sheet, int index) : base(page.Width, page.Height)
    {
        (Sheet, Index) = (sheet, index);
        int width = Width >> PicturePage.Levels, height = Height >> PicturePage.Levels;
        Texture = small = Gl.Texture(PicturePage.Half(width, height, page.Smaller[^1]), width / 2, height / 2);
    }

    public bool IsSharp => Texture != small;

    public void Blur()
    {
        if (IsSharp) Gl.Delete(Texture);
        Texture = small;
    }
}
