/*
 * Pairs a toggle with an OFF and an ON caption for one audio channel. Build creates the parts and
 * sets the channel; Load must follow, as it reads the channel's state and starts listening. From
 * then on a change goes to AudioManager and relights the captions.
 */
using ChannelType = Trovanites.Game.AudioManager.ChannelType;

namespace Trovanites.Game;

/// Turns the music or the sounds on and off, and remembers it.
sealed class ChannelSwitch : Component
{
    ChannelType channel;
    internal ToggleSwitch toggle = null!;
    internal ToggleRichText on = null!, off = null!;

    public void Load()
    {
        toggle.IsOn = AudioManager.Instance.GetChannelTypeEnabled(channel);
        // Subscribed after the toggle has its first value, so taking that value over is not
        // written back to AudioManager.
        toggle.OnChanged += Change;
        Light(toggle.IsOn);
    }

    void Change(bool isOn)
    {
        AudioManager.Instance.SetChannelTypeEnabled(channel, isOn);
        Light(isOn);
    }

    /// <summary>
    /// Just one caption is lit at a time: true lights ON and dims OFF.
    /// </summary>
    void Light(bool isOn) => (on.IsEnabled, off.IsEnabled) = (isOn, !isOn);

    public static ChannelSwitch Build(Transform parent, ChannelType channel, string name, float x, float y)
    {
        var at = parent.Group(name, x, y);
        var made = at.GameObject.Add<ChannelSwitch>();
        made.channel = channel;
        at.Label(name, 0, 76, TextKind.Label);
        made.toggle = ToggleSwitch.Build(at, 0, 0, 180);
        made.off = Caption("UI_OFF", -140);
        made.on = Caption("UI_ON", 140);
        return made;

        ToggleRichText Caption(string key, float place)
        {
            var label = at.Label(Language.Get(key, "game"), place, 0, TextKind.Number, width: 90);
            var caption = label.GameObject.Add<ToggleRichText>();
            (caption.textLabel, caption.enabledTint, caption.disabledTint) = (label, Palette.Gold, Palette.Soft.WithAlpha(0.5f));
            return caption;
        }
    }
}
