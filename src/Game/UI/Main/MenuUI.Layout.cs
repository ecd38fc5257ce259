/*
 * Builds the frame of a menu screen, a filled root with its own canvas and close button, then lets
 * the caller's `build` add the rest, which may use AddMaxSwitch for the switch row.
 */
namespace Trovanites.Game;

partial class MenuUI
{
    /// Below the close button, on the upper edge's middle.
    public const float WalletY = -66, SecondLineY = -182, ContentY = -268;

    /// `build` gets the middle of the panel's upper edge.
    public static T Create<T>(RectTransform panel, Action<T, RectTransform> build) where T : MenuUI, new()
    {
        var root = panel.Group(typeof(T).Name).Fill();
        var menu = root.GameObject.Add<T>();
        // OnCreated reads the canvas and the close button, so both must be set before it runs.
        menu.canvas = root.GameObject.Add<Canvas>();
        var top = root.Top();
        menu.closeMenuButton = top.CloseButton(484, WalletY);
        build(menu, top);
        return menu;
    }

    /// "To next level", with its switch.
    protected void AddMaxSwitch(RectTransform top)
    {
        top.Label(Language.Get("UI_TO_NEXT_LEVEL", "game"), 300, SecondLineY, 34, align: TextAlign.Right, width: 380);
        var button = top.Button<ImageButton>("kit/switch-off", 416, SecondLineY, 178, 72);
        button.enabledAudio = AudioItem.UI_MAX_TOGGLE;
        upgradeMaxButton = button;
        // Starts at -52, the off place; UpdateMaxUpgradeToggle slides it between there and +52.
        var knob = button.Transform.Picture("kit/switch-knob", -KnobWay, 0, 68, 68);
        upgradeMaxToggleIcon = knob.GameObject.Add<ToggleImage>();
        upgradeMaxToggleIcon.image = knob;
        upgradeMaxToggle = button.Get<Image>()!.Toggle("kit/switch-on", "kit/switch-off");
    }
}
