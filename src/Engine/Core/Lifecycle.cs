/*
 * Takes each component from its making to its last hook. Added gathers new ones in `fresh`; once
 * no builder is open, Flush creates them and refreshes their effect, and EffectChanged queues what
 * takes effect for its start. Start, Update, LateUpdate and Animate walk lists by index while
 * hooks may add to them. Destroying only marks a component and puts it into `graveyard`; BuryDead
 * later runs the last hooks and shortens the lists. A hook that throws is logged and the others
 * still run.
 */
namespace Trovanites.Engine;

/// Runs the hooks of all components in their fixed order.
sealed class Lifecycle(GameEngine engine)
{
    readonly List<Component> updating = [], lateUpdating = [], animating = [], starting = [], graveyard = [], fresh = [];
    readonly List<Component> all = [];
    int builders;
    bool hasGraves;

    /// Between `BeginBuild` and the matching `EndBuild` new components wait for their hooks. Answers how many wait already.
    public int BeginBuild()
    {
        builders++;
        return fresh.Count;
    }

    /// What a builder has begun and can't finish would fail again with every frame.
    public void Abandon(int before)
    {
        // `before` is what BeginBuild answered: with 3 waiting then and 5 now, the objects of the
        // last two go. Their components stay in `fresh`, where Create passes over whatever is
        // destroyed.
        foreach (var c in fresh.Skip(before).ToArray()) c.GameObject.Destroy();
    }

    public void EndBuild()
    {
        // Only the outermost EndBuild flushes, so a builder inside another can't set off hooks on
        // half-built objects.
        if (--builders == 0) Flush();
    }

    /// A scene's builder runs over many frames; what it makes is put aside until it ends.
    public List<Component> Hold()
    {
        var held = new List<Component>(fresh);
        fresh.Clear();
        return held;
    }

    public void Release(List<Component> held)
    {
        fresh.AddRange(held);
        if (builders == 0) Flush();
    }

    public void Added(Component c)
    {
        fresh.Add(c);
        if (builders == 0) Flush();
    }

    void Flush()
    {
        if (fresh.Count == 0) return;
        // The list is emptied before any hook runs, because OnCreated may add components and so
        // come back here. The whole batch is created before the first effect is refreshed, so an
        // enabled component finds its batch mates created.
        var batch = fresh.Count == 1 ? null : fresh.ToArray();
        var single = fresh[0];
        fresh.Clear();
        if (batch == null) { Create(single); single.RefreshEffect(); return; }
        foreach (var c in batch) Create(c);
        foreach (var c in batch) c.RefreshEffect();
    }

    void Create(Component c)
    {
        if (c.Destroyed || c.Created) return;
        c.Created = true;
        all.Add(c);
        if (c.Type.Updates) updating.Add(c);
        if (c.Type.LateUpdates) lateUpdating.Add(c);
        if (c.Type.Animates) animating.Add(c);
        try { c.OnCreated(); } catch (Exception e) { Log.Fault(e, c); }
    }

    public void EffectChanged(Component c, bool now)
    {
        if (now)
        {
            // What appears in the update phase or later notes the frame, and Update and Animate
            // pass over it until the next one; -1 sets no such bar.
            c.AppearedIn = engine.Phase >= Phase.Update ? engine.Frame : -1;
            if (!c.Started && !c.StartQueued) { c.StartQueued = true; starting.Add(c); }
        }
        try { if (now) c.OnEnabled(); else c.OnDisabled(); } catch (Exception e) { Log.Fault(e, c); }
    }

    public void Start()
    {
        int count = starting.Count;
        if (count == 0) return;
        for (int i = 0; i < count; i++)
        {
            var c = starting[i];
            c.StartQueued = false;
            // Hidden before its start, it drops out here; with StartQueued cleared, EffectChanged
            // can queue it again when it is next shown.
            if (c.Destroyed || !c.InEffect || c.Started) continue;
            c.Started = true;
            try { c.OnStart(); } catch (Exception e) { Log.Fault(e, c); }
        }
        // Only the entries walked are removed: if 3 were queued and one OnStart brings in a
        // fourth, that one stays for the next round.
        starting.RemoveRange(0, count);
    }

