namespace Trovanites.Robot;

/// Has a short look at the makers' other games when they come up, and looks them up himself now and then.
sealed class PromotionPlayer : IPlayerHabit
{
    const double Look = 2, Every = 1200;
    double leaves = double.MaxValue, next = Every;

    public void Step(double now)
    {
        if (!TolvoAgent.Instance.IsCovering)
        {
            leaves = now + Look;
            if (now < next || PopUpManager.Instance.HasPopStack(true)) return;
            next = now + Every;
            TolvoAgent.Instance.showMoreGame(null);
        }
        else if (now >= leaves && Scenes.Find<PromotionPage>() is { } page) Hand.Tap(page.closeButton);
    }
}
