namespace Trovanites.Game;


public partial class GameViewManager : MonoSingleton<GameViewManager>
{
    public List<PositionCharacter> heroPositions = [], monsterPositions = [];
    public Transform heroCenterPosition = null!, monsterCenterPosition = null!;

    public PositionCharacter GetHeroPosition(int index) => heroPositions[index];
    public Transform GetHeroParent() => Transform;
    public Tween? ShowUltimateDimOverlay(float duration) => null;
    public Tween? HideUltimateDimOverlay(float duration) => null;
}
