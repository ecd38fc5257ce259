namespace Trovanites.Game;

partial class GameManager
{
    /// While the game runs. On another day there are other events.
    static void FollowServerTime()
    {
        SettleTheClock();
        EventsManager.Instance.RefreshNewEvents();
    }

    /// After each answer that brings the server's time: the clock may have been put back while the game runs, and what waits from a moment on would wait as much longer.
    /// The server settles its own moments as it answers.
    static void SettleTheClock()
    {
        PlayerManager.Instance.SettleTheClock();
        ShopManager.Instance.SettleTheClock();
        MidasManager.Instance.SettleTheClock();
        PetsManager.Instance.SettleTheClock();
        MissionManager.Instance.SettleTheClock();
        EventsManager.Instance.SettleTheClock();
        EventTournamentManager.Instance.SettleTheClock();
    }
}
