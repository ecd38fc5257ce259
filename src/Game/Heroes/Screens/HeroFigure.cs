/*
 * Places a hero's animated figure in a window, dresses it, and gives the text and icon of his
 * role. Figure creates the rig, Show loads his skeleton and idle animation and ends in Dress, and
 * Dress alone is enough when only his clothes have changed.
 */
namespace Trovanites.Game;

/// Heroes as they stand in windows.
static class HeroFigure
{
    public static Rig Figure(this Transform parent, float x, float feet, float scale)
    {
        var rig = parent.Group("Figure", x, feet).GameObject.Add<Rig>();
        (rig.Unscaled, rig.Scale) = (true, new(scale));
        return rig;
    }

    /// In his present clothes, at rest.
    public static void Show(this Rig figure, HeroData hero)
    {
        figure.Data = hero.HeroSettings.SkeletonDataAsset;
        if (hero.HeroSettings.IdleAnimationAsset is { } idle) figure.Set(0, idle, true);
        figure.Dress(hero);
    }

    public static void Dress(this Rig figure, HeroData hero)
    {
        figure.Skin = hero.CurrentSkin;
        figure.ResetSlots();
    }

    public static string RoleText(this HeroData hero) => Language.Get("UI_ROLE_" + hero.Role.ToString().ToUpperInvariant(), "game");
    /// <summary>
    /// Roles other than attacker and defender get the health icon.
    /// </summary>
    public static string RoleIcon(this HeroData hero) =>
        hero.Role switch { HeroRoleType.Attacker => "icons/attack", HeroRoleType.Defender => "icons/armor", _ => "icons/health" };
}
