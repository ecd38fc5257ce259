/*
 * Tests in which order and in which frame components get their hooks, across templates,
 * destruction, exceptions, quitting and scene loads. `Probe` notes each of its hooks as
 * "name.hook" in a list that the test shares with it. A test acts or steps the engine, then
 * compares the notes, mostly through `Take`, which also empties the list for the next stage.
 */
namespace Trovanites.Engine.Tests;

public class LifecycleTests
{
    sealed class Probe : Component
    {
        /// <summary>
        /// `AsyncLocal` gives each test's flow its own list, so tests that run at the same time
        /// don't mix their notes.
        /// </summary>
        public static readonly AsyncLocal<List<string>> Calls = new();
        /// <summary>
        /// Runs inside the update hook, after its note, so a test can create, destroy or throw in
        /// the middle of a frame.
        /// </summary>
        public Action? Updating;
        void Note(string what) => Calls.Value!.Add($"{GameObject.Name}.{what}");
        protected override void OnCreated() => Note("created");
        protected override void OnStart() => Note("start");
        protected override void OnEnabled() => Note("on");
        protected override void OnDisabled() => Note("off");
        protected override void OnUpdate() { Note("update"); Updating?.Invoke(); }
        protected override void OnDestroyed() => Note("destroyed");
    }

    sealed class Seeker : Component
    {
        public Probe? Found;
        protected override void OnCreated() => Found = Scenes.Find<Probe>();
    }

    readonly TestEngine test = new();
    /// <summary>
    /// One new list goes to both the field and `Probe.Calls`. They must stay the same object, which
    /// is why `Take` clears the list and doesn't replace it.
    /// </summary>
    readonly List<string> calls = Probe.Calls.Value = [];

    string Take()
    {
        string all = string.Join(" ", calls);
        calls.Clear();
        return all;
    }

    [Fact]
    public void Hooks_of_a_template_wait_until_it_is_built_and_start_before_the_first_update()
    {
        var template = new Template<Probe>("a", () =>
        {
            var a = new GameObject("a").Add<Probe>();
            new GameObject("b", a.Transform).Add<Probe>();
            // Checked inside the builder: although both components have been added, no hook may
            // have run yet.
            Assert.Empty(calls);
            return a;
        });
        template.Create();
        // Each phase covers the whole tree before the next begins: both are created, then both
        // enabled. The step does likewise with start and update.
        Assert.Equal("a.created b.created a.on b.on", Take());
        test.Step();
        Assert.Equal("a.start b.start a.update b.update", Take());
        // Created inactive, they get only their creation hook; the enabling waits for `SetActive`.
        var hidden = template.Create(active: false);
        Assert.Equal("a.created b.created", Take());
        hidden.GameObject.SetActive(true);
        Assert.Equal("a.on b.on", Take());
    }

    [Fact]
    public void What_is_built_together_finds_each_other_in_its_first_hooks()
    {
        var template = new Template<Seeker>("a", () =>
        {
            var a = new GameObject("a").Add<Seeker>();
            new GameObject("b", a.Transform).Add<Probe>();
            return a;
        });
        // a gets its component before b exists, so its `OnCreated` can find b only because a
        // template holds back the hooks until the builder has returned.
        Assert.Equal("b", template.Create().Found?.GameObject.Name);
    }

    [Fact]
    public void What_appears_during_the_updates_is_first_updated_in_the_next_frame()
    {
        var a = new GameObject("a").Add<Probe>();
        // Clears itself first, or every frame would add another b. Outside a template b is created
        // and enabled on the spot, and it still starts in this frame, but its update waits for the
        // next.
        a.Updating = () => { a.Updating = null; new GameObject("b").Add<Probe>(); };
        test.Step();
        Assert.Equal("a.created a.on a.start a.update b.created b.on b.start", Take());
        test.Step();
        Assert.Equal("a.update b.update", Take());
    }

