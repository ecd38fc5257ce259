namespace Trovanites.Robot;

/// Has a short look at the makers' other games when they come up.
sealed class PromotionPlayer : IPlayerHabit
{
    const double Look = 2;
    double leaves;

    public void Step(double now)
    {
        if (!TolvoAgent.Instance.IsCovering) leaves = now + Look;
        else if (now >= leaves && Scenes.Find<PromotionPage>() is { } page) Hand.Tap(page.closeButton);
    }
}
