/*
 * Runs one simulated game: Launch builds a server and an engine, Play steps them in fixed frames,
 * and Report turns what was gathered into JSON. Each frame first settles whether the game is
 * killed, restarted or put to sleep, then steps the engine, and runs the habits only once the game
 * is loaded. Engine and server are replaced at each Launch, while the folder, the host with its
 * clock and the tallies outlive them. Play comes before Report, and Dispose last.
 */
using System.Diagnostics;
using System.Text.Json;

namespace Trovanites.Robot;

/// Plays the whole game without a window, as a person would, on a clock of its own.
sealed class RobotGame : IDisposable
{
    /// <summary>
    /// Simulated seconds for each step, so 60 minutes are 36000 frames whatever the real time.
    /// </summary>
    const double Frame = 0.1;
    static readonly int[] StageMarks = [5, 10, 15, 20, 30, 40, 60];

    readonly RobotOptions options;
    readonly string folder;
    readonly GameContent content;
    readonly HeadlessHost host;
    readonly Kills kills;
    readonly LessonPlayer lessons = new();
    readonly PromotionPlayer promotion = new();
    readonly Falls falls = new();
    readonly PrestigePlayer prestige;
    readonly IPlayerHabit[] habits, disturbances;
    readonly CarelessPlayer? careless;
    readonly RecklessPlayer? reckless;
    readonly Meeting? meeting;
    readonly Standstill standstill = new();
    readonly Stopwatch real = new();
    readonly List<string> faults = [];
    GameEngine engine = null!;
    EmbeddedServer server = null!;
    int faultCount, lastStage, starts;
    bool isClosedAtNight;
    double now, stuckSince, longestStuck;
    /// <summary>
    /// The last window counted, so that one left open isn't counted again at each frame.
    /// </summary>
    PopUp? errorWindow;
    readonly SortedDictionary<int, double> minutesToStage = [];
    /// Events that he has taken part in, or taken the reward of.
    readonly HashSet<(EventCode Code, EventState State, string Id)> events = [];
    readonly Uses uses;

    public RobotGame(RobotOptions options)
    {
        this.options = options;
        uses = new(options.Wild);
        var chance = new RandomSource((ulong)options.Seed);
        folder = options.Data ?? Directory.CreateTempSubdirectory("robot").FullName;
        host = new(folder, options.Date);
        var orbs = new OrbPlayer(chance, options.Hands);
        prestige = new(falls);
        var bosses = new BossPlayer(orbs.IsOrdinary);
        var heroes = new HeroPlayer(chance, orbs, prestige, new RelicPlayer(falls, orbs.IsOrdinary), new RunePlayer(falls), new PerkPlayer(buys: !orbs.IsOrdinary), new CuriousPlayer(), options.Kills > 0);
        // The order is that of the steps within a frame: prestige renews its patience before
        // heroes, which hold it, get their turn. A careless player has no prestige step, so its
        // Runs stay empty in the report.
        habits = options.Careless ? [bosses, orbs] : [prestige, heroes, bosses, orbs, new LinkPlayer(host)];
        disturbances = options.Wild ? [new WildPlay(chance), new AwayPlay(chance)] : [];
        careless = options.Careless ? new(chance) : null;
        reckless = options.Wild ? new(chance) : null;
        meeting = options.Meetings > 0 ? new(chance, host) : null;
        content = GameContent.Load(GameFiles.Content);
        // The second argument is the length of the game in frames, the same unit that IsDue gets
        // in Play.
        kills = new(options.Kills, (long)(options.Minutes * 60 / Frame), options.Seed);
        // Comes last because Launch uses the content, kills, uses and meeting set above.
        Launch();
    }

    void Launch()
    {
        // With the same dice at each start, what one seed draws would repeat itself.
        int seed = options.Seed + starts++;
        // The clock is passed as a function, so the server sees the jumps that Sleep makes in
        // host.UtcNow.
        server = new(folder, content, () => host.UtcNow, seed);
        server.OnFault += (function, e) => Count(LogType.Exception, $"{function}: {e.Message}", e.ToString());
        engine = new(host, new() { Stepped = true, Seed = seed, ContentFolder = GameFiles.Content });
        engine.OnAwaitWork += server.WaitIdle;
        engine.OnEnd += server.Dispose;
        Log.OnLine += Count;
        // The wrappers lie around the server from the inside out: meeting if there is one, then
        // kills, then uses. They are renewed here because each Launch has a new server, and stand
        // before the game begins.
        CurrentGame.Cloud = uses.Watch(kills.Watch(meeting?.Watch(server) ?? server), content.Game.ServerPassword(folder));
        GameStart.Begin();
    }

