namespace Trovanites.Game;

partial class TutorialManager
{
    /// Its lesson waits for the first orb fever, or runs it.
    public bool IsOrbTournamentTutorialReady { get; private set; }

    /// Whoever finds the button himself needs no lesson.
    public void SetHasFirstOrbTournament()
    {
        flags.orbTournament = true;
        GameManager.Instance.SaveGame(true);
    }
}
