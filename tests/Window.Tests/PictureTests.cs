/*
 * Follows pictures from SVG text to the pages they are drawn from. PictureSheet draws files onto
 * shared pages, PageCache stores finished pages under the sheet's name, and Pictures decides which
 * of them are held in memory while the game runs. The tests check the trimming and placing on a
 * page, the naming of broken files, the refusal of stale or damaged stored pages, and the loading
 * and dropping of a picture as it comes into sight and leaves it.
 */
using System.Buffers;
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text;
using Trovanites.Desktop;

namespace Trovanites.Window.Tests;

[Collection("Window")]
public class PictureTests
{
    /// <summary>
    /// The viewBox has the sprite's size, so one unit inside is one unit of the sprite.
    /// </summary>
    static PictureFile Svg(string name, int width, int height, string inside, float detail = 1) =>
        new($"art/{name}.svg", new Sprite(name, width, height) { Detail = detail },
            Encoding.UTF8.GetBytes($"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}">{inside}</svg>"""));

    [Fact]
    public void Pictures_lose_their_clear_margins_and_keep_their_place()
    {
        PictureFile[] files =
        [
            Svg("corner", 200, 100, """<rect x="120" y="20" width="40" height="30" fill="#FF0000"/>"""),
            Svg("full", 60, 60, """<rect width="60" height="60" fill="#00FF00"/>"""),
            Svg("empty", 50, 50, ""),
            Svg("detailed", 20, 20, """<rect width="20" height="20" fill="#0000FF"/>""", 3),
        ];
        // At a scale of 0.5 one pixel covers two units; all four files must fit a single page of
        // 256.
        var page = Assert.Single(new PictureSheet(files, 0.5f, 256).Draw(TestContext.Current.CancellationToken));
        foreach (var (picture, at, trim) in page.Places)
        {
            // Counts from the picture's place on the page, so -1 reaches into the gutter. The four
            // bytes are red, green, blue, alpha with the lowest first: opaque red reads
            // 0xFF0000FF.
            uint Pixel(float x, float y) => BitConverter.ToUInt32(page.Pixels, ((int)(at.Y + y) * page.Width + (int)(at.X + x)) * 4);
            switch (picture)
            {
                case 0:
                    // In units of the sprite, with y from the bottom: the ink ends at 100 - 50 =
                    // 50, and one clear pixel of two units lowers that to 48. The width is 40 + 2
                    // x 2 = 44, or 22 pixels, so pixels 1 to 20 are red and 21 is clear.
                    Assert.Equal(new Rect(118, 48, 44, 34), trim);   // one clear pixel all round
                    Assert.Equal((0u, 0xFF0000FF, 0xFF0000FF, 0u), (Pixel(0, 5), Pixel(1, 1), Pixel(20, 15), Pixel(21, 5)));
                    break;
                case 1:
                    Assert.Equal(new Rect(0, 0, 60, 60), trim);
                    // The picture is 30 pixels wide, 0 to 29, so both points lie just outside it.
                    Assert.Equal((0xFF00FF00, 0xFF00FF00), (Pixel(-1, -1), Pixel(30, 30)));   // the edge goes on in the gutter
                    break;
                case 3:
                    // Detail multiplies the scale: 20 x 0.5 x 3 = 30 pixels, while the trim stays
                    // in units.
                    Assert.Equal((new Rect(0, 0, 20, 20), 30f), (trim, at.Width));
                    break;
                default:
                    Assert.Equal(0u, Pixel(0, 0));
                    break;
            }
        }
    }

    [Theory]
    [InlineData("<rect width=\"10\"")]
    [InlineData("<g></rect>")]
    public void A_broken_picture_is_named(string inside)
    {
        var error = Assert.ThrowsAny<Exception>(() => new PictureSheet([Svg("icons/odd", 10, 10, inside)], 1, 256).Draw(TestContext.Current.CancellationToken));
        // Draw wraps what went wrong in an AggregateException, perhaps nested, so it is flattened
        // before the message is checked for the file's path.
        Assert.Contains("art/icons/odd.svg", ((AggregateException)error).Flatten().InnerExceptions[0].Message);
    }

    [Fact]
    public void Every_picture_of_the_game_can_be_drawn()
    {
        var art = Art.In(DesktopOptions.ContentFolder);
        // Filled from several threads at once, which a plain list would not bear.
        var broken = new ConcurrentBag<string>();
        // The library draws on without what it can't read, such as translate(-9-11), and says so here.
        using var unread = new StringWriter();
        using var listener = new TextWriterTraceListener(unread);
        Trace.Listeners.Add(listener);
        Parallel.ForEach(art.Keys(), key =>
        {
            // A tenth of the size is enough, as it only matters whether the text can be read.
            try { new Cutout(new(art.FileOf(key), art.Find(key)!, File.ReadAllBytes(art.FileOf(key))), 0.1f).Dispose(); }
            catch (InvalidDataException e) { broken.Add(e.Message); }
        });
        Trace.Listeners.Remove(listener);
        Assert.Empty(broken);
        Assert.Empty(unread.ToString());
    }

    [Fact]
    public void Finished_pages_are_kept_until_text_or_scale_changes()
    {
        string folder = Directory.CreateTempSubdirectory("trovanites-").FullName;
        try
        {
            var cache = new PageCache(folder);
            PictureSheet Sheet(string inside, float scale) => new([Svg("a", 40, 40, inside)], scale, 256);
            // Null means that nothing usable is stored, and the caller has to draw the sheet
            // again.
            List<PicturePage>? Read(PictureSheet sheet) => cache.Read(sheet.Name, ArrayPool<byte>.Shared);
            var sheet = Sheet("<path d=\"M0 0H20V20Z\"/>", 1);
            var pages = sheet.Draw(TestContext.Current.CancellationToken);
            cache.Write(sheet.Name, pages);
            var read = Assert.Single(Read(sheet)!);
            // A pool may hand out longer arrays than asked for, so only the part that holds pixels
            // is compared.
            Assert.Equal(pages[0].Pixels, read.Pixels.AsSpan(0, pages[0].Pixels.Length));
            Assert.Equal(pages[0].Places, read.Places);
            // The name follows from the pictures' text and the scale, so one changed number leads
            // to another file, which doesn't exist.
            Assert.Null(Read(Sheet("<path d=\"M0 0H21V20Z\"/>", 1)));
            Assert.Null(Read(Sheet("<path d=\"M0 0H20V20Z\"/>", 0.5f)));
            string file = Directory.GetFiles(folder).Single();
            byte[] whole = File.ReadAllBytes(file);
            // Cut off after 20 bytes, as if writing had stopped early.
            File.WriteAllBytes(file, whole[..20]);
            Assert.Null(Read(sheet));
            var other = Sheet("<path d=\"M0 0H21V20Z\"/>", 1);
            cache.Write(other.Name, other.Draw(TestContext.Current.CancellationToken));
            // Whole and valid pages, but of another sheet under this one's name: the content must
            // be checked against the name too.
            File.Move(Path.Combine(folder, other.Name + ".pages"), file, true);
            Assert.Null(Read(sheet));
            // Damaged pages are never shown.
            for (int i = whole.Length / 2; i < whole.Length; i++)
            {
                byte[] damaged = [.. whole];
                // Flips one bit at a time throughout the second half. Reading may refuse the file
                // or get over the damage, but must not return other pixels.
                damaged[i] ^= 1;
                File.WriteAllBytes(file, damaged);
                if (Read(sheet) is [var same]) Assert.Equal(pages[0].Pixels, same.Pixels.AsSpan(0, pages[0].Pixels.Length));
            }
            // Three leftovers: a write that was never finished, pages with a well-formed name, and
            // a file that isn't the cache's own.
            string unfinished = $"{file}.{Environment.ProcessId}", old = Path.Combine(folder, $"{0:x24}.pages"), own = Path.Combine(folder, "holiday.png");
            File.WriteAllText(unfinished, "");
            foreach (string passed in (string[])[old, own])
            {
                File.WriteAllText(passed, "");
                // Eight days back, old enough for Tidy to drop pages; the current file has just
                // been written.
                File.SetLastWriteTimeUtc(passed, DateTime.UtcNow.AddDays(-8));
            }
            cache.Tidy();
            // The foreign file is as old as the dropped pages and still stays, so age alone must
            // not decide.
            Assert.Equal([file, own], Directory.GetFiles(folder).Order());
        }
        finally { Directory.Delete(folder, true); }
    }

    [Fact]
    public void A_picture_is_in_memory_while_it_is_seen()
    {
        OffscreenWindow.SkipWithout();
        string folder = Directory.CreateTempSubdirectory("trovanites-").FullName, cache = Path.Combine(folder, "pictures");
        Directory.CreateDirectory(Path.Combine(folder, "art", "pets"));
        File.WriteAllBytes(Path.Combine(folder, "art", "pets", "owl.svg"), Svg("pets/owl", 40, 40, "<path d=\"M0 0H20V20Z\"/>").Text);
        // Textures need a graphics context, which this hidden window provides for the whole test.
        using var window = new Desktop.Window("Test", 54, 96, hidden: true);
        var pictures = new Pictures(Art.In(folder), cache);
        try
        {
            // This must be the same sprite that Pictures works on, as the test watches its Region
            // change.
            var owl = Art.In(folder).Find("pets/owl")!;
            DrawList seen = new(), unseen = new();
            // Plays one frame with the given list and tells whether the owl's page is sharp
            // afterwards. Asking is therefore also what makes time pass or brings the owl into
            // sight.
            bool IsSharp(DrawList list, bool all = false)
            {
                list.Begin();
                if (list == seen) list.Sprite(owl, Affine.Identity, owl.Size, default, Ink.Plain);
                list.End();
                pictures.Prepare(list, all);
                // Sharp or not, there must be a texture to draw with at any moment.
                Assert.NotEqual(0, owl.Region.Page.Texture);
                return owl.Region.Page is not StoredPage { IsSharp: false };
            }
            // 2000 frames without the owl, enough for its page to be dropped.
            void TimePasses() { for (int i = 0; i < 2000; i++) IsSharp(unseen); }
            pictures.WaitForAll(1);
            Assert.False(IsSharp(unseen));
            // Loading goes on in the background, so frames are repeated until it is done, for at
            // most 30 seconds.
            Assert.True(SpinWait.SpinUntil(() => IsSharp(seen), TimeSpan.FromSeconds(30)));
            // One frame out of sight doesn't drop it yet, or pictures at the edge of a scroll
            // would be loaded over and over.
            Assert.True(IsSharp(unseen));
            TimePasses();
            Assert.False(IsSharp(unseen));
            // With all set, the page has to be there within this one frame, without further tries.
            Assert.True(IsSharp(seen, all: true));
            // The window grows under the player's eyes.
            pictures.Update(2, 1);
            pictures.Update(2, 2);
            pictures.WaitForAll(2);
            // Pages just drawn for the new scale are still in memory, so the owl is sharp before
            // anybody has seen it.
            Assert.True(IsSharp(unseen));
            TimePasses();
            // What was kept is gone, and nothing can be kept any more.
            Directory.Delete(cache, true);
            // A file with the folder's name keeps the folder from being created again, so storing
            // pages fails from here on.
            File.WriteAllText(cache, "");
            // The page was dropped and its stored copy is gone, so even a demand for everything
            // can't bring it back.
            Assert.False(IsSharp(seen, all: true));
            pictures.Update(2, 2);
            pictures.WaitForAll(2);
            TimePasses();
            // Pages that could not be stored must outlast the 2000 frames in memory, as there is
            // nowhere to load them from again.
            Assert.True(IsSharp(unseen));
        }
        finally
        {
            // Comes before the folder is deleted, so that no work in the background still uses its
            // files.
            pictures.Stop();
            Directory.Delete(folder, true);
        }
    }
}
