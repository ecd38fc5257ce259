/*
 * Reads the rigs, effects and sound names of the real content folder through an engine set to it.
 * Faults are gathered in one list, so a single run names all that were collected instead of
 * stopping at the first.
 */
namespace Trovanites.Engine.Tests;

/// Everything in the real content folder can be read.
public class ContentTests
{
    static readonly string Folder = GameFiles.Content;

    [Fact]
    public void All_figures_effects_and_sounds_are_sound()
    {
        _ = new GameEngine(new HeadlessHost(), new() { Stepped = true, ContentFolder = Folder });
        var faults = new List<string>();
        // Subscribed before anything is read, so that what the loaders merely log as missing also
        // fails the test.
        Log.OnLine += (type, message, _) => { if (type is LogType.Missing) faults.Add(message); };
        // Only `InvalidDataException` is collected; another exception ends the test at once.
        foreach (string file in Directory.EnumerateFiles(Path.Combine(Folder, "rigs"), "rig.json", SearchOption.AllDirectories))
            try { RigData.Load(Path.GetRelativePath(Path.Combine(Folder, "rigs"), Path.GetDirectoryName(file)!)); } catch (InvalidDataException e) { faults.Add(e.Message); }
        foreach (var (name, settings) in ContentTable.Read<ParticleSettings>(Folder, "effects"))
            foreach (string picture in settings.Pictures)
                if (Art.In(Folder).Find(picture) == null) faults.Add($"effects: {name}: there is no picture '{picture}'");
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.NotEmpty(SoundLibrary.In(Folder).Names);
    }
}
