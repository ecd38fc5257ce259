/*
 * Builds the window in which a pig is broken for its gems: rays and stars, a pig with a cracked
 * picture over it, a hammer and a gem balance. Build only makes the objects and hands them to the
 * fields that OpenThePop, Crack and Break later move, show and hide. Nothing is hidden here, so
 * OpenThePop has to set the first look before its animation runs.
 */
namespace Trovanites.Game;

partial class PigBreakPopUp
{
    const float PigSize = 480;

    RectTransform pig = null!, hammer = null!;
    Image hammerIcon = null!;
    GameObject[] pigHitObjects = [];
    GameObject breakEffect = null!, starEffect = null!, lightEffect = null!;
    CanvasGroup gemText = null!;
    Text gemCounter = null!;

    public static PigBreakPopUp Build() => PopUpFrame.FullScreen<PigBreakPopUp>(static pop =>
    {
        var main = pop.popMain;
        pop.starEffect = main.Group("Light").GameObject;
        pop.starEffect.Transform.Glow("reveal/rays", 0, 0, 1400, 1400).Turning(24).Color = Color.Hex("#FF8FD0").WithAlpha(0.5f);
        pop.starEffect.Transform.Effect("pig-stars", 0, 0, true);
        pop.lightEffect = main.Glow("effects/glow", 0, 0, 1100, 1100).GameObject;
        pop.breakEffect = main.Effect("pig-break", 0, 0, true).GameObject;

        // The outer group keeps the place and the inner one moves, so moving the pig's anchor to 0
        // brings it home.
        pop.pig = main.Group("Pig place").Group("Pig");
        pop.pig.Picture("events/pig", 0, 0, PigSize, PigSize);
        pop.pigHitObjects = [pop.pig.Picture("events/pig-cracked", 0, 0, PigSize, PigSize).GameObject];
        // Upright on its grip, which it turns about.
        pop.hammer = main.Group("Hammer place", 235, -140).Group("Hammer");
        pop.hammerIcon = pop.hammer.Picture("events/hammer", 0, 180, 380, 380);
        // The tilt sits on the icon alone, so the turns in OpenThePop count from zero on the
        // hammer's group.
        pop.hammerIcon.Transform.LocalEuler = new(0, 0, 40);

        pop.gemCounter = main.Balance(Util.SpriteType.Gem, 0, 700, 380, 84);
        // On the counter's parent, so that one Alpha fades the whole balance and not just its
        // number.
        pop.gemText = pop.gemCounter.Transform.Parent!.GameObject.Add<CanvasGroup>();
    });
}
