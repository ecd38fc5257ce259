/*
 * Builds the stage for a single large reveal: darkened ground, halo, effects, reward tiles,
 * titles, button, bubbles and the white flash. `Build` only creates and places; colours come later
 * from `UpdateSetting`, and `ReadyThePop` shrinks the parts to nothing before `OpenThePop` brings
 * them in.
 */
namespace Trovanites.Game;

partial class RewardReveal<T>
{
    const float TileY = 60, TitleY = 620;

    protected SingleRewardItem[] rewardItems = [];
    protected RectTransform item = null!;
    protected Text titleText = null!, smallTitleText = null!;
    ParticleSystem gathering = null!, flashEffect = null!, fireFliesEffect = null!;
    Image halo = null!, spotLight = null!, flashBg = null!;
    GameObject effects = null!;
    MaskInfoDialogue maskInfo = null!;
    InfoBubble info = null!;

    protected static TPop Build<TPop>(int tiles, float tileScale) where TPop : RewardReveal<T>, new() => PopUpFrame.FullScreen<TPop>(pop =>
    {
        var main = pop.popMain;
        pop.Darken();
        pop.halo = main.Glow("effects/glow", 0, TileY, 1500, 1500);
        var effects = main.Group("Effects");
        pop.effects = effects.GameObject;
        pop.spotLight = effects.Glow("reveal/cone", 0, TileY + 330, 1100, 1340);
        pop.fireFliesEffect = effects.Effect("reward-fireflies", 0, TileY - 200, true);
        pop.gathering = main.Effect("reward-swell", 0, TileY);
        pop.flashEffect = main.Effect("reward-flash", 0, TileY);
        pop.item = main.Group("Item", 0, TileY);
        // A group of its own carries `tileScale`, because the scale of `item` is animated from 0
        // to 1 and that of each tile by its bounce.
        var places = pop.item.Group("Tiles");
        places.LocalScale = new(tileScale);
        // All tiles start at the same spot; with more than one, the pop-up has to spread them out.
        pop.rewardItems = [.. Enumerable.Range(0, tiles).Select(_ => SingleRewardItem.Build(places))];
        pop.titleText = main.Label("", 0, TitleY, 100, width: 1000);
        pop.smallTitleText = main.Label("", 0, -400, TextKind.Heading, width: 1000, height: 150);
        pop.closeButton = main.TextButton(Language.Get("UI_REWARD_PAGE_CLOSE_BUTTON", "game"), 0, -700, 400, 140);
        pop.maskInfo = MaskInfoDialogue.Build(main);
        pop.info = InfoBubble.Build(main);
        // Made last to lie over everything, and transparent until `OpenThePop` fades it in and
        // out.
        pop.flashBg = main.Surface(Color.White.WithAlpha(0));
        pop.flashBg.Rectangle.Fill();
        // A tap beside the reward closes the bubble.
        pop.clickableOuterArea!.OnClick += pop.HideInfo;
    });
}
