/*
 * Shows a price, a word and an icon whose look follows the button's status. UpdateStatus passes a
 * new status to the base and then sets the enabled flag, while ApplyStatusSettings puts the
 * settings of a status on the images and texts. Build creates these parts and the list of
 * settings, so a button must come from there or have its internal fields set before a look is
 * applied.
 */
namespace Trovanites.Game;

/// Buys the next step of something and shows what it will bring.
public class UpgradeButton : MultiStatusButton<UpgradeButton.Status, UpgradeButton.StatusSettings>
{
    public enum Status { UPGRADE, LEVELUP, LEVELUP_MAX, LEVELUP_TALENTPOINT, LEVELUP_TALENTPOINT_MAX, DISABLED, UNLOCK }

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
        // Enabling always leads to UPGRADE, also from one of the LEVELUP statuses; call
        // UpdateStatus to get any other.
        set => UpdateStatus(value ? Status.UPGRADE : Status.DISABLED);
    }

    public override void UpdateStatus(Status status)
    {
        if (status == CurrentStatus) return;
        base.UpdateStatus(status);
        // Sets the field and not the property, whose setter would call UpdateStatus again.
        isEnabled = status != Status.DISABLED;
    }

    protected override void ApplyStatusSettings(StatusSettings? settings)
    {
        // Without settings the former look stays. The list that Build makes has no entry for
        // UNLOCK.
        if (settings == null) return;
        base.ApplyStatusSettings(settings);
        buttonImage.Sprite = settings.buttonSprite;
        // A disabled button keeps the icon it had and only tints it, so a talent point still shows
        // when the step is too dear.
        if (settings.status != Status.DISABLED)
        {
            iconImage.Sprite = settings.iconSprite;
            iconImage.Enabled = settings.iconSprite != null;
        }
        iconImage.Color = settings.iconTint;
        (costText.Color, titleText.Color) = (settings.costTextTint, settings.status == Status.DISABLED ? Palette.Soft : Color.White);
        if (settings.textKey != null) titleText.Value = Language.Get(settings.textKey, "game");
    }

    /// <summary>
    /// Changes of status only recolour the cost; its words change here alone.
    /// </summary>
    public void UpdateCostText(string text) => costText.Value = text;

    /// <summary>
    /// Names the shortfall and not the price: with a cost of 1000 and 940 gold the message says 60.
    /// </summary>
    public static void TellMissingGold(BigFloat cost) =>
        PopUpManager.Instance.PlayAlertMessage(new(Language.Format("UI_GOLD_SHORT", "game", NumberUtils.ToWholeDisplayString(cost - PlayerManager.Instance.Gold))));

    /// At the right end of a row. Held down, it goes on buying.
    public static T Build<T>(Transform row, Util.SpriteType currency, AudioItem levelUp, string stepTextKey) where T : UpgradeButton, new()
    {
        var button = row.Button<T>("kit/button-price", 420, -2, 208, 152);
        (button.enableHoldInvoke, button.enableHoldAndClick, button.isDear) = (true, true, currency != Util.SpriteType.Gold);
        button.buttonImage = button.Get<Image>()!;
        button.titleText = button.Transform.Label("", 0, 34, TextKind.Words, width: 180);
        button.costText = button.Transform.Amount(currency, "", 0, -22, TextKind.Value, TextAlign.Center, 172);
        button.iconImage = button.Transform.Picture("icons/talent", -94, 70, 60, 60);
        // The LEVELUP statuses share their word and sound; only the talent icon sets two of them
        // apart from the others.
        StatusSettings Look(Status status, bool bringsTalentPoint) => new()
        {
            status = status,
            buttonSprite = Art.Sprite("kit/button-price"),
            iconSprite = bringsTalentPoint ? Art.Sprite("icons/talent") : null,
            statusAudio = status == Status.UPGRADE ? AudioItem.UI_UPGRADE_SINGLE : levelUp,
            textKey = status == Status.UPGRADE ? stepTextKey : "UI_HERO_LEVELUP",
        };
        // UPGRADE must stay first, because the entry at index 0 is applied below as the starting
        // look.
        button.statusSettingsList =
        [
            Look(Status.UPGRADE, false), Look(Status.LEVELUP, false), Look(Status.LEVELUP_MAX, false), Look(Status.LEVELUP_TALENTPOINT, true), Look(Status.LEVELUP_TALENTPOINT_MAX, true),
            new() { status = Status.DISABLED, buttonSprite = Art.Sprite("kit/button-disabled"), iconTint = Palette.Soft, costTextTint = Palette.TooDear, statusAudio = AudioItem.UI_UNSELECT },
        ];
        // The word stays when it is too dear from the beginning.
        button.ApplyStatusSettings(button.statusSettingsList[0]);
        return button;
    }
}
