/*
 * Joins a windowless host to a stepped engine, gathers the messages of error log lines, and lets
 * time pass only through Step.
 */
namespace Trovanites.Engine.Tests;

/// An engine on the stepped clock, without a window.
sealed class TestEngine
{
    public readonly HeadlessHost Host;
    public readonly GameEngine Engine;
    public readonly List<string> Faults = [];

    public TestEngine(string? dataFolder = null, Action<DrawList>? draw = null)
    {
        Host = new(dataFolder, draw: draw);
        Engine = new(Host, new EngineOptions { Stepped = true });
        Log.OnLine += (type, message, _) => { if (type is LogType.Error or LogType.Exception or LogType.Missing) Faults.Add(message); };
    }

    public void Step(double seconds = 0.1, int frames = 1)
    {
        // Each frame gets the full `seconds`: 0.1 with 3 frames moves time by 0.3.
        for (int i = 0; i < frames; i++) Engine.Step(seconds);
    }
}
