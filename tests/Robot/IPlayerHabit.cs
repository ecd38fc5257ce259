namespace Trovanites.Robot;

/// One thing that players do. Called after every frame with the seconds played.
interface IPlayerHabit
{
    void Step(double now);
}
