namespace Trovanites.Game;

public sealed partial class MidasManager : MonoSingleton<MidasManager>
{
    public void Load() { }
    public void InitAfterDataLoaded() { }

    /// Seconds that a gold boost went on after `since`, and its factor.
    public (double seconds, float factor) BoostThatEndedAfter(DateTime since) => (0, 1);
}
