/*
 * Makes the running program the user's handler for the game's links: through the registry on
 * Windows, through a desktop entry and xdg-mime on Linux, and not at all elsewhere. Register reads
 * GameEngine.Current, so an engine must exist. If writing fails, it logs that and the game goes
 * on. A clicked link then arrives as an argument, which DesktopOptions.Parse recognises with
 * IsOurs.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.Versioning;
using Microsoft.Win32;
using Trovanites.Game;

namespace Trovanites.Desktop;

/// Tells the system, for this user only, that links like trovanites://gift/CODE are ours. On a Mac only an installed application can.
static class LinkScheme
{
    const string Name = DeeplinkManager.Scheme, Entry = Name + "-links.desktop";

    public static bool IsOurs(string argument) => argument.StartsWith(Name + ":", StringComparison.OrdinalIgnoreCase);

    /// Not for scripts and other players' folders: the link would start the game without them.
    public static void Register()
    {
        if (GameEngine.Current.Options.Stepped || Application.DataFolder != DesktopOptions.UsualFolder) return;
        // An unknown path becomes empty, and under the dotnet host it is that of dotnet. Both fail
        // the name test below.
        string program = Environment.ProcessPath ?? "";
        // Others would need quoting of several kinds.
        if (!Path.GetFileNameWithoutExtension(program).Equals(Name, StringComparison.OrdinalIgnoreCase) || program.AsSpan().ContainsAny("\"`$%\n")) return;
        try
        {
            if (OperatingSystem.IsWindows()) WriteRegistry(program);
            else if (OperatingSystem.IsLinux()) WriteEntry(program, Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "applications"));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or Win32Exception) { Log.Info($"Gift links won't start the game: {e.Message}"); }
    }

    [SupportedOSPlatform("windows")]
    static void WriteRegistry(string program)
    {
        using var scheme = Registry.CurrentUser.CreateSubKey(@"Software\Classes\" + Name);
        scheme.SetValue("", "URL:Trovanites");
        // Windows knows a link scheme by the presence of this value, not by its content.
        scheme.SetValue("URL Protocol", "");
        using var command = scheme.CreateSubKey(@"shell\open\command");
        // The quotes keep a path with spaces whole and the link a single argument.
        command.SetValue("", $"\"{program}\" \"%1\"");
    }

    static void WriteEntry(string program, string folder)
    {
        string file = Path.Combine(folder, Entry), entry = $"""
            [Desktop Entry]
            Type=Application
            Name=Trovanites
            Exec="{program}" %u
            NoDisplay=true
            MimeType=x-scheme-handler/{Name};

            """;
        // A program that was moved has another Exec line and is entered again; otherwise no
        // process is started.
        if (File.Exists(file) && File.ReadAllText(file) == entry) return;
        Directory.CreateDirectory(folder);
        File.WriteAllText(file, entry);
        // Finds the entry by its file name, so the file comes first. Dispose only lets go of the
        // process and doesn't wait for it.
        Process.Start("xdg-mime", ["default", Entry, "x-scheme-handler/" + Name]).Dispose();
    }
}
