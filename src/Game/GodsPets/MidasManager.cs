namespace Trovanites.Game;

public sealed partial class MidasManager : MonoSingleton<MidasManager>
{
    /// Seconds that a gold boost went on after `since`, and its factor.
    public (double seconds, float factor) BoostThatEndedAfter(DateTime since) => (0, 1);
}
