namespace Trovanites.Game;


public partial class Monster : Character
{
    public MonsterType MonsterType { get; private set; }
    public Sprite? IconSprite { get; private set; }
    public MonsterTimer? Timer { get; private set; }
}
