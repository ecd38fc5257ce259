/*
 * Lays out one egg tile and fills the component's fields; the template hands it to the pool of the
 * hatching pop-up. The whole egg, the pet and the two shell halves share one centre and size, so
 * that one can take the other's place without a visible jump. What is seen at which moment is not
 * settled here but by Rattle, Break and Introduce.
 */
namespace Trovanites.Game;

partial class HatchPetItem
{
    public const float Width = 480, Height = 390, PetSize = 250;

    public static readonly Template<HatchPetItem> Template = new("pets/hatch", Build);

    static HatchPetItem Build()
    {
        const float PetY = 65, NameY = -92, LevelY = -150;
        var root = GameObject.Rect("Egg").Rectangle;
        root.SetSize(Width, Height);
        var item = root.GameObject.Add<HatchPetItem>();
        // Plays on enabling, so a tile from the pool rattles again when its egg is switched on.
        var rattle = root.Picture("pets/egg", 0, PetY, PetSize, PetSize).GameObject.Add<ShakePunchEffect>();
        (rattle.playOnEnable, rattle.offset, rattle.duration, rattle.vibrato) = (true, new(0, 0, 14), 0.5f, 20);
        item.egg = rattle.GameObject;

        item.pet = root.Group("Pet", 0, PetY).GameObject;
        item.light = item.pet.Transform.Glow("effects/glow", 0, 0, 400, 400);
        item.icon = item.pet.Transform.Place(0, 0, PetSize, PetSize);
        // The halves sit at the group's origin, the point to which ThrowShell returns them before
        // each throw.
        var shell = root.Group("Shell", 0, PetY);
        (item.hatch, item.shellTop, item.shellBottom) = (shell.GameObject, shell.Picture("pets/egg-top", 0, 0, PetSize, PetSize), shell.Picture("pets/egg-bottom", 0, 0, PetSize, PetSize));
        item.breakEffect = root.Effect("burst", 0, PetY);
        item.levelUpEffect = root.Effect("rise", 0, PetY);

        item.totalAmount = root.Label("", 150, 150, TextKind.Number, Palette.Soft);
        item.nameText = root.Label("", 0, NameY, TextKind.Name, width: Width - 20);
        item.newPetText = root.Label(Language.Get("UI_PET_NEW", "game"), -70, LevelY, TextKind.Name, Palette.Gold);
        item.newPetLevelText = root.Label("", 75, LevelY, TextKind.Value);
        // Shares its height with the new-pet texts, as Introduce shows only one of the two sets.
        // The group lets old level, arrow and new level be switched together.
        var levels = root.Group("Levels", 0, LevelY);
        item.upgradeTextObject = levels.GameObject;
        item.oldUpgradeText = levels.Label("", -110, 0, TextKind.Value, Palette.Soft);
        item.newUpgradeText = levels.Label("", 110, 0, TextKind.Value, Palette.Good);
        item.arrowImage = levels.Picture("kit/arrow", 0, 0, 44, 44);
        item.arrowFloatEffect = item.arrowImage.Bobbing(10, 0, 0.4f);
        return item;
    }
}
