/*
 * Gives menu screens their common behaviour: switching on and off by canvas, the close button and
 * the state of the upgrade switch. OnCreated leaves a screen off, Load hooks up the switch, and
 * SetActive calls the activation hooks that subclasses override. A tap on the switch sets
 * IsUpgradeMax, whose setter redraws the switch only on a real change.
 */
namespace Trovanites.Game;

/// A screen of the menu's panel. It is active while its canvas is on, also behind the closed panel.
public abstract partial class MenuUI : Component
{
    const float KnobWay = 52, KnobTime = 0.1f;

    Canvas canvas = null!;
    public BaseButton closeMenuButton = null!;
    public BaseButton? upgradeMaxButton;
    public ToggleImage? upgradeMaxToggle, upgradeMaxToggleIcon;
    bool isUpgradeMax;

    public bool IsMenuActive => canvas.Enabled;

    /// One tap then pays for everything up to the next step.
    public bool IsUpgradeMax
    {
        get => isUpgradeMax;
        protected set
        {
            if (isUpgradeMax == value) return;
            isUpgradeMax = value;
            UpdateMaxUpgradeToggle();
        }
    }

    protected override void OnCreated()
    {
        closeMenuButton.OnClick += UIManager.Instance.HideMenu;
        canvas.Enabled = false;
    }

    /// <summary>
    /// The switch is optional, so each step skips a null. A second Load would subscribe the click
    /// twice, and one tap would flip the state and flip it back.
    /// </summary>
    public virtual void Load()
    {
        upgradeMaxToggle?.IsEnabled = false;
        upgradeMaxToggleIcon?.IsEnabled = false;
        upgradeMaxButton?.OnClick += UpgradeMaxButton_OnClicked;
    }

    public virtual void InitAfterDataLoaded() { }

    public virtual void SetActive(bool active)
    {
        // Keeps the hooks to real changes: switching on a screen that is already on calls neither.
        if (active == canvas.Enabled) return;
        canvas.Enabled = active;
        if (active) OnMenuActivated();
        else OnMenuDeactivated();
    }

    protected virtual void OnMenuActivated() { }
    protected virtual void OnMenuDeactivated() { }

    void UpgradeMaxButton_OnClicked() => IsUpgradeMax = !isUpgradeMax;

    protected virtual void UpdateMaxUpgradeToggle()
    {
        if (upgradeMaxToggle == null || upgradeMaxToggleIcon == null) return;
        upgradeMaxToggle.IsEnabled = upgradeMaxToggleIcon.IsEnabled = isUpgradeMax;
        upgradeMaxToggleIcon.Transform.LocalMoveXTo(isUpgradeMax ? KnobWay : -KnobWay, KnobTime).Unscaled();
    }

    protected virtual void SetPref(string prefKey, bool on) => Preferences.SetInt(prefKey, on ? 1 : 0);
    /// <summary>
    /// A stored value other than 1 reads as off.
    /// </summary>
    protected virtual bool GetPref(string prefKey) => Preferences.GetInt(prefKey) == 1;
}
