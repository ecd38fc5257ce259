/*
 * Builds the button from code: pictures, hold settings and the flash, all wired into the slot's
 * fields. OnCreated reads ultimateButton and flashImage, so both must be set before it runs.
 */
namespace Trovanites.Game;

partial class HeroUltimateButton
{
    const float Size = 148, FlashSize = 260;

    public static readonly Template<HeroUltimateButton> Template = new("rail/ultimate-button", Build);

    static HeroUltimateButton Build()
    {
        var root = GameObject.Rect("Ultimate").Transform;
        root.GameObject.Rectangle.SetSize(Size, Size);
        var slot = root.GameObject.Add<HeroUltimateButton>();
        slot.ground = root.Picture("rail/ultimate-ground");
        slot.ultimateImage = root.Picture("rail/ultimate-dog", 0, 0, 104, 104);
        root.Picture("rail/ultimate-ring").TakesInput = true;
        slot.ultimateButton = root.GameObject.Add<ImageButton>();
        // The info shown on holding depends on these hold settings.
        slot.ultimateButton.enablePressEffect = slot.ultimateButton.enableHoldInvoke = true;
        slot.ultimateButton.holdTime = BaseButton.FightHoldTime;
        slot.flashImage = root.Picture("effects/glow", 0, 0, FlashSize, FlashSize);
        return slot;
    }
}
