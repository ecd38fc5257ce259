/*
 * Plays one small puppet through the rig player and checks events, poses and drawn pictures
 * against hand-made times. The constructor starts a stepped engine on a temporary content folder,
 * loads the puppet and lets the rig write event names into a shared list. Set and Queue start
 * plays and add their ends or starts to that list; Run advances the engine and returns what was
 * heard since the last call. For pictures, the host's draw callback turns the draw list into
 * names, which Drawn returns after a step of zero.
 */
namespace Trovanites.Engine.Tests;

public sealed class RigTests : IDisposable
{
    /// <summary>
    /// The file counts y downwards, so the arm at -50 stands at 50 in the engine. Tests rely on
    /// these times: attack hits at 0.2 and 0.5 and ends at 0.5, idle steps at 0 and 0.5 of a lap of
    /// 1.
    /// </summary>
    const string Figure = """
        {
          "name": "puppet", "height": 100,
          "bones": [
            {"name": "root", "parent": null, "x": 0, "y": 0},
            {"name": "arm", "parent": "root", "x": 10, "y": -50, "rotation": 90, "aim": {"bone": "aim", "strength": 0.5}},
            {"name": "hand", "parent": "arm", "x": 0, "y": -20},
            {"name": "aim", "parent": "root", "x": 200, "y": -50}
          ],
          "slots": [
            {"name": "body", "bone": "root", "part": "body.svg", "pivot": [10, 40], "parts": {"open": "open.svg"}},
            {"name": "face", "bone": "root", "part": "face.svg", "pivot": [5, 5], "when": "bare"},
            {"name": "mask", "bone": "root", "pivot": [5, 5], "when": "mask", "split": true},
            {"name": "arm", "bone": "arm", "part": "arm.svg", "pivot": [5, 5], "split": true}
          ],
          "skins": {"fox": {"mask": "/masks/fox.svg"}, "bald": {"arm": null}},
          "animations": {
            "idle": {"duration": 1, "loop": true, "events": [[0, "step"], [0.5, "step"]], "bones": {"hand": {"rotate": [[0, 0], [1, 0]]}}},
            "attack": {"duration": 0.5, "events": [[0.2, "hit"], [0.5, "hit"]], "bones": {"root": {"move": [[0, 0, 0, "linear"], [0.5, 50, -10]]}}},
            "show": {"duration": 1, "alpha": [[0, 1, "linear"], [1, 0]], "parts": {"body": [[0.5, "open"], [0.8, null]]}, "order": [[0.2, {"arm": -3}], [0.4, {}]]}
          }
        }
        """;

    readonly TestContent content = Content(Figure);
    readonly GameEngine engine;
    readonly RigData puppet;
    readonly Rig rig;
    readonly List<string> heard = [];
    string drawn = "";

    /// <summary>
    /// The engine comes first, because it sets the content folder from which the puppet is then
    /// loaded by name alone.
    /// </summary>
    public RigTests()
    {
        engine = new(new HeadlessHost(draw: list => drawn = content.Drawn(list)), new() { Stepped = true, ContentFolder = content.Folder });
        puppet = RigData.Load("puppet");
        rig = new GameObject("rig").Add<Rig>();
        rig.Load(puppet);
        rig.OnEvent += (track, e) => heard.Add(e.Name);
    }

    public void Dispose() => content.Dispose();

    /// <summary>
    /// A skin path with a leading slash, such as /masks/fox.svg, is looked up under the art folder;
    /// a bare name lies beside rig.json. The pictures are therefore put in both places.
    /// </summary>
    static TestContent Content(string figure) => new TestContent().Add("rigs/puppet/rig.json", figure).Picture("masks/fox")
        .Picture("rigs/puppet/body").Picture("rigs/puppet/open").Picture("rigs/puppet/face").Picture("rigs/puppet/arm");

    /// <summary>
    /// Logs only the end of the play. A start appears in the log only for plays made by Queue,
    /// which in turn don't log their end.
    /// </summary>
    RigTrack Set(string name, bool loop = false, int track = 0)
    {
        var entry = rig.Set(track, puppet.Animation(name)!, loop);
        entry.OnComplete += t => heard.Add($"{name} ends");
        return entry;
    }

