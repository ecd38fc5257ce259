/*
 * Holds the preferences as JSON nodes in memory and writes them to one file in the background. The
 * constructor reads the file and its backup; Set marks changes, and Commit hands a copy of all
 * values to Write, which runs on the thread pool. `gate` guards what the two sides share:
 * `waiting`, `writer` and `failure`. A failed write is reported by a later Commit and tried again.
 * Flush commits and blocks until the last write has ended.
 */
using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Trovanites.Files;

namespace Trovanites.Engine;

/// Changes count at once in memory. At the end of a frame all of that frame go to the writer together,
/// so values that belong together never part.
sealed class PreferenceStore
{
    const double RetryAfter = 10;
    /// A quote in a saved text takes two letters instead of six. No browser ever reads them.
    static readonly JsonWriterOptions Short = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly GameEngine engine;
    readonly string? file;
    /// <summary>
    /// `earlier` keeps the backup as read at the start; no write changes it.
    /// </summary>
    readonly Dictionary<string, JsonNode> values, earlier;
    readonly Lock gate = new();
    Task writer = Task.CompletedTask;
    Dictionary<string, JsonNode>? waiting;
    Exception? failure;
    /// <summary>
    /// `changed`: memory holds something no snapshot has; `unsaved`: a write failed and no newer
    /// snapshot was handed on.
    /// </summary>
    bool changed, unsaved;
    volatile bool isFailing;
    double retryAt;

    public event Action<Exception>? OnWriteFailed;
    public bool IsFailing => isFailing;

    public PreferenceStore(GameEngine engine, string? folder)
    {
        this.engine = engine;
        values = [];
        earlier = [];
        if (folder == null) return;
        file = Path.Combine(folder, "preferences.json");
        try { Directory.CreateDirectory(folder); } catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Fault(e, this); }
        earlier = Read(file + ".bak") ?? [];
        if (Read(file) is { } last) values = last;
        else if (earlier.Count > 0)
        {
            Log.Warning("Preferences: the last file could not be read; the one before it is used");
            values = new(earlier);
            changed = true;
        }
    }

    Dictionary<string, JsonNode>? Read(string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            // A root that is null or an array, and a repeated name, also end in the catch below,
            // through its last three exception types.
            var read = JsonNode.Parse(File.ReadAllBytes(path))!.AsObject();
            var found = new Dictionary<string, JsonNode>();
            foreach (var (key, value) in read.ToArray())
            {
                // A node can have only one parent, so it is detached before it is kept; the loop
                // runs over a copy for that reason.
                read.Remove(key);
                if (value != null) found[key] = value;
            }
            return found;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException or InvalidOperationException or NullReferenceException or ArgumentException)
        {
            string aside = $"{path}.unreadable-{engine.Host.UtcNow:yyyyMMddHHmmss}";
            Log.Error($"Preferences: {Path.GetFileName(path)} is unreadable ({e.Message}) and set aside as {Path.GetFileName(aside)}");
            try { File.Move(path, aside, true); } catch (Exception x) when (x is IOException or UnauthorizedAccessException) { Log.Fault(x, this); }
            return null;
        }
    }

    public JsonNode? Get(string key) => values.GetValueOrDefault(key);
    public JsonNode? GetEarlier(string key) => earlier.GetValueOrDefault(key);

    public void Set(string key, JsonNode? value)
    {
        // Removing an absent key or setting an equal value leaves `changed` alone, so it causes no
        // write.
        if (value == null) { if (!values.Remove(key)) return; }
        else if (values.TryGetValue(key, out var old) && JsonNode.DeepEquals(old, value)) return;
        else values[key] = value;
        changed = true;
    }

    public void Commit(bool retry = false)
    {
        if (file == null) { changed = false; return; }
        lock (gate)
        {
            if (failure is { } e)
            {
                failure = null;
                unsaved = true;
                retryAt = engine.Time.Real + RetryAfter;
                Log.Error($"Preferences could not be written: {e.Message}");
                OnWriteFailed.Raise(e);
            }
            // A failure seen at second 50 is tried again from 60 on, unless a change or Flush
            // brings a write sooner.
            if (!changed && !(unsaved && (retry || engine.Time.Real >= retryAt))) return;
            changed = unsaved = false;
            // A snapshot still waiting is replaced, and the Write already queued takes the newer
            // one. Unwrap makes `writer` last until the file is written, so writes follow one
            // another and Flush waits for the real end.
            bool idle = waiting == null;
            waiting = new(values);
            if (idle) writer = writer.ContinueWith(_ => Write(), TaskScheduler.Default).Unwrap();
        }
    }

    async Task Write()
    {
        Dictionary<string, JsonNode> snapshot;
        lock (gate)
        {
            if (waiting == null) return;
            snapshot = waiting;
            waiting = null;
        }
        try
        {
            var text = new ArrayBufferWriter<byte>();
            using (var json = new Utf8JsonWriter(text, Short))
            {
                json.WriteStartObject();
                foreach (var (key, value) in snapshot) { json.WritePropertyName(key); value.WriteTo(json); }
                json.WriteEndObject();
            }
            await SafeFile.Write(file!, text.WrittenMemory, file + ".bak");
            isFailing = false;
        }
        catch (Exception e)
        {
            isFailing = true;
            lock (gate) failure = e;
        }
    }

    public bool Flush()
    {
        Commit(retry: true);
        Task last;
        lock (gate) last = writer;
        // Waiting happens outside the lock, because Write needs `gate` to take its snapshot.
        last.Wait();
        lock (gate) return failure == null && !unsaved;
    }
}
