/*
 * Puts together the full-screen frame that all pages share: band, content with headers and pools,
 * costume parts, button and bubbles. `Build` runs once per pop-up and fills the fields that the
 * page methods rely on, so none of them may run earlier. Tiles are made by the pools under
 * `content`, which is scaled and moved as a whole to fit the screen.
 */
namespace Trovanites.Game;

partial class RewardPages<T>
{
    /// <summary>
    /// Unfolded, the band is 50 * 50 = 2500 high: its own height times the vertical scale
    /// `BandOpen`.
    /// </summary>
    protected const float BandWidth = 1500, BandHeight = 50, BandOpen = 50, BandBelow = -1100;
    const float InfoDistance = 110, RuneInfoDistance = 90, ButtonY = -800;

    protected Image band = null!;
    /// What it came out of.
    protected GameObject? giver;
    RectTransform content = null!;
    RectTransform[] headers = [];
    RectTransform maskGlow = null!, fortuneRuneGlow = null!, runeGlow = null!, gemGlow = null!, petGlow = null!;
    GameObjectPool<ReceivedItemMask> maskPool = null!;
    GameObjectPool<ReceivedItemRune> runePool = null!;
    GameObjectPool<HatchPetItem> petPool = null!;
    ReceivedItemCurrency dustItem = null!, gemItem = null!;
    MaskInfoDialogue maskInfo = null!;
    InfoBubble info = null!;

    /// `build` adds what stands between the band and what was won.
    protected static TPop Build<TPop>(Action<TPop>? build = null) where TPop : RewardPages<T>, new() => PopUpFrame.FullScreen<TPop>(pop =>
    {
        var main = pop.popMain;
        pop.band = main.Picture("reveal/band", 0, BandBelow, BandWidth, BandHeight);
        pop.band.KeepsAspect = false;
        build?.Invoke(pop);
        // Must come before the headers, pools and counters, which are all placed in it.
        pop.content = main.Group("Content");
        (pop.maskGlow, pop.fortuneRuneGlow, pop.runeGlow) = (pop.Header("UI_REWARD_MASKS"), pop.Header("UI_RUNE_FORTUNE_PLURAL"), pop.Header("UI_RUNE_PLURAL"));
        (pop.gemGlow, pop.petGlow) = (pop.Header("UI_GEM_CAP"), pop.Header("UI_PETS_CAP"));
        // `ClearPage` hides what is listed here; a header left out would stay on the next page.
        pop.headers = [pop.maskGlow, pop.fortuneRuneGlow, pop.runeGlow, pop.gemGlow, pop.petGlow];
        pop.maskPool = new(ReceivedItemMask.Template, 0, pop.content, t => t.OnMaskItemClick += pop.UpdateMaskInfo, isTrackingActive: true);
        // Taps are hooked up as part of the pool, so the code that fills a tile needn't subscribe.
        pop.runePool = new(ReceivedItemRune.Template, 0, pop.content, t => t.OnRuneItemClick += pop.UpdateRuneInfo, isTrackingActive: true);
        pop.petPool = new(HatchPetItem.Template, 0, pop.content, isTrackingActive: true);
        (pop.dustItem, pop.gemItem) = (ReceivedItemCurrency.Build(pop.content), ReceivedItemCurrency.Build(pop.content));
        pop.AddCostume(main);
        // Without words for now: `OfferNext` writes "next" or "close" when it is known which
        // applies.
        pop.closeButton = main.TextButton("", 0, ButtonY, 400, 140);
        pop.maskInfo = MaskInfoDialogue.Build(main);
        pop.info = InfoBubble.Build(main);
        // A tap beside it all closes the bubble.
        pop.clickableOuterArea!.OnClick += pop.HideInfo;
    });

    RectTransform Header(string words)
    {
        var header = content.Picture("reveal/header");
        header.Transform.Label(Language.Get(words, "game"), 0, 0, TextKind.Value, Color.Hex("#FFF3B8"), width: 600);
        return header.Rectangle;
    }
}
