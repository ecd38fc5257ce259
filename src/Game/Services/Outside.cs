namespace Trovanites.Game;

/// Calls to services that nothing must wait for. One that throws counts as one that has no answer.
static class Outside
{
    public static void Ask(Action call) => Ask(() =>
    {
        call();
        return true;
    }, false);

    public static T Ask<T>(Func<T> call, T otherwise)
    {
        try { return call(); }
        catch (Exception e)
        {
            Log.Warning($"A service fails: {e.Message}");
            return otherwise;
        }
    }
}
