/*
 * Builds a talent node from stacked pictures, texts and effects, with nothing yet bound to a
 * talent. The backgrounds for the different states lie on the same spot, so whoever updates the
 * node has to choose which of them show. A preview ends early, without level or button, which is
 * why those two fields may be null.
 */
namespace Trovanites.Game;

partial class HeroPassiveSkillItem
{
    public const float Size = 150;

    Image lockBackground = null!, unlockBackground1 = null!, unlockBackground2 = null!, unlockBackground3 = null!, skillIcon = null!, shineImage = null!, availableIcon = null!;
    Text levelText = null!, reqLevelText = null!;
    GameObject? levelObject;
    ImageButton? button;
    /// <summary>
    /// Visible outside the class because HeroInfoPopUp replays the arrows of all its nodes
    /// together.
    /// </summary>
    internal FloatEffect availableIconEffect = null!;

    /// The one of the selection only shows: it has neither level nor button.
    public static HeroPassiveSkillItem Build(Transform parent, float x, float y, bool isPreview = false)
    {
        var root = parent.Group("Talent", x, y, Size, Size);
        var item = root.GameObject.Add<HeroPassiveSkillItem>();
        item.lockBackground = root.Picture("kit/row", 0, 0, Size, Size);
        item.unlockBackground1 = root.Picture("kit/tile", 0, 0, Size, Size);
        item.unlockBackground2 = root.Picture("kit/tile-violet", 0, 0, Size, Size);
        // Unlike the other backgrounds this one is of the filled kind, so it can be drawn in part.
        item.unlockBackground2.Kind = ImageKind.Filled;
        item.unlockBackground3 = root.Picture("kit/tile-gold", 0, 0, Size, Size);
        item.skillIcon = root.Place(0, 4, 104, 104);
        item.reqLevelText = root.Label("", 0, 0, TextKind.Words, Palette.Soft, width: 130);
        var level = root.Picture("kit/pill", 0, -62, 96, 42);
        item.levelText = level.Transform.Label("", 0, 1, TextKind.Note, width: 86);
        item.levelObject = level.GameObject;
        item.shineImage = root.Plate(Color.Clear, 0, 0, Size, Size);
        item.availableIcon = root.Picture("kit/arrow", 56, 50, 56, 54);
        item.availableIcon.Transform.LocalEuler = new(0, 0, 90);
        item.availableIconEffect = item.availableIcon.Bobbing(0, 12, 0.5f);
        // The arrow starts hidden and appears only when an update asks for it.
        item.availableIcon.GameObject.SetActive(false);
        if (isPreview)
        {
            item.levelObject.SetActive(false);
            // Null tells later code that there is no level to show. The text below it still
            // exists, so levelText itself is set in a preview too.
            item.levelObject = null;
            return item;
        }
        // An invisible image spans the whole node and takes the taps for the button added to the
        // same object.
        var area = root.GameObject.Add<Image>();
        (area.Color, area.TakesInput) = (Color.Clear, true);
        item.button = root.GameObject.Add<ImageButton>();
        item.button.enablePressEffect = true;
        return item;
    }
}