    /// Nothing is drawn before its start step, also what a start step brings in.
    public void StartAll()
    {
        // The limit ends a chain in which each start brings in another; the rest stays queued.
        for (int round = 0; starting.Count > 0 && round < 100; round++) Start();
    }

    public void Update()
    {
        for (int i = 0, count = updating.Count; i < count; i++)
        {
            var c = updating[i];
            if (!c.InEffect || c.Destroyed || !c.Started || c.AppearedIn == engine.Frame) continue;
            try { c.OnUpdate(); } catch (Exception e) { Log.Fault(e, c); }
        }
    }

    public void LateUpdate()
    {
        for (int i = 0, count = lateUpdating.Count; i < count; i++)
        {
            var c = lateUpdating[i];
            if (!c.InEffect || c.Destroyed || !c.Started) continue;
            try { c.OnLateUpdate(); } catch (Exception e) { Log.Fault(e, c); }
        }
    }

    public void Animate(float delta, float unscaledDelta)
    {
        for (int i = 0, count = animating.Count; i < count; i++)
        {
            var c = animating[i];
            if (!c.InEffect || c.Destroyed || c.AppearedIn == engine.Frame) continue;
            try { ((IAnimated)c).Animate(delta, unscaledDelta); } catch (Exception e) { Log.Fault(e, c); }
        }
    }

    public void AppPaused(bool paused)
    {
        for (int i = 0, count = all.Count; i < count; i++)
            if (!all[i].Destroyed) try { all[i].OnAppPaused(paused); } catch (Exception e) { Log.Fault(e, all[i]); }
    }

    public void AppQuit()
    {
        for (int i = 0, count = all.Count; i < count; i++)
            if (!all[i].Destroyed) try { all[i].OnAppQuit(); } catch (Exception e) { Log.Fault(e, all[i]); }
    }

    public void Destroy(GameObject o)
    {
        _ = o.Transform.World;   // stays readable
        o.Transform.Detach();
        Bury(o);
    }

    void Bury(GameObject o)
    {
        o.Destroyed = true;
        foreach (var c in o.Components) Bury(c);
        for (int i = 0; i < o.Transform.ChildCount; i++) Bury(o.Transform.Child(i).GameObject);
    }

    public void Destroy(Component c)
    {
        Bury(c);
        c.GameObject.Components.Remove(c);
    }

    void Bury(Component c)
    {
        if (c.Destroyed) return;
        c.Destroyed = true;
        if (c.RoutineCount > 0) engine.Routines.StopAll(c);
        hasGraves = true;
        // A component destroyed before OnCreated gets no last hooks either.
        if (c.Created) graveyard.Add(c);
    }

    /// Last hooks of what was destroyed in this frame, also of what these hooks destroy.
    public void BuryDead()
    {
        if (!hasGraves) return;
        // Count is read anew each round, as these hooks may bury more.
        for (int i = 0; i < graveyard.Count; i++)
        {
            var c = graveyard[i];
            try
            {
                if (c.InEffect) { c.InEffect = false; c.OnDisabled(); }
            }
            catch (Exception e) { Log.Fault(e, c); }
            try { c.OnDestroyed(); } catch (Exception e) { Log.Fault(e, c); }
        }
        graveyard.Clear();
        hasGraves = false;
        // These four lists shrink only here, so the walks by index above skip nobody when a hook
        // destroys something.
        updating.RemoveAll(static c => c.Destroyed);
        lateUpdating.RemoveAll(static c => c.Destroyed);
        animating.RemoveAll(static c => c.Destroyed);
        all.RemoveAll(static c => c.Destroyed);
    }
}
