/*
 * Runs the benchmarks one after another and returns Limit.ExitCode, which any exceeded limit sets
 * to 1. With arguments it does only a Visit instead: the first is the folder, the rest are passed
 * on as options. The single loads, the event, the object tree, the sounds and the server come
 * first, as they need no window; the moments that are really drawn come last.
 */
using System.Diagnostics;
using Trovanites.Bench;
using Trovanites.Desktop;

if (args is [var folder, ..]) return Visit.Run(folder, args[1..]) + Limit.ExitCode;
string content = DesktopOptions.ContentFolder;

GameEngine Start(Action<DrawList>? draw = null) => new(new HeadlessHost(draw: draw), new() { Stepped = true, ContentFolder = content });

void Step(string name, Action scene, bool draws = false)
{
    // The empty handler takes the draw list and drops it, so nothing is drawn here.
    var engine = Start(draws ? static _ => { } : null);
    scene();
    Meter.Measure(name, () => engine.Step(1 / 60.0));
}

Step("step of 200 coins, each a sequence of 8 tweens", () => Load.Coins(200));
Step("step of 63 moving orbs", () => Load.Orbs(63));
Step("step and draw list of 12 figures", () => Load.Figures(12), draws: true);
Step("step and draw list of 1,500 particles in 40 systems", Load.Sparks, draws: true);
Step("step and draw list of 200 texts, 20 of them changing", () => Load.Texts(200, 20), draws: true);
Step("step and draw list of 6,000 quads", () => Load.Quads(6000), draws: true);

Action<int> raised = static _ => { };
int sum = 0;
// Each handler needs its own copy: captured directly, `i` would be shared and be 9 for all of
// them. With the empty handler above these nine make ten.
for (int i = 0; i < 9; i++) { int add = i; raised += n => sum += add; }
Meter.Measure("raising an event with 10 handlers", () => raised.Raise(1), 10000);

var tree = Start();
Load.Tree(2500);
double ms = Meter.Measure("step of 2,500 objects, a tenth with OnUpdate", () => tree.Step(1 / 60.0), 1000);
Console.WriteLine($"  = {1000 / ms:0} frames a second");
long silent = Stopwatch.GetTimestamp();
SoundLibrary.In(content).MakeAll().Wait();
Console.WriteLine($"all sounds made in {Stopwatch.GetElapsedTime(silent).TotalSeconds:0.00} s");
ServerCalls.Measure(content);
try
{
    using var display = new Display(content);
    Moments.Measure(content, display);
    WorstMoment.Measure(content, display);
}
catch (StartException e) { Console.WriteLine($"The game's frames aren't measured. {e.Message}"); }
return Limit.ExitCode;
