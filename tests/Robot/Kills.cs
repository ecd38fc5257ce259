namespace Trovanites.Robot;

/// The game's process dies at random moments, every second time just after something was bought or asked of the server. Nothing in the game learns of it:
/// it goes on with what is on disk, and must have lost nothing but the last seconds.
sealed class Kills
{
    const int Patience = 300;
    const double MostSecondsLost = 30;

    readonly RandomSource chance;
    readonly Queue<long> moments;
    Progress? saved, last;
    ActionWatch? cloud;
    BigFloat gold;
    bool isBack;

    public Kills(int count, long frames, int seed)
    {
        chance = new((ulong)seed);
        moments = new(Enumerable.Range(0, count).Select(_ => (long)(chance.Value * frames)).Order());
    }

    public int Count { get; private set; }
    /// Within a tenth of a second.
    public int CountAfterPurchases { get; private set; }
    public double MostLost { get; private set; }

    static Progress? Present => GameManager.isInstanceReady && GameManager.Instance.IsLoadCompleted ? Progress.Now : null;

    public ICloudClient Watch(ICloudClient server)
    {
        SaveSystem.Instance.OnDataSaved += () => saved = Progress.Now;
        return cloud = new(server);
    }

    public bool IsDue(long frame)
    {
        bool acts = cloud!.HasActed | HasPaid();
        cloud.HasActed = false;
        if (!moments.TryPeek(out long next) || frame < next || next % 2 == 0 && !acts && frame < next + Patience) return false;
        moments.Dequeue();
        if (acts) CountAfterPurchases++;
        return true;
    }

    bool HasPaid()
    {
        if (!PlayerManager.isInstanceReady) return false;
        var before = gold;
        gold = PlayerManager.Instance.Gold;
        return gold < before;
    }

    /// Leaves in the folder what the process would have left, at worst without what its last frame wrote.
    public void Strike(GameEngine engine, EmbeddedServer server, string folder, double frame)
    {
        string preferences = Path.Combine(folder, "preferences.json"), remains = folder + "-killed";
        Preferences.Flush();
        byte[]? earlier = chance.Value < 0.5f && File.Exists(preferences) ? File.ReadAllBytes(preferences) : null;
        var earlierSaved = saved;
        last = Present;
        if (last != null && TutorialManager.Instance.HasStartedGame)
        {
            double lost = Clock.Game - SaveSystem.Instance.LastSaveLoadTime;
            MostLost = Math.Max(MostLost, lost);
            if (lost > MostSecondsLost) Log.Error($"A kill has cost {lost:0} seconds of play");
        }
        HashSet<long> known = last == null ? [] : [.. MasksManager.Instance.GetSaveData()!["owned"]!.AsArray().Select(static id => (long)id!)];
        engine.Step(frame);
        server.WaitIdle();
        if (last != null) last = last with { Masks = last.Masks + MasksBought(server, known) };
        Preferences.Flush();
        Directory.CreateDirectory(remains);
        foreach (string file in Directory.GetFiles(folder)) File.Copy(file, Path.Combine(remains, Path.GetFileName(file)));
        var kept = earlier == null ? saved : earlierSaved;
        // Souls of a prestige that still fly are in the save already.
        Pending.Settle();
        if (last != null && Present is { } settled) last = last with { Souls = Math.Max(last.Souls, settled.Souls) };
        engine.End();
        Directory.Delete(folder, true);
        Directory.Move(remains, folder);
        if (earlier != null) File.WriteAllBytes(preferences, earlier);
        saved = kept;
        isBack = true;
        Count++;
    }

    /// In the last moment, so that the game hadn't counted them yet. Those that were found are either unknown again or counted by then.
    static int MasksBought(EmbeddedServer server, HashSet<long> known) => server.Server.Store.Change(AccountManager.UserId, player =>
    {
        var found = player.Claims.All.Where(static c => c.kind == Turn.Identified).SelectMany(static c => c.granted!.newMasksWithId);
        return player.Masks.All.Select(static m => m.id).Except(known).Except(found.Select(static m => m.id)).Count();
    });

    /// To be called once the game goes on.
    public void Compare()
    {
        if (!isBack) return;
        isBack = false;
        var now = Progress.Now;
        if (saved?.Lost(now) is { } lost) Log.Error($"A kill has lost {lost}:\n{saved}\n{now}");
        if (last?.Doubled(now) is { } doubled) Log.Error($"A kill has doubled {doubled}:\n{last}\n{now}");
    }

    sealed class ActionWatch(ICloudClient server) : ICloudClient
    {
        public bool HasActed;
        public bool IsConnectionReachable => server.IsConnectionReachable;
        public string? SessionToken { get => server.SessionToken; set => server.SessionToken = value; }

        public CloudCall Call(string function, IReadOnlyDictionary<string, object?>? parameters = null)
        {
            HasActed |= function == "submitPlayerAction";
            return server.Call(function, parameters);
        }
    }
}