    void Count(LogType type, string message, string trace)
    {
        if (type is not (LogType.Error or LogType.Exception or LogType.Missing)) return;
        // The count rises with repeats too, but only the first 20 different messages are kept and
        // printed. The lock keeps both right when several threads report.
        lock (faults)
        {
            faultCount++;
            if (faults.Count >= 20 || faults.Contains(message)) return;
            faults.Add(message);
            Console.Error.WriteLine($"{now / 60:0.0} min: {message}\n{trace}");
        }
    }

    public IReadOnlyList<string> Faults => faults;
    public EmbeddedServer Server => server;
    public Meeting? Meeting => meeting;

    public void Play()
    {
        real.Start();
        for (long frame = 0; frame < options.Minutes * 60 / Frame; frame++)
        {
            now = frame * Frame;
            if (kills.IsDue(frame))
            {
                // Strike gets the engine and server that are running, and Launch then replaces
                // both. A frame with a kill neither restarts for WantsToQuit nor sleeps.
                kills.Strike(engine, server, folder, Frame);
                Launch();
            }
            else if (engine.WantsToQuit)
            {
                Close();
                Launch();
            }
            else if (options.DayMinutes > 0 && frame > 0 && now % (options.DayMinutes * 60) < Frame / 2) Sleep();
            engine.Step(Frame);
            // Watch moves stuckSince whenever the stage changes, so this ends as the longest time
            // spent on one stage.
            longestStuck = Math.Max(longestStuck, now - stuckSince);
            // Stands before the check for loading because it needs only the LoadingManager.
            if (LoadingManager.isInstanceReady) lessons.Enter(now);
            if (!GameManager.isInstanceReady || !GameManager.Instance.IsLoadCompleted) continue;
            // Waits for a known scene before it compares what a kill left.
            if (GameManager.Instance.CurrentGameScene != GameManager.GameScene.Unknown) kills.Compare();
            falls.Step(now);
            careless?.Step(now);
            meeting?.Step(now);
            if (meeting is { IsOver: true }) break;
            if (meeting is { IsNobodyThere: true })
            {
                // With nobody there the hand lets go of what it had in mind, and only standstill
                // goes on watching.
                Hand.Forget();
                standstill.Step(now);
                continue;
            }
            promotion.Step(now);
            if (TolvoAgent.Instance.IsCovering) continue;
            // His key for closing a window may come when that has just gone.
            if (PluginAgent.Instance.HasDialog && reckless == null) Scenes.Find<NativeDialog>()?.Answer(false);
            lessons.Step(now);
            // A lesson has the hand to itself: habits and disturbances rest for this frame.
            if (LessonPlayer.IsBusy) Hand.Forget();
            else
            {
                // While the reckless player is at it, he replaces the habits altogether.
                foreach (var habit in reckless?.IsAtIt(now) == true ? [reckless] : habits) habit.Step(now);
                // Nothing can come between a player and his first lesson.
                if (TutorialManager.Instance.HasStartedGame && GameManager.Instance.CurrentGameScene == GameManager.GameScene.Battle) foreach (var habit in disturbances) habit.Step(now);
            }
            standstill.Step(now);
            Watch();
        }
        // A kill may have come in the last moment.
        while (!GameManager.isInstanceReady || !GameManager.Instance.IsLoadCompleted) engine.Step(Frame);
        if (meeting?.Strength is { } strength) Reopen(strength);
        real.Stop();
    }

    /// <summary>
    /// Closes and launches once more, then compares the bonuses from before with those of the
    /// loaded game.
    /// </summary>
    void Reopen(Strength before)
    {
        Close();
        Launch();
        while (!GameManager.isInstanceReady || GameManager.Instance.CurrentGameScene == GameManager.GameScene.Unknown) engine.Step(Frame);
        // `new()` makes a Strength from the game as it is now. The error reaches Count through
        // Log.OnLine, and so the report.
        if (before.DifferenceTo(new()) is { } difference) Log.Error("Opened again, the game has other bonuses: " + difference);
    }

    /// Until the same hour of the next day, by turns with the game closed and minimised.
    void Sleep()
    {
        // With 30 minutes a day the night lasts 23.5 hours, so that both make a whole day.
        var night = TimeSpan.FromDays(1) - TimeSpan.FromMinutes(options.DayMinutes);
        // Turned before use, so the first night is spent closed, the second minimised, and so on.
        isClosedAtNight = !isClosedAtNight;
        if (isClosedAtNight)
        {
            Close();
            // Moves the clock between Close and Launch, so the game meets the lost hours only when
            // it starts.
            host.UtcNow += night;
            Launch();
        }
        else
        {
            engine.SetPaused(true);
            // The host's clock goes along.
            engine.SetPaused(false, night.TotalSeconds);
        }
    }

