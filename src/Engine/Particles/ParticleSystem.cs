/*
 * Simulates and draws the particles of one emitter. Each `Advance` first ages and moves the
 * living, then bears new ones by rate and by bursts, and ends playing when nothing more is due.
 * `Paint` and `Bounds` read the same array, of which only the first `count` entries are alive.
 * That array is rented at the first birth and returned by `Clear`, when the system is hidden, gets
 * new settings or has run out. `Play`, `Stop`, `Restart` and `Simulate` can pass the call on to
 * the systems below.
 */
using System.Buffers;
using System.Numerics;

namespace Trovanites.Engine;

public sealed class ParticleSystem : Renderer, IAnimated
{
    struct Particle
    {
        /// <summary>
        /// In the emitter's own space, or in world space when `settings.World` is set.
        /// </summary>
        public Vector2 At, Speed;
        public float Age, Life, Size, Turn, Spin;
        public Color Color;
    }

    /// <summary>
    /// The longest step `Simulate` takes at once.
    /// </summary>
    const float SimulationStep = 1 / 30f;

    ParticleSettings settings = new();
    Sprite?[] pictures = [];
    Particle[] living = [];
    int count, nextBurst;
    /// <summary>
    /// `time` is negative during the delay; `owed` is the part of a birth carried into the next
    /// step.
    /// </summary>
    float time, owed;
    long since;
    /// <summary>
    /// Where the emitter stood at the end of the last step; valid only while `placed` is true.
    /// </summary>
    Affine before;
    bool placed;

    /// New ones are born as it says; `StartColor`, `Rate` and `Radius` begin with its values.
    public ParticleSettings Settings
    {
        get => settings;
        set
        {
            settings = value;
            (StartColor, Rate, Radius, Blend) = (value.Color, value.Rate, value.Radius, value.Additive ? Blend.Additive : Blend.Normal);
            pictures = Array.ConvertAll(value.Pictures, static key => Art.Sprite(key));
            // Also stops playing. The rented array was sized for the old `Most` and may be too
            // short for the new one.
            Clear();
        }
    }

    public Color StartColor = Color.White;
    public float Rate, Radius, SpeedMultiplier = 1;
    /// Stretches living particles too.
    public float LengthScale = 1;
    public bool Unscaled;
    /// Plays whenever it is shown. Off for what code plays.
    public bool PlaysWhenShown = true;

    /// Between `Play` and its end, or `Stop`.
    public bool IsPlaying { get; private set; }
    public bool IsEmitting => IsPlaying && time >= 0;
    public bool IsAlive => IsPlaying || count > 0;
    public int Count => count;

    /// Does nothing while it plays; an ended one begins anew, what still lives lives on.
    public void Play(bool children = true)
    {
        if (!IsPlaying && IsInEffect)
        {
            IsPlaying = true;
            (time, owed, nextBurst, since) = (-settings.Delay, 0, 0, GameObject.Engine.Frame);
            placed = false;
        }
        if (children) ForChildren(static p => p.Play(false));
    }

    /// No new ones; the living finish.
    public void Stop(bool children = true)
    {
        IsPlaying = false;
        if (children) ForChildren(static p => p.Stop(false));
    }

    public void Restart(bool children = true)
    {
        Clear();
        Play(false);
        if (children) ForChildren(static p => p.Restart(false));
    }

    /// As it would look this many seconds later; it plays on from there.
    public void Simulate(float seconds, bool children, bool restart)
    {
        if (restart) Clear();
        Play(false);
        // 0.05 seconds become one step of 1/30 and one of 1/60, so drag and gravity are followed
        // closely.
        for (float left = seconds; left > 0; left -= SimulationStep) Advance(MathF.Min(left, SimulationStep));
        // The children get false because `ForChildren` already reaches every depth.
        if (children) ForChildren(p => p.Simulate(seconds, false, restart));
    }

    void ForChildren(Action<ParticleSystem> act) => ForChildren(Transform, act);

    static void ForChildren(Transform t, Action<ParticleSystem> act)
    {
        for (int i = 0; i < t.ChildCount; i++)
        {
            if (t.Child(i).GameObject.Get<ParticleSystem>() is { } p) act(p);
            ForChildren(t.Child(i), act);
        }
    }

