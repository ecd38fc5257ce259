using System.Diagnostics;
using System.Text.Json;

namespace Trovanites.Robot;

/// Plays the whole game without a window, as a person would, on a clock of its own.
sealed class RobotGame : IDisposable
{
    const double Frame = 0.1;

    readonly RobotOptions options;
    readonly string folder;
    readonly GameEngine engine;
    readonly LessonPlayer lessons = new();
    readonly IPlayerHabit[] habits;
    readonly Standstill standstill = new();
    readonly Stopwatch real = new();
    readonly List<string> faults = [];
    int faultCount, lastStage;
    double stuckSince, longestStuck;

    public RobotGame(RobotOptions options)
    {
        this.options = options;
        var chance = new RandomSource((ulong)options.Seed);
        var orbs = new OrbPlayer(chance);
        habits = [new HeroPlayer(chance, orbs), new BossPlayer(), orbs, .. options.Wild ? [new WildPlay(chance)] : Array.Empty<IPlayerHabit>()];
        folder = options.Data ?? Directory.CreateTempSubdirectory("robot").FullName;
        string content = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(content, "content", "settings"))) content = Path.GetDirectoryName(content)!;
        content = Path.Combine(content, "content");
        var host = new HeadlessHost(folder);
        var server = new EmbeddedServer(folder, GameContent.Load(content), () => host.UtcNow, options.Seed);
        engine = new(host, new() { Stepped = true, Seed = options.Seed, ContentFolder = content });
        engine.OnAwaitWork += server.WaitIdle;
        engine.OnEnd += server.Dispose;
        Log.OnLine += Count;
        CurrentGame.Cloud = server;
        GameStart.Begin();
    }

    void Count(LogType type, string message, string trace)
    {
        if (type is not (LogType.Error or LogType.Exception)) return;
        faultCount++;
        if (faults.Count < 20 && !faults.Contains(message)) { faults.Add(message); Console.Error.WriteLine($"{Clock.Game / 60:0.0} min: {message}\n{trace}"); }
    }

    public void Play()
    {
        real.Start();
        for (long frame = 0; frame < options.Minutes * 60 / Frame; frame++)
        {
            engine.Step(Frame);
            if (LoadingManager.isInstanceReady) lessons.Enter(frame * Frame);
            if (!GameManager.isInstanceReady || !GameManager.Instance.IsLoadCompleted) continue;
            lessons.Step(frame * Frame);
            if (!LessonPlayer.IsBusy) foreach (var habit in habits) habit.Step(frame * Frame);
            standstill.Step(frame * Frame);
            Watch(frame * Frame);
        }
        real.Stop();
    }

    void Watch(double now)
    {
        int stage = PlayerManager.Instance.Stage;
        if (options.Verbose && now % 60 < Frame / 2)
            Console.Error.WriteLine($"{now / 60,6:0} min  wave {PlayerManager.Instance.CurrentWave} {GameManager.Instance.CurrentWaveType}  gold {PlayerManager.Instance.Gold}  {string.Join(' ', HeroesManager.Instance.Heroes.Select(h => $"{h?.HeroSettings.Key} {h?.Level}/{h?.Exp} {h?.AttackDamage}"))}");
        if (stage > lastStage)
        {
            if (options.Verbose) Console.Error.WriteLine($"{now / 60,6:0.0} min  stage {stage,3}  {string.Join(' ', HeroesManager.Instance.Heroes.Select(h => $"{h?.HeroSettings.Key} {h?.Level}"))}");
            (lastStage, stuckSince) = (stage, now);
        }
        longestStuck = Math.Max(longestStuck, now - stuckSince);
    }

    public string Report() => JsonSerializer.Serialize(new
    {
        minutes = options.Minutes, stage = lastStage, prestige = PlayerManager.Instance.Prestige, heroes = HeroesManager.Instance.AllHeroDatas.Count(h => h.IsUnlocked),
        faults = faultCount, longestStuckMinutes = Math.Round(longestStuck / 60, 1), realSeconds = Math.Round(real.Elapsed.TotalSeconds, 1),
    });

    public void Dispose()
    {
        engine.Quit();
        for (int i = 0; i < 20 && engine.IsBusy; i++) engine.Step(Frame);
        engine.End();
        if (options.Data == null) Directory.Delete(folder, true);
    }
}