    void Watch()
    {
        int stage = PlayerManager.Instance.Stage;
        uses.Look();
        // A button that always answers so would hold him up for hours.
        if (PopUpManager.Instance.GetFirstPopUp() is ErrorPopUp error && error != errorWindow && IsFault(error))
        {
            errorWindow = error;
            Count(LogType.Error, $"A window of error, last asked {uses.LastAction}: {error.PopUpData.desc}", "");
        }
        // The set counts each event once per state, however many frames show it; one that is
        // joined and later claimed counts under both.
        foreach (var known in EventsManager.Instance.EventsList) if (known.State is EventState.Joined or EventState.Claimed) events.Add((known.Code, known.State, known.Id));
        // A lower stage, as after a prestige, becomes the new start, or later progress up to the
        // old height would count as being stuck.
        if (stage < lastStage) (lastStage, stuckSince) = (stage, now);
        if (options.Verbose && now % 60 < Frame / 2) Console.Error.WriteLine(Describe());
        if (stage > lastStage)
        {
            if (options.Verbose) Console.Error.WriteLine($"{now / 60,6:0.0} min  stage {stage,3}  {string.Join(' ', HeroesManager.Instance.Heroes.Select(h => $"{h.HeroSettings.Key} {h.Level}"))}");
            // A jump from stage 8 to 16 notes both 10 and 15. TryAdd keeps the first time when a
            // later run passes the same mark.
            foreach (int mark in StageMarks) if (mark > lastStage && mark <= stage) minutesToStage.TryAdd(mark, Math.Round(now / 60, 1));
            (lastStage, stuckSince) = (stage, now);
        }
    }

    string Describe()
    {
        var player = PlayerManager.Instance;
        string relics = string.Join(",", RelicPlayer.Owned.Select(static a => $"{a.Id}/{a.Level}"));
        string heroes = string.Join(' ', HeroesManager.Instance.Heroes.Select(h => $"{h.HeroSettings.Key} {h.Level}/{h.Exp} {h.AttackDamage}"));
        return $"{now / 60,6:0} min  wave {player.CurrentWave} {GameManager.Instance.CurrentWaveType}  {PopUpManager.Instance.GetFirstPopUp(true)?.GameObject.Name}  "
            + $"gold {player.Gold}  souls {player.Souls}  relics {relics}  {heroes}";
    }

    /// Not what he cancelled himself, nor what a bad connection, a kill or wild taps may bring.
    bool IsFault(ErrorPopUp error) =>
        error.PopUpData.desc != nameof(IAPManager.PurchaseStatus.PLAYER_CANCELLED) && options is { Wild: false, Kills: 0 } && meeting is not { IsUnfair: true };

    /// <summary>
    /// prestigeMinutes skips the first run, which opens with the game and not with a prestige.
    /// </summary>
    public string Report() => JsonSerializer.Serialize(new
    {
        minutes = options.Minutes, hands = options.Hands.ToString().ToLowerInvariant(), stage = PlayerManager.Instance.MaxStage, minutesToStage,
        kills = kills.Count, killsAfterPurchases = kills.CountAfterPurchases, mostSecondsLost = Math.Round(kills.MostLost, 1),
        prestigeMinutes = prestige.Runs.Skip(1).Select(static r => r.Minutes), prestiges = prestige.Runs,
        events = events.CountBy(static e => $"{e.Code} {e.State}").OrderBy(static e => e.Key).ToDictionary(), heroes = HeroesManager.Instance.AllHeroDatas.Count(h => h.IsUnlocked),
        unusedWindows = uses.UnusedWindows, unusedActions = uses.UnusedActions,
        faults = faultCount, longestStuckMinutes = Math.Round(longestStuck / 60, 1), realSeconds = Math.Round(real.Elapsed.TotalSeconds, 1),
    });

    void Close()
    {
        engine.Quit();
        // Gives the engine at most 20 frames, 2 simulated seconds, to finish its work. End follows
        // even if it is still busy.
        for (int i = 0; i < 20 && engine.IsBusy; i++) engine.Step(Frame);
        engine.End();
    }

    public void Dispose()
    {
        // The game must be closed before its folder goes. Only a temporary folder is deleted; one
        // given in the options stays.
        Close();
        if (options.Data == null) Directory.Delete(folder, true);
    }
}