    RigTrack Queue(string name, bool loop = false, float delay = 0)
    {
        var entry = rig.Queue(0, puppet.Animation(name)!, loop, delay);
        entry.OnStart += t => heard.Add($"{name} starts");
        return entry;
    }

    /// <summary>
    /// Clears the log after reading, so each expected text holds only the news of its own steps.
    /// Many tests begin with a step of 0: it starts the play at time 0, and the following steps
    /// then count exactly.
    /// </summary>
    string Run(params double[] steps)
    {
        foreach (double s in steps) engine.Step(s);
        string all = string.Join(", ", heard);
        heard.Clear();
        return all;
    }

    [Theory]
    [InlineData(0.01, 1)]
    [InlineData(0.17, 1)]
    [InlineData(0.5, 1)]
    [InlineData(3, 1)]
    [InlineData(0.1, 7)]
    public void Each_event_fires_once_a_play_however_long_the_step(double step, float scale)
    {
        rig.TimeScale = scale;
        Set("attack");
        // Two steps more than one second needs, so that the play of 0.5 has surely ended. With
        // 0.17 that makes 5 + 2 = 7 steps; with 3 it makes 0 + 2.
        var steps = Enumerable.Repeat(step, (int)(1 / step) + 2).ToArray();
        Assert.Equal("hit, hit, attack ends", Run(steps));
        Assert.Equal("", Run(step, step));
    }

    [Fact]
    public void A_long_step_plays_every_lap_and_what_is_queued()
    {
        Set("idle", loop: true);
        Assert.Equal("step", Run(0.1));
        // From the first lap on, 2.1 seconds pass 0.5, the end at 1, the new lap's 0, then 0.5,
        // the end at 2 and 0 once more.
        Assert.Equal("step, idle ends, step, step, idle ends, step", Run(2.1));
        Set("attack");
        Queue("idle", loop: true);
        Assert.Equal("hit, hit, attack ends, idle starts, step, step", Run(0, 1.1));
        // Of the 1.1 seconds attack uses 0.5, and the queued idle gets the remaining 0.6 within
        // the same step.
        Assert.Equal(0.6f, rig.Current(0)!.Time, 0.001f);
    }

    /// <summary>
    /// Attack is interrupted at 0.15, just before its hit at 0.2. A mix of 0.1 keeps it fading past
    /// 0.2 but not to the hit at 0.5, so one hit is heard; a mix of 0.02 is over too early.
    /// </summary>
    [Theory]
    [InlineData(false, 0.1f, "")]
    [InlineData(true, 0.1f, "hit")]
    [InlineData(true, 0.02f, "")]
    [InlineData(true, 0f, "")]
    public void An_interrupted_play_is_silent_unless_its_events_fade(bool fading, float mix, string expected)
    {
        Set("attack").EventsWhileFading = fading;
        Run(0, 0.15);
        Set("show").Mix = mix;
        Assert.Equal(expected, Run(0.01, 0.04, 0.04, 0.04, 0.3));
    }

    [Fact]
    public void Clearing_cuts_off_fading_events()
    {
        Set("attack").EventsWhileFading = true;
        Run(0, 0.15);
        Set("show");
        // Without this the fading attack would reach its hit at 0.2 during the next two steps.
        rig.Clear(0);
        Assert.Equal("", Run(0.05, 0.05));
        Assert.Null(rig.Current(0));
    }

    [Fact]
    public void After_a_jump_to_the_end_everything_left_comes_even_when_interrupted()
    {
        // The jump skips the time but not the events: both hits and the end are still owed and
        // come in the next step, before anything that follows.
        Set("attack").JumpToEnd();
        Queue("idle");
        Assert.Equal("hit, hit, attack ends, idle starts, step", Run(0.01));
        Set("attack").JumpToEnd();
        // Replaces attack before a single step has run, yet its owed events must still be heard.
        Set("show");
        Assert.Equal("hit, hit, attack ends", Run(0.01));
        Assert.Equal("show", rig.Current(0)!.Animation.Name);
        Set("attack").JumpToEnd();
        rig.SetEmpty(0, 0);
        Assert.Equal("hit, hit, attack ends", Run(0.01, 0.01));
    }

