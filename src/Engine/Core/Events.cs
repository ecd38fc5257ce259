/*
 * Calls an event's handlers one at a time, so that an exception in one goes to the log and the
 * rest still run. The Raise overloads differ in their number of arguments alone. Lives is asked
 * right before each call, not once for the whole list.
 */
namespace Trovanites.Engine;

/// Raising an event: every handler runs, also after one that throws; methods of destroyed objects are skipped.
public static class Events
{
    /// <summary>
    /// As an extension method it may be called on an event without handlers, which is null.
    /// </summary>
    public static void Raise(this Action? handlers)
    {
        if (handlers == null) return;
        // Delegates are immutable, so handlers added or removed during the round count from the
        // next raise on.
        foreach (var h in Delegate.EnumerateInvocationList(handlers))
            if (Lives(h)) try { h(); } catch (Exception e) { Log.Fault(e, h.Target); }
    }

    public static void Raise<T>(this Action<T>? handlers, T a)
    {
        if (handlers == null) return;
        // If the first handler destroys the object of the second, the second is skipped and a
        // third still runs.
        foreach (var h in Delegate.EnumerateInvocationList(handlers))
            if (Lives(h)) try { h(a); } catch (Exception e) { Log.Fault(e, h.Target); }
    }

    public static void Raise<T1, T2>(this Action<T1, T2>? handlers, T1 a, T2 b)
    {
        if (handlers == null) return;
        // A lambda that captures local variables has a closure as its target, not the object, so
        // destroying the object doesn't silence it.
        foreach (var h in Delegate.EnumerateInvocationList(handlers))
            if (Lives(h)) try { h(a, b); } catch (Exception e) { Log.Fault(e, h.Target); }
    }

    public static void Raise<T1, T2, T3>(this Action<T1, T2, T3>? handlers, T1 a, T2 b, T3 c)
    {
        if (handlers == null) return;
        foreach (var h in Delegate.EnumerateInvocationList(handlers))
            if (Lives(h)) try { h(a, b, c); } catch (Exception e) { Log.Fault(e, h.Target); }
    }

    public static void Raise<T1, T2, T3, T4>(this Action<T1, T2, T3, T4>? handlers, T1 a, T2 b, T3 c, T4 d)
    {
        if (handlers == null) return;
        foreach (var h in Delegate.EnumerateInvocationList(handlers))
            if (Lives(h)) try { h(a, b, c, d); } catch (Exception e) { Log.Fault(e, h.Target); }
    }

    /// For events whose raiser reads the handlers' answers.
    public static bool Lives(Delegate handler) => handler.Target is not EngineObject { Destroyed: true };
}
