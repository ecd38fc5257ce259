/*
 * Checks that the server keeps a player's goods when its process is killed, its files are damaged
 * or deleted, or the clock jumps. The tests work in a temporary folder that holds the database,
 * its dated copies and the key, and damage those files between two runs of `TestServer`. After
 * reopening they compare gems, dust, masks and the user's id with what was there before. A folder
 * serves one server at a time, so each must be disposed or restarted before its files are handled
 * or another one opens them.
 */
using System.Diagnostics;
using System.Text.Json;

namespace Trovanites.GameServer.Tests;

public sealed class CrashTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("crash").FullName;
    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData(11)]
    [InlineData(87)]
    public void Every_answered_action_is_booked_once_and_none_half(int endAfter)
    {
        CloudUser user;
        // The block ends before the other process starts, because a folder that is still in use is
        // refused.
        using (var server = new TestServer(folder))
        {
            user = server.User;
            server.Set(turn => (turn.Player.gems, turn.Player.maskDust) = (1_000_000, 1_000_000));
        }

        List<string> answered = [];
        // Starts this same program again with the folder and the session as arguments. It writes
        // one line for each action that the server has answered.
        using (var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [folder, user.sessionToken!]) { RedirectStandardOutput = true })!)
        {
            while (answered.Count < endAfter && game.StandardOutput.ReadLine() is { } line) answered.Add(line);
            // Killed without warning, in the middle of its work. Lines still waiting in the pipe
            // were answered too and are read afterwards.
            game.Kill();
            while (game.StandardOutput.ReadLine() is { } line) answered.Add(line);
            game.WaitForExit();
        }
        // Fewer than 200 lines show that the process was cut off and had not run to its end.
        Assert.InRange(answered.Count, endAfter, 199);

        // The log that it leaves belongs to its own file, not to the copy that takes its place.
        string broken = Directory.CreateDirectory(Path.Combine(folder, "broken")).FullName;
        foreach (string file in Directory.GetFiles(folder)) File.Copy(file, Path.Combine(broken, Path.GetFileName(file)));
        // Only the main file goes, so the log next to it stays. The gems must be those from before
        // the purchases, as the copy has them.
        File.Delete(Path.Combine(broken, "server.db"));
        using (var server = new TestServer(broken, user)) Assert.Equal(1_000_000, server.Player.gems);

        using (var server = new TestServer(folder, user))
        {
            var (all, chest) = (TestServer.Content.Server.Chests, TestServer.Content.Server.Chests[ChestsSettings.Refined]);
            // Both counts come from the saved state and not from the answers: gems spent divided
            // by the price give the chests, and the levels of the masks give the upgrades.
            int chests = (int)((1_000_000 - server.Player.gems) / chest.Cost), levels = server.State.Masks.All.Sum(m => m.enhance);
            // One action may have been booked whose answer was never written. After 11 answers
            // there may be 11 or 12 bookings, but neither 10 nor 13.
            Assert.InRange(chests + levels - answered.Count, 0, 1);
            Assert.InRange(chests - answered.Count(a => a == "chest"), 0, 1);
            // The player starts with 9 masks and 1 rune. Points from chests bring further masks,
            // one for each full `PointTarget`, and these are taken off before comparing.
            Assert.Equal((9 + chest.Masks * chests, 1 + chest.Runes * chests), (server.State.Masks.Count - chests * chest.Points / all.PointTarget, server.State.Runes.Count));
            long spent = server.State.Masks.All.Sum(m => m.dust);
            // Dust left plus dust put into masks, less the million from the start, is what the
            // chests gave. It must lie between the least and the most that so many chests can
            // hold.
            Assert.InRange(server.Player.maskDust + spent - 1_000_000, chest.Dust[0] * chests, chest.Dust[1] * chests);
        }
    }

    [Fact]
    public void A_damaged_database_gives_way_to_its_copy()
    {
        using var server = new TestServer(folder);
        // Two values in two runs show that the newest state comes back and not just any earlier
        // one.
        foreach (int gems in (int[])[77, 88])
        {
            server.Restart();
            server.Set(turn => turn.Player.gems = gems);
        }

        // Overwrites the database and the files beside it with zeros while the server is down.
        void Damage() => server.Restart(() =>
        {
            foreach (string file in Directory.GetFiles(folder, "server.db*")) File.WriteAllBytes(file, new byte[10_000]);
        });

        Damage();
        Assert.Equal(88, server.Player.gems);
        Assert.Equal(server.User.objectId, server.Call<CloudUser>("fetchUser").objectId);
        Assert.NotEmpty(Directory.GetFiles(folder, "server.damaged-*"));

        // Now the copies are useless as well. The user must keep his id even so, and starts again
        // with the 9 masks of a new player.
        foreach (string copy in Directory.GetFiles(folder, "server.copy-*")) File.WriteAllText(copy, "no database");
        server.Now = TestServer.Begin.AddDays(2);
        Damage();
        Assert.Equal(server.User.objectId, server.Call<CloudUser>("fetchUser").objectId);
        Assert.Equal(9, server.Load()["masks"]!["owned"]!.AsArray().Count);
    }

    /// It remembers answers as open that the game has seen to since.
    [Fact]
    public void A_copy_takes_nothing_back()
    {
        using var server = new TestServer(folder);
        server.Set(turn => turn.Player.gems = 1000);
        server.Act("deeplink.claimDeeplinkGift", new { giftCode = "MASK-MAKER" });
        server.Act("perks.purchase", new { perkIndex = 1 });
        // The game's own save names the receipts of answers that it has already taken in.
        string Save(IEnumerable<string> receipts) => JsonSerializer.Serialize(new { PLAYER = new { prestige = 0, receipts }, VERSION = 320 });
        server.Now = TestServer.Begin.AddDays(1);
        string earlier = Path.Combine(folder, "earlier");
        // The names sort by date, so the greatest is the newest copy. It is put aside before the
        // game reports its receipts.
        server.Restart(() => File.Copy(Directory.GetFiles(folder, "server.copy-*").Max()!, earlier));
        server.Load(Save(server.Receipts));
        var held = (server.Player.gems, server.Player.maskDust);
        // The game ended without a copy of its own.
        server.Restart(() =>
        {
            // The older copy takes the place of the newest and the database is emptied, so the
            // server wakes up with the state from before the receipts.
            File.Move(earlier, Directory.GetFiles(folder, "server.copy-*").Max()!, true);
            File.WriteAllText(Path.Combine(folder, "server.db"), "");
        });
        // The game names no receipts this time. The goods must neither be granted twice nor be
        // lost, and the gift must stay claimed.
        server.Load(Save([]));
        Assert.Equal(held, (server.Player.gems, server.Player.maskDust));
        Assert.Equal(PlayerActionStatus.ITEM_ALREADY_OWNED, server.Act("deeplink.claimDeeplinkGift", new { giftCode = "MASK-MAKER" }).Status);
    }

    /// Half of a file is what a crash may leave, and mere zeros what a broken disk does.
    static readonly (string Name, Action<string> Do)[] Damages =
    [
        ("missing", File.Delete), ("empty", file => File.WriteAllText(file, "")), ("cut", file => File.WriteAllBytes(file, File.ReadAllBytes(file)[..(int)(new FileInfo(file).Length / 2)])),
        ("a byte short", file => File.WriteAllBytes(file, File.ReadAllBytes(file)[..^1])),
        ("zeros", file => File.WriteAllBytes(file, new byte[new FileInfo(file).Length])), ("garbage", file => File.WriteAllText(file, "{]" + new string('x', 5000))),
    ];

    [Fact]
    public void Any_two_damaged_files_cost_nothing()
    {
        string whole = Directory.CreateDirectory(Path.Combine(folder, "whole")).FullName;
        CloudUser user;
        using (var server = new TestServer(whole))
        {
            user = server.User;
            server.Set(turn => turn.Player.gems = 77);
            // As long as a real one, it takes the file's last pages.
            server.Sealed("syncCurrentRunData", new { version = 320, clientRunDataString = $$"""{"VERSION":320,"HEROES":"{{new string('x', 20_000)}}"}""" });
            server.Buy("trovanites.empress");
            // The restart on another day adds to the files in the folder, so that there is more
            // than one to fall back on.
            server.Now = server.Now.AddDays(1);
            server.Restart();
        }
        string[] files = [.. Directory.GetFiles(whole).Select(f => Path.GetFileName(f)!)];
        // Tells when the server begins to keep more or fewer files, as the pairs below are built
        // from this list.
        Assert.Equal(5, files.Length);
        // The ordering takes each pair once and also each file with itself. Five files make 15
        // pairs, and with six kinds of damage that is 90 folders.
        foreach (var (first, second, damage) in from a in files from b in files where string.CompareOrdinal(a, b) <= 0 from damage in Damages select (a, b, damage))
        {
            string broken = Directory.CreateDirectory(Path.Combine(folder, $"{damage.Name} {first} {second}")).FullName;
            foreach (string file in files) File.Copy(Path.Combine(whole, file), Path.Combine(broken, file));
            // A file paired with itself is damaged once. Without `Distinct` a cut would leave a
            // quarter instead of half.
            foreach (string file in new[] { first, second }.Distinct()) damage.Do(Path.Combine(broken, file));
            using var server = new TestServer(broken, user);
            // The key is read after the server has opened the folder, since its file may be among
            // the damaged ones.
            string proof = LoginCode.Sign(InstallationKey.Get(broken), LoginCode.Owner, user.objectId);
            string session = server.Call<CloudUser>("logInAsOwner", new { userId = user.objectId, proof }).sessionToken!;
            var records = server.Sealed("getPlayerGameData", new { version = 320, clientRunDataString = "" }, session: session)["result"]!;
            // The folder's name tells the damage and both files when this fails.
            Assert.True((long)records["player"]!["gems"]! == 77, Path.GetFileName(broken));
            Assert.NotNull(server.Act("shop.restorePurchases", new { purchasesJson = "[]", service = "", isVerifyOnly = true }).Result);
        }
    }

    [Fact]
    public void Each_day_of_a_long_session_has_its_copy()
    {
        using var server = new TestServer(folder);
        for (int day = 1; day <= 2; day++)
        {
            // The second sync of a day must not make another copy: one stands after the first day
            // and two after the second.
            for (int i = 0; i < 2; i++) server.Sealed("syncCurrentRunData", new { version = 320, clientRunDataString = """{"VERSION":320}""" });
            Assert.Equal(day, Directory.GetFiles(folder, "server.copy-*").Length);
            server.Now = server.Now.AddDays(1);
        }
    }

    [Fact]
    public void Copies_follow_one_another_whatever_the_clock_says()
    {
        using var server = new TestServer(folder);
        string[] Copies() => [.. Directory.GetFiles(folder, "server.copy-*").Select(f => Path.GetFileName(f)!).Order()];
        // A copy with a time in its name, which the new names must still sort after.
        File.WriteAllText(Path.Combine(folder, "server.copy-20211201-101500.db"), "of an earlier build");
        foreach (int years in (int[])[0, 10, 0, -3])
        {
            server.Set(turn => turn.Player.gems++);
            server.Now = TestServer.Begin.AddYears(years);
            server.Restart();
        }
        // The first date moves on by one day from the newest name there is, and only the second is
        // the clock's. So the order holds although the clock went ten years ahead and then back,
        // and three copies are kept.
        Assert.Equal(["server.copy-20211203-20311208.db", "server.copy-20211204-20211208.db", "server.copy-20211205-20181208.db"], Copies());

        server.Restart(() => File.WriteAllText(Path.Combine(folder, "server.db"), ""));
        // Each of the four rounds added one gem, so 4 proves that the last copy was taken, though
        // its clock date is the earliest.
        Assert.Equal(4, server.Player.gems);
        foreach (string file in Directory.GetFiles(folder, "server.*"))
            if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));

        // As on a full disk.
        Directory.CreateDirectory(Path.Combine(folder, "server.copy.new"));
        // A folder now sits where the new copy would be written, so copying fails. The old copies
        // and the player's state must outlast that.
        server.Now = TestServer.Begin;
        server.Restart();
        Assert.Equal((3, 4), (Copies().Length, (int)server.Player.gems));
    }

    [Fact]
    public void Missing_files_are_made_anew()
    {
        using var server = new TestServer(folder);
        // The files are lost one after another: first the database, then the key, and each time
        // the player can still load.
        server.Restart(() => File.Delete(Path.Combine(folder, "server.db")));
        server.Load();
        server.Restart(() => File.Delete(Path.Combine(folder, "server.key")));
        Assert.Equal(0, server.Load()["player"]!["gems"]!.GetValue<int>());
        server.Restart(() => Array.ForEach(Directory.GetFiles(folder), File.Delete));
        // With the whole folder emptied the old session is unknown, but a new login must work at
        // once.
        Assert.Equal(CloudError.InvalidSession, Assert.Throws<CloudException>(() => server.Call("fetchUser")).Error.Code);
        Assert.NotEmpty(server.Call<CloudUser>("logIn", new { authType = "anonymous", authData = new { id = "new" } }).sessionToken!);
    }

    [Fact]
    public void A_second_game_is_told_that_one_is_running()
    {
        using var server = new TestServer(folder);
        // The first server still holds the folder, so the second must fail while it opens and not
        // share the files.
        Assert.Throws<IOException>(() => new TestServer(folder));
    }
}
