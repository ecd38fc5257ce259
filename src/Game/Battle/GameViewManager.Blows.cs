namespace Trovanites.Game;

partial class GameViewManager
{
    const float QuakeOfFour = 8, QuakeOfFive = 14;

    Quake quake = null!;

    /// A chain of four or five hits: everybody stops for a moment and the ground shakes.
    public void Strike(int chainLength)
    {
        quake.Play(chainLength > 4 ? QuakeOfFive : QuakeOfFour);
        foreach (var place in heroPositions) place.AssignedCharacter?.Recoil?.Stop();
        foreach (var place in monsterPositions) place.AssignedCharacter?.Recoil?.Stop();
        bossMonsterPosition.AssignedCharacter?.Recoil?.Stop();
    }
}
