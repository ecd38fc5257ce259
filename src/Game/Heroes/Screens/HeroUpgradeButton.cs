namespace Trovanites.Game;

/// Buys a hero's next step with gold and shows what it will bring.
public sealed class HeroUpgradeButton : MultiStatusButton<HeroUpgradeButton.Status, HeroUpgradeButton.StatusSettings>
{
    public enum Status { UPGRADE, LEVELUP, LEVELUP_MAX, LEVELUP_TALENTPOINT, LEVELUP_TALENTPOINT_MAX, DISABLED }

    public sealed class StatusSettings : StatusButtonSettings<Status>
    {
        public Sprite? buttonSprite, iconSprite;
        public Color iconTint = Color.White, costTextTint = Color.White;
        /// Null keeps the word of the status before.
        public string? textKey;
    }

    internal Image buttonImage = null!, iconImage = null!;
    internal Text titleText = null!, costText = null!;

    public override bool IsEnabled
    {
        get => base.IsEnabled;
        set => UpdateStatus(value ? Status.UPGRADE : Status.DISABLED);
    }

    public override void UpdateStatus(Status status)
    {
        if (status == CurrentStatus) return;
        base.UpdateStatus(status);
        isEnabled = status != Status.DISABLED;
    }

    protected override void ApplyStatusSettings(StatusSettings? settings)
    {
        if (settings == null) return;
        base.ApplyStatusSettings(settings);
        buttonImage.Sprite = settings.buttonSprite;
        if (settings.status != Status.DISABLED)
        {
            iconImage.Sprite = settings.iconSprite;
            iconImage.Enabled = settings.iconSprite != null;
        }
        iconImage.Color = settings.iconTint;
        (costText.Color, titleText.Color) = (settings.costTextTint, settings.status == Status.DISABLED ? Palette.Soft : Color.White);
        if (settings.textKey != null) titleText.Value = Language.Get(settings.textKey, "game");
    }

    /// When it costs too much, the gold tells why nothing happens.
    public override void OnPointerClick(PointerEvent e)
    {
        bool isTooDear = !IsEnabled;
        base.OnPointerClick(e);
        if (isTooDear) HUDUIManager.Instance.PlayGoldTextBounceEffect();
    }

    public void UpdateCostText(string text) => costText.Value = text;
}
