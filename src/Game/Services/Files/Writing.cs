namespace Trovanites.Game;

static class Writing
{
    /// Tells on the game's own thread whether the file has been written: at once, unless the old one has to be waited for.
    public static void Then(this Task writing, Action<bool>? told = null) => MainThreadDispatcher.Instance.StartRoutine(Follow(writing, told));

    static IEnumerator<Wait> Follow(Task writing, Action<bool>? told)
    {
        yield return Wait.ForAnswer(() => writing.IsCompleted);
        if (writing.Exception is { } failure) Log.Warning($"A file stays as it was: {failure.GetBaseException().Message}");
        told?.Invoke(writing.IsCompletedSuccessfully);
    }
}
