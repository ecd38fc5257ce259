/// How an account operation ended: status, the server's own error code or -1, and a message.
global using onPFDelegate = System.Action<Trovanites.Game.PFCode, int, string>;

namespace Trovanites.Game;

/// The same for a call that also brings a reply.
public delegate void onPFCloudDelegate<T>(PFCode status, int errorCode, string message, T? reply);

static class CloudDelegateEvents
{
    public static void Raise<T>(this onPFCloudDelegate<T>? callbacks, PFCode status, int errorCode, string message, T? reply)
    {
        if (callbacks == null) return;
        foreach (var callback in Delegate.EnumerateInvocationList(callbacks))
            if (Events.Lives(callback)) try { callback(status, errorCode, message, reply); } catch (Exception e) { Log.Fault(e, callback.Target); }
    }
}
