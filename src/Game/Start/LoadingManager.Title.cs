/*
 * Composes the title picture: forest, boss, four heroes, logo and motto. AddTitle lays them down
 * from back to front and hands AddBoss to the ground, which places the boss within the scenery.
 * AddFighter takes its hero from Team by index, and the index also sets when he arrives.
 */
namespace Trovanites.Game;

/// The title: the team in its finest masks, and who waits for it behind the trees.
partial class LoadingManager
{
    /// The logo would hide them.
    const float MasksHangLower = 130;

    /// From the back to the front.
    static readonly (string Hero, string Mask, float X, float Feet, float Size)[] Team =
        [("eagle", "legend5", 380, -190, 1.15f), ("stag", "legend1", -385, -190, 1.15f), ("cat", "legend3", 185, -370, 1.3f), ("dog", "legend2", -150, -400, 1.5f)];

    static void AddTitle(Transform at)
    {
        at.Ground("forest", AddBoss).Transform.LocalPosition = new(0, -MasksHangLower, 0);
        for (int i = 0; i < Team.Length; i++) AddFighter(at, i);
        at.Glow("effects/glow", 0, 690, 1500, 640).Color = Palette.Gold.WithAlpha(0.2f);
        at.Picture("title/logo", 0, 690, 1060, 357).Bobbing(0, 10, 2, true);
        at.Label(Language.Get("UI_LOADING_MOTTO", "game"), 0, 520, TextKind.Name, width: 900);
    }

    static void AddBoss(Transform at)
    {
        var boss = at.Figure(70, -74, 0.98f);
        boss.Data = RigData.Load("monsters/reptile/boss");
        boss.Color = Color.Hex("#43246B");
        boss.GameObject.Add<TitleFigure>().figure = boss;
        // The glow hangs on a follower of the bone, so the eye keeps to the mask as the boss
        // moves.
        var eye = at.Group("Eye").GameObject.Add<BoneFollower>();
        (eye.Rig, eye.Bone) = (boss, "mask");
        eye.Transform.Glow("effects/glow", 0, 0, 170, 170).Color = Color.Hex("#FF8A1F");
        eye.Transform.Glow("effects/glow", 0, 0, 44, 44).Color = Color.Hex("#FFE27A");
    }

    static void AddFighter(Transform at, int index)
    {
        const float Apart = 0.18f;
        var (hero, mask, x, feet, size) = Team[index];
        // The shadow grows with the hero: size 1.5 gives 390 by 105. Its aspect is let go so that
        // it takes exactly this shape.
        at.Picture("effects/shadow", x, feet, 260 * size, 70 * size).KeepsAspect = false;
        var figure = at.Figure(x, feet, size);
        figure.Data = RigData.Load("heroes/" + hero);
        figure.Skin = figure.Data.Skin(mask);
        // The heroes arrive one after another, with delays of 0, 0.18, 0.36 and 0.54 s.
        var entrance = figure.GameObject.Add<TitleFigure>();
        (entrance.figure, entrance.dust, entrance.delay) = (figure, at.Effect("hero-land", x, feet), index * Apart);
    }
}
