namespace Trovanites.Game;

partial class PigBreakPopUp
{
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
        var rays = pop.starEffect.Transform.Glow("reveal/rays", 0, 0, 1400, 1400);
        rays.Color = Color.Hex("#FF8FD0").WithAlpha(0.5f);
        var turn = rays.GameObject.Add<SpinRotationEffect>();
        (turn.rotateSpeed, turn.duration, turn.playOnAwake) = (360, 24, true);
        pop.starEffect.Transform.Effect("pig-stars", 0, 0, true);
        pop.lightEffect = main.Glow("effects/glow", 0, 0, 1100, 1100).GameObject;
        pop.breakEffect = main.Effect("pig-break", 0, 0, true).GameObject;

        pop.pig = main.Group("Pig place").Group("Pig");
        pop.pig.Picture("events/pig", 0, 0, 560, 560);
        pop.pigHitObjects = [pop.pig.Picture("events/pig-cracked", 0, 0, 560, 560).GameObject];
        // It turns about its grip.
        pop.hammer = main.Group("Hammer place", 330, -40).Group("Hammer");
        pop.hammerIcon = pop.hammer.Picture("events/hammer", 60, 190, 400, 400);
        pop.hammerIcon.Transform.LocalScale = new(-1, 1, 1);

        pop.gemCounter = main.Balance(Util.SpriteType.Gem, 0, 700, 380, 84);
        pop.gemText = pop.gemCounter.Transform.Parent!.GameObject.Add<CanvasGroup>();
    });
}
