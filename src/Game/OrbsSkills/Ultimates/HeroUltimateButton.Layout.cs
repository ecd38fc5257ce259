/*
 * Builds the button of one ultimate in code: the pictures are children of a 148 by 148 root, and
 * the root carries both the HeroUltimateButton and the ImageButton that it listens to.
 */
namespace Trovanites.Game;

partial class HeroUltimateButton
{
    public static readonly Template<HeroUltimateButton> Template = new("rail/ultimate-button", Build);

    static HeroUltimateButton Build()
    {
        var root = GameObject.Rect("Ultimate");
        root.Rectangle.SetSize(148, 148);
        var slot = root.Add<HeroUltimateButton>();
        slot.ground = RailPicture.Add(root.Transform, "Ground", "rail/ultimate-ground");
        // Has no sprite yet, only its size of 104; one must be set for the hero who owns the
        // button.
        slot.ultimateImage = RailPicture.Add(root.Transform, "Picture", null, default, new(104));
        var ring = RailPicture.Add(root.Transform, "Ring", "rail/ultimate-ring");
        // Of the pictures here, only the ring is set to take input.
        ring.TakesInput = true;
        slot.ultimateButton = root.Add<ImageButton>();
        (slot.ultimateButton.enablePressEffect, slot.ultimateButton.enableHoldInvoke) = (true, true);
        slot.flashImage = RailPicture.Add(root.Transform, "Flash", "effects/glow", default, new(260));
        return slot;
    }
}