    protected internal override void OnEnabled()
    {
        if (PlaysWhenShown) Play(false);
    }

    protected internal override void OnDisabled() => Clear();

    void Clear()
    {
        IsPlaying = false;
        count = 0;
        if (living.Length > 0) ArrayPool<Particle>.Shared.Return(living);
        // An empty array means nothing is rented; it also keeps a returned one from being used or
        // returned twice.
        living = [];
    }

    void IAnimated.Animate(float delta, float unscaledDelta)
    {
        if (!IsAlive) return;
        // No time passes in the frame it was started, yet the step of 0 still bears bursts due at
        // 0.
        Advance(since == GameObject.Engine.Frame ? 0 : Unscaled ? unscaledDelta : delta);
        if (!IsAlive && living.Length > 0) Clear();
    }

    void Advance(float step)
    {
        // Before the births, since `Bear` already moves newborns by their age.
        Move(step);
        if (!IsPlaying) return;
        // Whoever plays an effect may place it afterwards.
        if (!placed) (placed, before) = (true, Transform.World);
        float from = MathF.Max(time, 0);
        time += step;
        float end = settings.Loop ? time : MathF.Min(time, settings.Duration);
        if (Rate > 0 && end > from)
        {
            // At rate 10 a step of 0.25 makes 2.5: two are born, aged 0.15 and 0.05, and 0.5 stays
            // owed. The small addition catches sums that rounding leaves just under a whole
            // number.
            int born = (int)(owed + Rate * (end - from) + 0.001f);
            for (int k = 1; k <= born; k++) Bear(time - from - (k - owed) / Rate, step);
            owed += Rate * (end - from) - born;
        }
        // One pass for each round that a long step covers. With a duration of 1, time 1.25 fires
        // what is left, becomes 0.25 and fires the early bursts of the next round.
        while (time >= 0)
        {
            for (; nextBurst < settings.Bursts.Length && settings.Bursts[nextBurst].Time <= time; nextBurst++)
                for (int i = settings.Bursts[nextBurst].Count; i > 0; i--) Bear(time - settings.Bursts[nextBurst].Time, step);
            if (!settings.Loop || time < settings.Duration) break;
            // The minimum lets the loop end even when the duration is 0.
            time -= MathF.Max(settings.Duration, 0.001f);
            nextBurst = 0;
        }
        // Without a rate it ends with its last burst; a burst later than the duration keeps it
        // playing until then.
        if (!settings.Loop && (time >= settings.Duration || Rate <= 0) && nextBurst == settings.Bursts.Length) IsPlaying = false;
        before = Transform.World;
    }

