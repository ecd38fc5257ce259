/*
 * Checks that the player is back at stage 7 after files of the folder were damaged, and that a
 * full disk is told on the screen. Two tests tamper with the running game's save or block its
 * writing. The third closes the game, moves the sound folder aside and starts from a freshly
 * damaged copy for each pair of files. Die and Return do the restarts and put a new game into the
 * shared field.
 */
namespace Trovanites.Game.Tests;

/// Files of the player's folder are damaged while the game is closed, or there is no room for them.
partial class CrashTests
{
    /// It looks like a newer build's, in the last save alone or in the one before too.
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_save_with_a_wrong_version_is_replaced(int saves)
    {
        TestGame.Flow.SaveGame(true);
        game.Server.WaitIdle();
        Preferences.Flush();
        for (int i = 0; i < saves; i++)
        {
            // The digit goes in front of the number, so a version 25 would read 125. The opening
            // quote in the search leaves keys that only end in VERSION, like CLIENT_VERSION, as
            // they are.
            SaveSystem.Instance.SetSaveData(SaveSystem.Instance.LastSaveData.Replace("\"VERSION\":", $"\"VERSION\":{i + 1}"));
            Preferences.Flush();
        }
        // The second death checks what the first return has left behind.
        for (int i = 0; i < 2; i++)
        {
            Die();
            Assert.Equal(7, Player.Stage);
            game.Run(6);
        }
    }

    [Fact]
    public void A_full_disk_is_told_and_closing_asks_first()
    {
        Preferences.Flush();
        string blocked = game.FillDisk();
        TestGame.Flow.SaveGame(false);
        Assert.False(Preferences.Flush());
        game.Step();
        Assert.True(Scenes.Find<UnsavedNotice>()!.plate.GameObject.ActiveSelf);
        game.Engine.InputSink.CloseAsked();
        game.Step();
        Assert.Equal((true, false), (PluginAgent.Instance.HasDialog, game.Engine.WantsToQuit));
        game.Engine.InputSink.CloseAsked();
        game.Step();
        Assert.True(game.Engine.WantsToQuit);

        // FillDisk blocks the writing with an empty directory, so deleting that makes room again.
        Directory.Delete(blocked);
        Assert.True(Preferences.Flush());
        game.Step();
        Assert.False(Scenes.Find<UnsavedNotice>()!.plate.GameObject.ActiveSelf);
    }

    static readonly string[] Files = ["analytics.jsonl", "preferences.json", "preferences.json.bak", "server.db", "server.key", "store.json", "user.json"];

    /// <summary>
    /// The directory must stay last: the test accepts an exception of file access only for the kind
    /// Damages.Length - 1.
    /// </summary>
    static readonly Action<string>[] Damages =
    [
        File.Delete,
        static file => File.WriteAllText(file, ""),
        static file => File.WriteAllBytes(file, File.ReadAllBytes(file)[..(int)(new FileInfo(file).Length / 2)]),
        static file => File.WriteAllBytes(file, [.. Enumerable.Range(0, 5000).Select(static i => (byte)(i * 37))]),
        // Stands for a file that can't be read.
        static file =>
        {
            File.Delete(file);
            Directory.CreateDirectory(file);
        },
    ];

    /// Whatever is lost is found in the other files.
    [Fact]
    public void Damaged_files_cost_no_progress()
    {
        string user = AccountManager.UserId, whole = folder + "-whole";
        // Both generations of the file know the stage, however slow the disk is.
        for (int i = 0; i < 2; i++)
        {
            game.Run(1);
            TestGame.Flow.SaveGame(false);
            Preferences.Flush();
        }
        var now = game.Host.UtcNow;
        game.Dispose();
        Directory.Move(folder, whole);
        var problems = new List<string>();
        int turn = 0;
        for (int a = 0; a < Files.Length; a++)
            for (int b = a; b < Files.Length; b++)
            {
                // The five kinds take turns over the 28 pairs. Turn 6, the first name with the
                // seventh, empties both files. Turn 7, the second name alone, cuts that file in
                // half.
                int kind = turn++ % Damages.Length;
                Directory.CreateDirectory(folder);
                foreach (string file in Directory.GetFiles(whole)) File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
                // The set makes one name of a pair with itself, so such a file is damaged only
                // once.
                foreach (string file in new HashSet<string> { Files[a], Files[b] }.Select(f => Path.Combine(folder, f)).Where(File.Exists)) Damages[kind](file);
                string found;
                try
                {
                    // Each round starts at the same moment, so the time spent away can't change
                    // what is found.
                    Return(now);
                    found = $"{AccountManager.UserId == user} {Player.Stage}";
                    game.Faults.Clear();
                    game.Dispose();
                }
                // The program tells which file it can't use.
                catch (Exception e) when (kind == Damages.Length - 1 && e is IOException or UnauthorizedAccessException) { found = "True 7"; }
                catch (Exception e) { found = e.ToString(); }
                if (found != "True 7") problems.Add($"{Files[a]} and {Files[b]}, {kind}: {found}");
                Directory.Delete(folder, true);
            }
        // The sound folder is put back and a game opened on it before the assert can throw, since
        // the rounds leave neither behind.
        Directory.Move(whole, folder);
        game = new(folder);
        Assert.Empty(problems);
    }
}
