/*
 * Builds a charm's figure in the battle as nested parts that can move separately. The root leaves
 * as a whole, perkWithTimer sinks with picture and timer, and perkPivot squashes and rocks the
 * picture and its sparkle but not the timer. The shadow hangs on the root, so it neither rocks nor
 * jumps with the picture.
 */
namespace Trovanites.Game;

partial class PerkInGame
{
    const float ShadowLower = 0.72f, ShadowWidth = 0.8f;
    /// Where the ground begins: the sky takes no shadows.
    const float GroundY = 150;

    /// `home` is the middle of the picture.
    public static PerkInGame Build(Transform parent, Vector3 home, string picture, float size)
    {
        var root = new GameObject("Perk", parent);
        root.Transform.LocalPosition = home;
        var icon = root.Add<PerkInGame>();
        icon.initialPosition = home;
        // Relative to the root, and never above GroundY. At size 200 and home y 400 it is
        // min(-144, -250) = -250, which puts the shadow at y 150; at home y 200 it is min(-144,
        // -50) = -144, so y 56.
        icon.shadowInitialPosition = new(0, MathF.Min(-size * ShadowLower, GroundY - home.Y), ShadowZ);
        // Flat under the picture: size 200 gives a shadow of 160 by 40.
        icon.shadow = root.Transform.WorldPicture("effects/shadow", icon.shadowInitialPosition, new Vector2(1, 0.25f) * size * ShadowWidth, Color.White.WithAlpha(0.7f));
        icon.perkWithTimer = new GameObject("With timer", root.Transform).Transform;
        icon.perkPivot = new GameObject("Pivot", icon.perkWithTimer).Transform;
        icon.perkImage = icon.perkPivot.WorldPicture(picture, size: new(size));
        icon.perkImage.TakesInput = true;
        icon.particleEffect = FighterEffect.Add(icon.perkPivot, "charm-sparkle", 0);
        // Centred on the picture's lower edge.
        icon.AddTimer(-size * 0.5f);
        // Stays off until Perk.Activate switches it on.
        root.SetActive(false);
        return icon;
    }

    void AddTimer(float y)
    {
        timer = new GameObject("Timer", perkWithTimer);
        timer.Transform.LocalPosition = new(0, y, -1);
        timerBackground = timer.Transform.WorldPicture("effects/plate", size: new(140, 44), color: Palette.Ink);
        timerText = new GameObject("Time", timer.Transform).Add<Text>();
        (timerText.Size, timerText.Layer, timerText.Transform.LocalPosition) = (30, SortingLayer.Characters, new(0, 0, -0.1f));
        timer.SetActive(false);
    }
}
