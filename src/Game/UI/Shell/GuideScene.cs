/*
 * Draws the small picture that stands beside a section of the guide. Add puts a framed plate with
 * a glow at the given place, then runs the delegate that Scenes holds under the section's index,
 * and that delegate fills the frame. WebFAQPopUp calls Add for each section in turn and uses Width
 * and Height to keep its text clear of the picture.
 */
namespace Trovanites.Game;

/// Small living pictures beside the guide's sections, in their order.
static class GuideScene
{
    public const float Width = 320, Height = 236;

    /// <summary>
    /// Position is the only link to the guide: entry 0 goes with its first section, so moving or
    /// inserting a section in the text needs the same move here.
    /// </summary>
    static readonly Action<Transform>[] Scenes = [Battle, Orbs, Gold, Masks, Milestones, Away, Players];

    /// `y`: its upper edge.
    public static void Add(Transform parent, int index, float x, float y)
    {
        // A section past the last scene, index 7 or more, simply stays without a picture.
        if (index >= Scenes.Length) return;
        // The plate is placed by its centre, so half the height comes off the edge: y = -64 gives
        // -182.
        var frame = parent.Picture("kit/plate", x, y - Height / 2, Width, Height);
        frame.Color = Color.Hex("#4A3C89");
        frame.GameObject.Add<Viewport>();
        frame.Transform.Glow("effects/glow", 0, -20, 460, 360).Color = Palette.Gold.WithAlpha(0.25f);
        Scenes[index](frame.Transform);
    }

    static void Battle(Transform at)
    {
        at.Picture("effects/shadow", -70, -90, 140, 36);
        at.Picture("effects/shadow", 84, -90, 150, 36);
        Fighter(at, "monsters/reptile/small", "idle", 84, 0.62f);
        var dog = Fighter(at, "heroes/dog", "attack", -70, 0.52f);
        dog.Skin = dog.Data.Skin("mask1");
    }

    /// <summary>
    /// Data must be set before the animation, which is looked up by name in that same data and has
    /// to exist there.
    /// </summary>
    static Rig Fighter(Transform at, string figure, string animation, float x, float size)
    {
        var rig = at.Figure(x, -90, size);
        rig.Data = RigData.Load(figure);
        rig.Set(0, rig.Data.Animation(animation)!, true);
        return rig;
    }

    static void Orbs(Transform at)
    {
        for (int i = -1; i <= 1; i++) at.Picture("orbs/orb-cat", i * 98, 16, 92, 92);
        foreach (int side in (ReadOnlySpan<int>)[-49, 49]) at.Picture("orbs/link", side, 16, 44, 34).Color = Color.Hex("#FFD54F");
        at.Picture("tutorial/hand", 26, -56, 100, 100).Bouncing(-0.25f);
    }

    static void Gold(Transform at)
    {
        at.Picture("scenes/coins", 0, -66, 300, 99);
        at.Picture("icons/gold", 0, 36, 116, 116).Bouncing(0.25f);
    }

    static void Masks(Transform at)
    {
        at.Picture("masks/mouse-mask2", -92, -8, 130, 130);
        at.Picture("masks/stag-legend4", 92, -8, 130, 130);
        at.Picture("masks/dog-legend2", 0, 2, 176, 176);
    }

    static void Milestones(Transform at)
    {
        at.Picture("reveal/rays", 0, 0, 330, 330).Color = Palette.Gold.WithAlpha(0.4f);
        at.Picture("portraits/stag", -84, -22, 120, 120);
        at.Picture("icons/gem", 88, -34, 96, 96);
        at.Picture("icons/milestone", 4, 18, 150, 150);
    }

    static void Away(Transform at)
    {
        at.Picture("scenes/coins", 0, -68, 300, 99);
        at.Picture("scenes/sleeping-dog", 0, 30, 220, 118).GameObject.Add<BreathEffect>().playOnEnable = true;
        at.Picture("scenes/sleep", -118, 74, 64, 64);
    }

    static void Players(Transform at)
    {
        foreach (var (hero, x) in (ReadOnlySpan<(string, float)>)[("cat", -74), ("hen", 74)])
        {
            at.Plate(Palette.Raised, x, 0, 132, 176);
            at.Picture("portraits/" + hero, x, 0, 112, 112);
        }
    }
}