    [Fact]
    public void After_the_end_only_those_who_wait_for_answers_go_on()
    {
        var a = new GameObject("a").Add<Probe>();
        test.Step();
        Take();
        IEnumerator<Wait> Note(Wait wait, string what) { yield return wait; calls.Add(what); }
        int asked = 0;
        // The condition turns true when it is asked for the fourth time, so it must still be asked
        // after `Quit`. The frame wait, the timed wait, the tween and the delayed call must all
        // stay silent.
        a.StartRoutine(Note(Wait.ForAnswer(() => ++asked > 3), "answer"));
        a.StartRoutine(Note(Wait.Frame, "burn"));
        a.StartRoutine(Note(Wait.Seconds(0.01f), "burst"));
        Tweens.After(0.1f, () => calls.Add("blow"));
        a.Call(() => calls.Add("call"), 0.1f);
        test.Engine.Quit();
        test.Step(frames: 5);
        Assert.Equal("answer", Take());
    }

    [Fact]
    public void A_component_may_destroy_itself_and_finish_its_method()
    {
        var a = new GameObject("a").Add<Probe>();
        var below = new GameObject("b", a.Transform).Add<Probe>();
        test.Step();
        calls.Clear();
        a.Updating = () =>
        {
            a.GameObject.Destroy();
            // Both are gone for `Exists` at once, children included, while their off and destroyed
            // hooks wait until the running update has ended. Hence "end" comes before "a.off", and
            // b gets no update in this frame.
            Assert.False(a.Exists() || below.Exists());
            a.Transform.LocalPosition = new(1, 2, 3);
            calls.Add("end");
        };
        test.Step();
        Assert.Equal("a.update end a.off a.destroyed b.off b.destroyed", Take());
        // A routine started on a destroyed component must neither run nor be reported as a fault.
        a.StartRoutine(Forever());
        test.Step();
        Assert.Empty(calls);
        Assert.Empty(test.Faults);
    }

    static IEnumerator<Wait> Forever() { while (true) yield return Wait.Frame; }

    [Fact]
    public void A_throwing_hook_costs_only_itself()
    {
        new GameObject("a").Add<Probe>().Updating = () => throw new InvalidOperationException("broken");
        new GameObject("b").Add<Probe>();
        calls.Clear();
        test.Step(0.1, 5);
        Assert.Equal(5, calls.Count(c => c == "b.update"));
        // b gets all five updates in spite of a's exception, and five frames leave just one entry
        // in the faults.
        Assert.Equal("a (Probe): InvalidOperationException: broken", Assert.Single(test.Faults));
    }

    [Fact]
    public void A_scene_comes_into_effect_when_its_builder_ends_and_alone_it_clears_the_others()
    {
        var kept = new GameObject("kept");
        kept.KeepAcrossScenes();
        new GameObject("old");
        IEnumerator<Wait> Build()
        {
            new GameObject("one").Add<Probe>();
            yield return Wait.Frame;
            new GameObject("two").Add<Probe>();
            yield return Wait.Frame;
        }
        Scenes.Add("Main", Build);
        var load = Scenes.Load("Main", additive: true);
        test.Step();
        // "one" has been built by now, but until the builder ends it can't be found and has had no
        // hooks.
        Assert.Null(Scenes.Find("one"));
        Assert.Empty(calls);
        test.Step();
        Assert.True(load.IsDone);
        // Only the beginning is compared, as starts and updates may follow in the same step.
        Assert.StartsWith("one.created two.created one.on two.on", Take());
        // Slowed down on purpose: a load that isn't additive must set the scale back to 1. It also
        // removes "old", while "kept" survives through `KeepAcrossScenes`.
        Clock.Scale = 0.2f;
        Scenes.Load("Main", additive: false);
        test.Step(0.1, 3);
        Assert.Null(Scenes.Find("old"));
        Assert.True(Scenes.Find("kept").Exists());
        Assert.Equal(1, Clock.Scale);
        Assert.Single(calls, c => c == "one.created");
    }
}