    [Fact]
    public void A_queued_play_waits_for_its_delay()
    {
        Set("attack");
        Queue("show", delay: 0.3f);
        // Show is due at 0.5 + 0.3 = 0.8. At 0.7 attack is still current, and at 0.85 show has run
        // for 0.05.
        Run(0, 0.7);
        Assert.Equal("attack", rig.Current(0)!.Animation.Name);
        Assert.Equal("show starts", Run(0.15));
        Assert.Equal(0.05f, rig.Current(0)!.Time, 0.001f);
    }

    [Fact]
    public void A_handler_may_start_the_next_play()
    {
        Set("attack").OnEvent += (t, e) => rig.Set(0, puppet.Animation("idle")!, true);
        Assert.Equal("hit", Run(0, 0.4));
        Assert.Equal("idle", rig.Current(0)!.Animation.Name);
        // The rest of the step after the hit at 0.2 is not spent on the new play, and idle's own
        // event at 0 has not fired yet.
        Assert.Equal(0, rig.Current(0)!.Time);
    }

    [Fact]
    public void Hidden_during_an_event_it_keeps_the_rest_for_later()
    {
        // Each event hides the rig again. The first hit stops it inside the long step, and after
        // it is shown the second hit hides it before the end is reported.
        Set("attack").OnEvent += (t, e) => rig.GameObject.SetActive(false);
        Assert.Equal("hit", Run(0, 1, 1));
        rig.GameObject.SetActive(true);
        Assert.Equal("hit", Run(1));
    }

    [Fact]
    public void Places_have_y_up_and_bones_keep_what_code_gives_them()
    {
        var hand = rig.Bone("hand")!;
        // The arm stands at (10, 50) and its turn of 90 degrees lays the hand's offset of 20 to
        // the right, giving (30, 50). The target lies straight to the right as well, so aiming
        // changes nothing yet.
        Assert.Equal(30, hand.Position.X, 0.01f);
        Assert.Equal(50, hand.Position.Y, 0.01f);
        Set("attack").Mix = 0;
        Run(0, 0.25);
        // Halfway through attack the root has moved by (25, 5), since the file's -10 points up.
        // The target is a child of the root too, so the aim stays level.
        Assert.Equal(55, hand.Position.X, 0.01f);
        Assert.Equal(55, hand.Position.Y, 0.01f);
        rig.Clear(0);
        rig.Bone("aim")!.MoveTo(new(10, 250), 0.2f);
        Run(0, 0.2);
        Assert.Equal(new Vector2(10, 250), rig.Bone("aim")!.Position);
        // The target went from the right to straight above: the arm turns by half of these 90 degrees.
        Assert.Equal(10 + 20 * MathF.Cos(MathF.PI / 4), hand.Position.X, 0.01f);
        Assert.Equal(50 + 20 * MathF.Sin(MathF.PI / 4), hand.Position.Y, 0.01f);
        rig.ResetPose();
        Assert.Equal(30, hand.Position.X, 0.01f);
    }

    [Fact]
    public void Poses_blend_into_each_other()
    {
        Set("attack").Mix = 0;
        Run(0, 0.5);
        Set("idle", loop: true);
        Run(0, 0.05);
        // Idle doesn't move the root, which returns from 50 to its rest at 0: halfway after 0.05
        // and fully after 0.1, with the mix left at its default.
        Assert.Equal(25, rig.Bone("root")!.Position.X, 0.01f);
        Run(0.05);
        Assert.Equal(0, rig.Bone("root")!.Position.X, 0.01f);
    }

