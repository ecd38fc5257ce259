namespace Trovanites.Game;


public partial class MonsterTimer : Component
{
    /// The share of the time that has gone.
    public float TimerPercentage => 0;
}
