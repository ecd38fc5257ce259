using System.Collections.Concurrent;
using System.IO.Pipes;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Trovanites.Desktop;

/// The link that the program was started with, and those that later starts hand over to the game that already runs with their folder.
/// A start without a link only brings its window to the front.
sealed class OpenedLinks : IDisposable
{
    const int Longest = 256, Patience = 200;
    /// Milliseconds in which every game that still runs answers, however busy the computer is.
    const int LongestSilence = 10000;

    readonly ConcurrentQueue<string> links = [];
    readonly CancellationTokenSource end = new();

    public string? Take() => links.TryDequeue(out string? link) ? link : null;

    /// For one user's games only.
    static string PipeOf(string folder) => "trovanites-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(folder)))[..16];

    /// False when no game is there. One that ends hangs up; one that hangs says nothing.
    public static bool TryHandOver(string folder, string link)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", PipeOf(folder), PipeDirection.InOut, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
            pipe.Connect(Patience);
            var answer = pipe.ReadAsync(new byte[1], 0, 1);
            if (!answer.Wait(LongestSilence)) throw new StartException("The game already runs, but doesn't answer any more. End it and start it again.");
            if (answer.Result == 0) return false;
            pipe.Write(Encoding.UTF8.GetBytes(link.Length > Longest ? link[..Longest] : link));
            return true;
        }
        catch (Exception e) when (e is TimeoutException or IOException or UnauthorizedAccessException or AggregateException) { return false; }
    }

    public OpenedLinks(DesktopOptions options)
    {
        if (options.Link != null) links.Enqueue(options.Link);
        if (options.Script != null) return;
        try
        {
            var pipe = new NamedPipeServerStream(PipeOf(options.DataFolder), PipeDirection.InOut, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
            _ = Listen(pipe);
        }
        // A socket's where temporary files can't be made.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SocketException) { Log.Warning($"Links can't reach the running game: {e.Message}"); }
    }

    async Task Listen(NamedPipeServerStream pipe)
    {
        byte[] text = new byte[Longest];
        await using (pipe)
            while (!end.IsCancellationRequested)
                try
                {
                    await pipe.WaitForConnectionAsync(end.Token);
                    await GameGoesOn();
                    pipe.WriteByte(1);
                    using var patience = CancellationTokenSource.CreateLinkedTokenSource(end.Token);
                    patience.CancelAfter(LongestSilence);
                    int length = await pipe.ReadAtLeastAsync(text, Longest, throwOnEndOfStream: false, patience.Token);
                    if (length > 0) links.Enqueue(Encoding.UTF8.GetString(text, 0, length));
                    WindowEvents.CallBack();
                    pipe.Disconnect();
                }
                // Somebody knocked and said nothing, or the game ends.
                catch (Exception e) when (e is IOException or OperationCanceledException)
                {
                    // Also where he has left already: what he broke takes in nobody else.
                    try { pipe.Disconnect(); }
                    catch (InvalidOperationException) { }   // nobody was there
                }
    }

    /// It has heard what the player did before, and runs all the same. Loading takes its time.
    async Task GameGoesOn()
    {
        for (int next = WindowEvents.Polls + 2; WindowEvents.Polls < next; await Task.Delay(10, end.Token)) WindowEvents.Wake();
    }

    public void Dispose() => end.Cancel();
}
