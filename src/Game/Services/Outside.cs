namespace Trovanites.Game;

/// Calls to services that nothing must wait for. One that throws counts as one that has no answer.
static class Outside
{
    public static void Ask(Action call) => Ask(static call =>
    {
        call();
        return true;
    }, call, false);

    public static T Ask<T>(Func<T> call, T otherwise) => Ask(static call => call(), call, otherwise);

    static T Ask<TCall, T>(Func<TCall, T> ask, TCall call, T otherwise)
    {
        try { return ask(call); }
        catch (Exception e)
        {
            Log.Warning($"A service fails: {e.Message}");
            return otherwise;
        }
    }
}
