namespace Trovanites.Game;

public sealed class HeroUpgradeButton : UpgradeButton
{
    /// When it costs too much, the gold tells why nothing happens.
    public override void OnPointerClick(PointerEvent e)
    {
        bool isTooDear = !IsEnabled;
        base.OnPointerClick(e);
        if (isTooDear) HUDUIManager.Instance.PlayGoldTextBounceEffect();
    }
}