    void Move(float step)
    {
        // The exponential makes the drag of two half steps equal that of one whole step.
        float drag = settings.Drag > 0 ? MathF.Exp(-settings.Drag * step) : 1, fall = settings.Gravity * step;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            ref var p = ref living[i];
            if ((p.Age += step) >= p.Life) continue;
            p.Speed = p.Speed * drag - new Vector2(0, fall);
            p.At += p.Speed * step;
            p.Turn += p.Spin * step;
            // Survivors close the gaps in their old order, so the order of painting does not jump.
            if (kept != i) living[kept] = p;
            kept++;
        }
        count = kept;
    }

    /// Born `age` ago within this step, where the emitter was then.
    void Bear(float age, float step)
    {
        // Births beyond the limit are dropped, not put off. The rented array may be longer than
        // `Most`, so its length is no limit.
        if (count >= settings.Most) return;
        if (living.Length == 0) living = ArrayPool<Particle>.Shared.Rent(settings.Most);
        var random = GameObject.Engine.EffectRandom;
        var at = Vector2.Zero;
        // `Spread` is the whole angle: direction 90 with spread 30 gives 75 to 105.
        float way = settings.Direction + random.Range(-settings.Spread, settings.Spread) / 2;
        switch (settings.Shape)
        {
            case EmitShape.Point: way = random.Range(0f, 360f); break;
            // The root fills the disc evenly: half the radius holds a quarter of the area, and
            // 0.25 gives 0.5.
            case EmitShape.Disc: way = random.Range(0f, 360f); at = Along(way) * Radius * MathF.Sqrt(random.Value); break;
            case EmitShape.Ring: way = random.Range(0f, 360f); at = Along(way) * Radius; break;
            case EmitShape.Cone: at = Along(settings.Direction + 90) * random.Range(-Radius, Radius); break;
            case EmitShape.Rectangle: at = new(random.Range(-0.5f, 0.5f) * settings.Width, random.Range(-0.5f, 0.5f) * settings.Height); break;
        }
        var speed = Along(way) * settings.Speed.Draw(random) * SpeedMultiplier;
        float size = settings.Size.Draw(random), turn = settings.Turn.Draw(random) + (settings.Stretch > 0 ? way : 0);
        if (settings.World)
        {
            ref readonly var now = ref Transform.World;
            // Taking away the origin leaves rotation and scale without the shift.
            speed = now.Apply(speed.X, speed.Y) - new Vector2(now.X, now.Y);
            // An age of a whole step gives the old place, 0 the present one, so a fast emitter
            // leaves a trail and not clumps.
            at = Vector2.Lerp(before.Apply(at.X, at.Y), now.Apply(at.X, at.Y), step > 0 ? 1 - Math.Clamp(age / step, 0, 1) : 1);
            size *= MathF.Abs(Transform.Scale.X);
            turn += Transform.Euler.Z;
        }
        living[count++] = new() { At = at + speed * age, Speed = speed, Age = age, Life = settings.Life.Draw(random), Size = size, Turn = turn, Spin = settings.Spin.Draw(random), Color = StartColor };
    }

    static Vector2 Along(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new(cos, sin);
    }

    public override Rect Bounds
    {
        get
        {
            var place = settings.World ? Affine.Identity : Transform.World;
            Rect? bounds = null;
            foreach (var p in living.AsSpan(0, count))
            {
                var one = Rect.Around(p.At, new(p.Size * OverLife(settings.Sizes, p.Age / p.Life))).In(place);
                bounds = bounds?.Join(one) ?? one;
            }
            return bounds ?? base.Bounds;
        }
    }

    protected internal override void Paint(DrawList list, in Affine place, float alpha)
    {
        if (count == 0 || pictures.Length == 0) return;
        // World particles ignore `place`: outside a canvas the battle camera shows them, inside
        // one their positions are used as they are.
        var view = !settings.World ? place : GameObject.GetInParents<Canvas>() == null ? Camera.BattleView : Affine.Identity;
        for (int i = 0; i < count; i++)
        {
            ref readonly var p = ref living[i];
            float share = p.Age / p.Life, width = p.Size * OverLife(settings.Sizes, share), turn = p.Turn;
            // Of four pictures a share of 0.6 shows index 2; the limit covers a share of 1.
            var picture = pictures[Math.Min((int)(share * pictures.Length), pictures.Length - 1)];
            if (width <= 0 || picture == null) continue;
            var size = new Vector2(width, width * picture.Height / picture.Width);
            var pivot = picture.Pivot;
            if (settings.Stretch > 0)
            {
                size.X *= settings.Stretch * LengthScale;
                pivot = new(0, 0.5f);
                // One that stands still keeps its turn, which includes its direction at birth.
                if (p.Speed != Vector2.Zero) turn = RigPose.Angle(p.Speed);
            }
            var (sin, cos) = turn == 0 ? (0, 1) : MathF.SinCos(turn * (MathF.PI / 180));
            var ink = InkOf(p.Color * OverLife(settings.Colors, share) * Color, alpha);
            list.Sprite(picture, view.Then(new Affine(cos, sin, -sin, cos, p.At.X, p.At.Y, 0)), size, pivot, ink);
        }
    }

    /// <summary>
    /// With 1, 3, 2 a share of 0.75 lies at 1.5, halfway from 3 to 2, and gives 2.5. Stopping at
    /// the last pair lets a share of 1 give the last value.
    /// </summary>
    static float OverLife(float[] values, float share)
    {
        if (values.Length == 1) return values[0];
        float at = share * (values.Length - 1);
        int i = Math.Min((int)at, values.Length - 2);
        return values[i] + (values[i + 1] - values[i]) * (at - i);
    }

    static Color OverLife(Color[] values, float share)
    {
        if (values.Length == 1) return values[0];
        float at = share * (values.Length - 1);
        int i = Math.Min((int)at, values.Length - 2);
        return Color.Lerp(values[i], values[i + 1], at - i);
    }
}
