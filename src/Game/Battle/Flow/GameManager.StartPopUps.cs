namespace Trovanites.Game;

partial class GameManager
{
    /// What the player is told at a start, one after the other.
    IEnumerator<Wait> CheckStartGamePopUp(bool isStartGame)
    {
        yield return Wait.Frame;
        CheckOfflineGold(isStartGame);
    }
}
