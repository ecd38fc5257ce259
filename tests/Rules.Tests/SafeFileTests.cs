/*
 * Checks how SafeFile behaves while its target can't be replaced, which a directory at the file's
 * path brings about on every system. Writes then wait in the background, reads already give the
 * newest text, and the file appears once the path is free. A write that fails must leave neither
 * half a file nor an older text behind.
 */
using System.Buffers;
using Trovanites.Files;

namespace Trovanites.Rules.Tests;

public class SafeFileTests
{
    /// As on Windows while somebody reads it.
    [Fact]
    public void A_file_that_cant_be_replaced_yet_holds_nobody_up()
    {
        string folder = Directory.CreateTempSubdirectory("trovanites-").FullName, file = Path.Combine(folder, "file");
        Directory.CreateDirectory(file);
        // The task is not awaited, as it can't end before the directory is gone.
        SafeFile.Write(file, "one");
        // Also while he reads the new one.
        File.Delete(file + ".new");
        // Now the path beside the file is blocked too, so the second text can be put down in
        // neither place.
        Directory.CreateDirectory(file + ".new");
        SafeFile.Write(file, "two");
        Assert.True(Directory.Exists(file));
        // Neither path is a file at this moment, so the text can only come from the write that
        // still waits.
        Assert.Equal("two", SafeFile.Read(file));
        foreach (string read in (string[])[file + ".new", file]) Directory.Delete(read);
        // The waiting write tries again by itself; it gets up to 50 x 100 ms = 5 seconds.
        for (int i = 0; i < 50 && !File.Exists(file); i++) Thread.Sleep(100);
        Assert.Equal("two", File.ReadAllText(file));
        Directory.Delete(folder, true);
    }

    /// Its disk is full.
    sealed class NoRoom : MemoryManager<byte>
    {
        /// <summary>
        /// CreateMemory only notes a length of 1 and doesn't call GetSpan, so the exception comes
        /// when the bytes are used, in the middle of the write.
        /// </summary>
        public override Memory<byte> Memory => CreateMemory(1);
        public override Span<byte> GetSpan() => throw new IOException("No room");
        public override MemoryHandle Pin(int elementIndex = 0) => default;
        public override void Unpin() { }
        protected override void Dispose(bool disposing) { }
    }

    [Fact]
    public async Task Half_a_file_never_takes_the_place_of_one_that_is_waited_for()
    {
        string folder = Directory.CreateTempSubdirectory("trovanites-").FullName, file = Path.Combine(folder, "file");
        Directory.CreateDirectory(file);
        Task[] writes = [SafeFile.Write(file, "one"), SafeFile.Write(file, new NoRoom().Memory)];
        Directory.Delete(file);
        // The first write fails as well, although its own text was fine: the later one took its
        // place and broke.
        foreach (var write in writes) await Assert.ThrowsAnyAsync<IOException>(() => write);
        Assert.Empty(Directory.GetFiles(folder));
        // A later one gets there.
        await SafeFile.Write(file, "two");
        Assert.Equal("two", File.ReadAllText(file));
        Directory.Delete(folder, true);
    }
}
