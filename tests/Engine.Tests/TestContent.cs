namespace Trovanites.Engine.Tests;

/// A content folder of a test's own, with small empty pictures.
sealed class TestContent : IDisposable
{
    public readonly string Folder = Directory.CreateTempSubdirectory("content").FullName;

    public TestContent Add(string file, string text)
    {
        string path = Path.Combine(Folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        return this;
    }

    /// Each gets a page of its own, so that a draw list tells which was drawn.
    public TestContent Picture(string key, int width = 20, int height = 40)
    {
        Add((key.StartsWith("rigs/") ? "" : "art/") + key + ".svg", $"<svg viewBox=\"0 0 {width} {height}\"/>");
        var sprite = Art.In(Folder).Find(key)!;
        sprite.Region = sprite.Region with { Page = new TexturePage(4, 4) };
        return this;
    }

    public string Drawn(DrawList list)
    {
        var names = Art.In(Folder).Keys().ToDictionary(key => Art.In(Folder).Find(key)!.Region.Page, key => Path.GetFileName(key));
        return string.Join(" ", list.Runs.ToArray().Select(run => names[run.Page]));
    }

    public void Dispose() => Directory.Delete(Folder, true);
}
