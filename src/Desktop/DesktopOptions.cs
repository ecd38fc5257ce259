namespace Trovanites.Desktop;

/// What the command line sets.
public sealed record DesktopOptions
{
    public int Width = 540, Height = 960;
    /// Without a size of the player's own the window is as much larger as his display shows everything.
    public bool FollowsDisplay = true;
    /// Saves and options; finished pictures lie beside those of the usual place.
    public string DataFolder = UsualFolder;
    public string? Script;
    /// Of our own scheme, from wherever the player has clicked it.
    public string? Link;
    /// Shows a script's run in a window at its true pace.
    public bool Watch;
    public bool WantsHelp;
    /// Nothing to see, to hear or to wait for.
    public bool IsHidden => Script != null && !Watch;

    /// Only its name: who uses it makes it.
    public static string UsualFolder { get; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Trovanites");
    public static string PictureFolder => Path.Combine(UsualFolder, "pictures");

    /// What lies beside the program. Each system adds to the names in its own way.
    static readonly string[] Company = ["fonts", "SDL3.", "SkiaSharp.", "HarfBuzzSharp.", "e_sqlite3."];

    /// The folder `content` beside the program or above it.
    public static string ContentFolder
    {
        get
        {
            for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
                if (Directory.Exists(Path.Combine(folder.FullName, "content", "art"))) return Path.Combine(folder.FullName, "content");
            throw Alone;
        }
    }

    /// Started from inside the packed folder, or dragged to the desktop, the program looks like the whole game.
    static StartException Alone => new("The rest of the game is missing here. Unpack the whole folder and start the game in it.");

    public static void RequireWholeFolder()
    {
        _ = ContentFolder;
        string?[] beside = [.. Directory.GetFileSystemEntries(AppContext.BaseDirectory).Select(Path.GetFileName)];
        if (!Company.All(name => beside.Any(file => file!.Contains(name)))) throw Alone;
    }

    public const string Usage = """
        --size 540x960   size of the window
        --data FOLDER    where saves and options lie
        --script FILE    plays a script without a window, as fast as it can
        --watch          shows the script's run in a window
        trovanites://gift/CODE   opens a gift link, also in the game that already runs
        """;

    public static DesktopOptions Parse(string[] args)
    {
        // The system puts a link first. Whatever else comes with it may be the sender's.
        if (args is [var first, ..] && LinkScheme.IsOurs(first)) return new() { Link = first };
        var options = new DesktopOptions();
        for (int i = 0; i < args.Length; i++)
        {
            string Value() => ++i < args.Length && args[i] != "" ? args[i] : throw new StartException($"{args[i - 1]} needs a value\n{Usage}");
            switch (args[i])
            {
                case "--size":
                    var size = Value().Split('x');
                    if (size.Length != 2 || !int.TryParse(size[0], out options.Width)
                        || !int.TryParse(size[1], out options.Height) || options.Width < 1 || options.Height < 1)
                        throw new StartException($"--size wants WIDTHxHEIGHT\n{Usage}");
                    options.FollowsDisplay = false;
                    break;
                case "--data": options.DataFolder = Path.GetFullPath(Value()); break;
                case "--script": options.Script = Value(); break;
                case "--help": options.WantsHelp = true; break;
                case "--watch": options.Watch = true; break;
                case var link when LinkScheme.IsOurs(link): options.Link = link; break;
                default: throw new StartException($"'{args[i]}' is unknown\n{Usage}");
            }
        }
        return options;
    }
}
