/*
 * Gathers listeners for one server claim and shares its answer with them. Listeners are added
 * first; Invoke then hands the payload and ServerFunctionCallback to the given function, and that
 * callback raises the three lists and empties them.
 */
namespace Trovanites.Game;

/// One claim whose answer several listeners want.
public sealed class ServerAction<T>(T data, Action<T, Action<ServerManager.PlayerActionResult>> serverCallFunction)
{
    readonly List<Action<ServerManager.PlayerActionResult, T>> _callbacksWithDataResult = [];
    readonly List<Action<bool, T>> _callbacksWithData = [];
    readonly List<Action<bool>> _callbacks = [];

    public T _data => data;

    public void AddCallback(Action<ServerManager.PlayerActionResult, T>? callback) { if (callback != null) _callbacksWithDataResult.Add(callback); }
    public void AddCallback(Action<bool, T>? callback) { if (callback != null) _callbacksWithData.Add(callback); }
    public void AddCallback(Action<bool>? callback) { if (callback != null) _callbacks.Add(callback); }

    public void Invoke() => serverCallFunction(data, ServerFunctionCallback);

    /// <summary>
    /// Raises the listeners of the full result first, then those of the flag with data, then those
    /// of the flag alone. Clearing the lists means that a second Invoke tells just the listeners
    /// added since.
    /// </summary>
    void ServerFunctionCallback(ServerManager.PlayerActionResult result)
    {
        foreach (var callback in _callbacksWithDataResult) callback.Raise(result, data);
        foreach (var callback in _callbacksWithData) callback.Raise(result.isSuccess, data);
        foreach (var callback in _callbacks) callback.Raise(result.isSuccess);
        _callbacksWithDataResult.Clear();
        _callbacksWithData.Clear();
        _callbacks.Clear();
    }
}
