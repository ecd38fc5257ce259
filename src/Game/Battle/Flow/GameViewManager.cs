/*
 * Holds the places where heroes, monsters and the boss stand, and slows the game for an ultimate.
 */
namespace Trovanites.Game;


public partial class GameViewManager : MonoSingleton<GameViewManager>
{
    public List<PositionCharacter> heroPositions = [], monsterPositions = [];
    public PositionCharacter bossMonsterPosition = null!;
    public Transform heroCenterPosition = null!, monsterCenterPosition = null!;

    /// <summary>
    /// The list starts empty and the index is not checked, so the places must be filled first and
    /// an index outside them throws.
    /// </summary>
    public PositionCharacter GetHeroPosition(int index) => heroPositions[index];
    public Transform GetHeroParent() => Transform;
    /// A boss takes the first place.
    public PositionCharacter[] GetAllMonstersPosition() =>
        bossMonsterPosition?.AssignedCharacter != null ? [bossMonsterPosition, .. monsterPositions.Skip(1)] : [.. monsterPositions];

    public Tween PlayUltimateOverlayAndSlowTime(float duration, float fadeInDuration, float fadeOutDuration)
    {
        // Time runs at a fifth until the returned tween ends. The wait is counted in real time: 2
        // seconds of slowed time would last 10.
        Clock.Scale = 0.2f;
        return Tweens.AfterReal(duration, static () => Clock.Scale = 1);
    }

    public Tween? ShowUltimateDimOverlay(float duration) => null;
    public Tween? HideUltimateDimOverlay(float duration) => null;
}