    [Fact]
    public void A_follower_stands_at_its_bone_when_the_event_comes()
    {
        rig.Transform.LocalPosition = new(100, 0, 0);
        rig.Scale = new(-2, 2);
        var follower = new GameObject("follower", rig.Transform).Add<BoneFollower>();
        (follower.Rig, follower.Bone) = (rig, "root");
        var seen = new List<float>();
        rig.OnEvent += (t, e) => seen.Add(follower.Transform.Position.X);
        Set("attack").Mix = 0;
        Run(0, 1);
        // At the hit at 0.2 the root is at 20, and the mirrored scale gives 100 - 2 * 20 = 60; at
        // 0.5 it is 100 - 2 * 50 = 0. Both fall into one step of 1, so the pose must be set anew
        // for each event.
        Assert.Equal(60, seen[0], 0.01f);
        Assert.Equal(0, seen[1], 0.01f);
    }

    [Fact]
    public void Skins_pictures_and_order_decide_what_is_drawn()
    {
        Assert.Equal("body face arm", Drawn());
        var skin = new RigSkin("CurrentSkin");
        skin.Add(puppet.Skin("fox"));
        skin.Add(null);
        rig.Skin = skin;
        // The fox skin fills the mask slot, and the face, which is drawn only when "bare", gives
        // way to it.
        Assert.Equal("body fox arm", Drawn());
        skin.Add(puppet.Skin("bald"));
        // The null for the arm in "bald" shows once the slots are reset.
        rig.ResetSlots();
        Assert.Equal("body fox", Drawn());
        rig.Skin = null;
        rig.SetAttachment("body", "open");
        Assert.Equal("open face arm", Drawn());
        rig.ResetSlots();
        Set("show").Mix = 0;
        Run(0, 0.25);
        // At 0.25 the order key moves the arm three places back, behind the body. At 0.55 that
        // order has ended and the open body is on, at 0.9 the body has no picture, and at 1 alpha
        // has reached 0.
        Assert.Equal("arm body face", Drawn());
        Run(0.3);
        Assert.Equal("open face arm", Drawn());
        Run(0.35);
        Assert.Equal("face arm", Drawn());
        Run(0.1);
        Assert.Equal("", Drawn());
        Assert.Equal(3, rig.Parts.Count);
    }

    /// <summary>
    /// The text is written by the draw callback, so it is stale until a step has drawn; a step of 0
    /// does that without moving any animation on.
    /// </summary>
    string Drawn()
    {
        engine.Step(0);
        return drawn;
    }

    /// <summary>
    /// Each case spoils one entry of the good figure: an unknown bone, a misspelt key, an event
    /// after the duration, a move key one number short, an unknown part and a bone that is its own
    /// parent.
    /// </summary>
    [Theory]
    [InlineData("\"bone\": \"root\", \"part\": \"body.svg\"", "\"bone\": \"rot\", \"part\": \"body.svg\"", "slots.body", "'rot'")]
    [InlineData("\"height\"", "\"hight\"", "$.hight", "")]
    [InlineData("[0.2, \"hit\"]", "[0.9, \"hit\"]", "animations.attack.events", "hit")]
    [InlineData("0, 0, \"linear\"", "0, \"linear\"", "animations.attack.bones.root.move[0]", "")]
    [InlineData("[[0.5, \"open\"]", "[[0.5, \"opem\"]", "animations.show.parts.body", "'opem'")]
    [InlineData("\"parent\": \"arm\"", "\"parent\": \"hand\"", "bones.hand", "itself")]
    public void A_broken_file_names_file_and_entry(string right, string wrong, string entry, string what)
    {
        using var broken = Content(Figure.Replace(right, wrong));
        var e = Assert.Throws<InvalidDataException>(() => RigData.Load(broken.Folder, "puppet"));
        Assert.StartsWith("rigs/puppet/rig.json: ", e.Message);
        Assert.Contains(entry, e.Message);
        Assert.Contains(what, e.Message);
    }

    [Fact]
    public void A_figure_plays_on_without_a_missing_picture()
    {
        using var broken = Content(Figure.Replace("face.svg", "missing.svg"));
        List<string> told = [];
        Log.OnLine += (type, message, _) => told.Add($"{type}: {message}");
        Assert.NotNull(RigData.Load(broken.Folder, "puppet").Animation("attack"));
        // Unlike a wrong entry, a missing picture is only logged, once, and the rest of the figure
        // loads.
        Assert.Equal(["Missing: rigs/puppet/rig.json: slots.face: there is no picture 'missing.svg'"], told);
    }
}
