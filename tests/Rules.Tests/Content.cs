namespace Trovanites.Rules.Tests;

static class Content
{
    public static readonly string Folder = Find();
    public static GameContent Game => GameContent.Load(Folder);

    static string Find()
    {
        string? folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "content", "settings"))) folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("content");
        return Path.Combine(folder, "content");
    }
}
