namespace Trovanites;

/// The game's own files, for the tests and tools of this folder.
static class GameFiles
{
    static readonly string root = Root(AppContext.BaseDirectory);

    public static readonly string Content = Path.Combine(root, "content"), Code = Path.Combine(root, "src", "Game");

    static string Root(string from) => Directory.Exists(Path.Combine(from, "content", "settings")) ? from : Root(Path.GetDirectoryName(from)!);

    /// For changes. `folder` becomes a content folder that has nothing else.
    public static void CopySettings(string folder)
    {
        Directory.CreateDirectory(Path.Combine(folder, "settings", "server"));
        foreach (string file in Directory.GetFiles(Path.Combine(Content, "settings"), "*", SearchOption.AllDirectories))
            File.Copy(file, Path.Combine(folder, Path.GetRelativePath(Content, file)), true);
    }

    /// Writes `to` where `from` first stands.
    public static void EditSettings(string folder, string file, string from, string to)
    {
        string path = Path.Combine(folder, "settings", file + ".json"), text = File.ReadAllText(path);
        int at = text.IndexOf(from);
        File.WriteAllText(path, text[..at] + to + text[(at + from.Length)..]);
    }
}
