/*
 * Plays the opening of one or more chests or urns and pages through what they hold. OpenThePop
 * drops the first chest and brings up the band, NextChest drops each later one with the band in
 * place, and both end in ShowContents. That raises chestCount and gives Show a way onward as long
 * as chests are left. The steps of a drop are timed in unscaled seconds from its start. On
 * closing, callCloseCallback hands the records back to the caller.
 */
namespace Trovanites.Game;

/// A chest or an urn falls in, rattles, springs open, and shows page by page what was in it.
public sealed partial class OpenChestPopUp : RewardPages<OpenChestPopUp.Data>
{
    /// <summary>
    /// Order and names both matter. IsHeros takes everything from LegendaryMaskDogContainer on for
    /// a hero's urn, so other types belong before it; UrnOf parses a hero's key into a name here,
    /// and ToggleChestType cuts it out again.
    /// </summary>
    public enum ChestType
    {
        None, Chest, MaskContainer, LegendaryMaskContainer, EventContainer, LegendaryMaskDogContainer, LegendaryMaskMouseContainer, LegendaryMaskStagContainer,
        LegendaryMaskEagleContainer, LegendaryMaskBearContainer, LegendaryMaskHenContainer, LegendaryMaskCatContainer, LegendaryMaskMonkeyContainer,
    }

    /// `chestIndex` for a `Chest`. It falls from above, or from where `spawnPosition` is. Several chests are opened one after another.
    public sealed record Data(
        ChestType chestType, ShopChestReturnData? shopReturnData = null, int chestIndex = -1, Transform? spawnPosition = null, Action<ShopChestReturnData>? onCloseCallback = null,
        bool showGemTitle = false, ShopMultipleChestReturnData? shopMultipleReturnData = null, Action<ShopMultipleChestReturnData>? onCloseCallbackMultipleChest = null);

    /// For a legendary mask of this hero.
    public static ChestType UrnOf(HeroSettings hero) => Enum.Parse<ChestType>($"LegendaryMask{hero.Key}Container", true);

    /// One of the shop's chests that came with something else.
    public static PopUp OpenWon(ShopReturnData given, int chestIndex, Action<ShopChestReturnData>? onCloseCallback = null)
    {
        // Only masks, runes and dust are carried over, and it is this new record, not the given
        // one, that the callback gets.
        var contents = new ShopChestReturnData { newMasksWithId = given.newMasksWithId, newRunesWithId = given.newRunesWithId, maskDustQuantity = given.maskDustQuantity };
        return PopUpManager.Show(PopupWindowType.OPEN_CHEST, new Data(ChestType.Chest, contents, chestIndex, onCloseCallback: onCloseCallback));
    }

    /// <summary>
    /// The fall and the hop after it end at 0.4, before the rattling from 0.6 to 1.4; the chest
    /// opens at 1.4 and the band starts for the middle at 1.75.
    /// </summary>
    const float Above = 2500, FallTime = 0.2f, RattleAt = 0.6f, OpenAt = RattleAt + Rattling.Time, BandAt = OpenAt + 0.35f, BandTime = 0.3f;

    float spawnY;
    /// <summary>
    /// Index of the chest being dropped. ShowContents raises it, so it already points to the next
    /// one when NextChest runs.
    /// </summary>
    int chestCount;

    /// <summary>
    /// Several chests win over a single one, which is wrapped in a list of its own. With neither,
    /// one empty record stands in, so there is still something to index.
    /// </summary>
    IReadOnlyList<ShopReturnData> Chests => PopUpData.shopMultipleReturnData?.chests ?? [PopUpData.shopReturnData ?? new()];
    bool IsChest => PopUpData.chestType == ChestType.Chest;

    public OpenChestPopUp() => appearAudio = AudioItem.UI_SLIDE;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        spawnY = PopUpData.spawnPosition?.Position.Y ?? Above;
        HasGemTitle = PopUpData.showGemTitle;
        ToggleChestType();
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        // RaiseBand is called at the moment the band's own tweens begin and gives them their
        // start: no height, level with the chest. The band then moves to BandLow, and from BandAt
        // to the middle while the chest lifts out of its way.
        DropChest()
            .CallAt(OpenAt, RaiseBand).Insert(OpenAt, band.Transform.ScaleYTo(BandRaised, 0.2f)).Insert(OpenAt, band.Transform.MoveYTo(BandLow, BandTime))
            .Insert(BandAt, band.Transform.MoveYTo(0, BandTime)).Insert(BandAt, UnfoldBand(BandTime)).Insert(BandAt, LiftChest(BandTime))
            .OnComplete(ShowContents);
    }

    /// The band is there already.
    void NextChest()
    {
        ClearPage();
        // With no band to wait for, the chest lifts at 1.45 instead of 1.75, just after it has
        // opened.
        DropChest().Insert(BandAt - BandTime, LiftChest(BandTime)).OnComplete(ShowContents);
    }

    void ShowContents()
    {
        var opened = Chests[chestCount++];
        // chestCount is already raised here: of three chests, the first leaves it at 1, which
        // offers another, and the last at 3, which passes null.
        Show(opened, chestCount < Chests.Count ? NextChest : null);
    }

    Sequence DropChest()
    {
        // Everything goes back to the start, since the chest before was left open, raised to
        // ChestHigh and shrunk to 1.
        UpdateChest(false);
        chestPlace.GameObject.SetActive(true);
        chestPlace.LocalScale = new(ChestLarge);
        chestPlace.LocalPosition = new(0, ChestLow, 0);
        // Comes after the place has been moved: the chest is its child, so moving the place later
        // would shift the height set here.
        chest.SetPositionY(spawnY);
        return Tweens.Sequence().Unscaled().Id(this)
            .Append(chest.LocalMoveYTo(0, FallTime).Ease(Ease.InQuad)).CallAt(FallTime, () => dust.Play()).Append(chest.LocalJump(Vector3.Zero, 50, 1, 0.2f))
            .CallAt(RattleAt, () => AudioManager.Instance.PlayAudio(AudioItem.UI_CHEST_OPEN)).Insert(RattleAt, chest.Rattle(2)).Insert(RattleAt, halo.FadeTo(0.8f, Rattling.Time))
            .CallAt(OpenAt, PlayChestEffect);
    }

    Sequence LiftChest(float duration) => Tweens.Sequence().Append(chestPlace.LocalMoveYTo(ChestHigh, duration).Ease(Ease.InOutQuad)).Join(chestPlace.ScaleTo(1, duration));

    void PlayChestEffect()
    {
        chestEffect.SetActive(true);
        burst.Play();
        // A chest changes to its open picture and hops, while an urn loses its lid. These tweens
        // aren't part of the drop sequence, so each needs its own Unscaled and Id.
        if (IsChest)
        {
            UpdateChest(true);
            chest.LocalJump(Vector3.Zero, 100, 1, 0.3f).Unscaled().Id(this);
        }
        else lid.Transform.MoveYTo(LidAway, 0.5f).Ease(Ease.OutQuart).Unscaled().Id(this);
    }

    public override void callCloseCallback()
    {
        base.callCloseCallback();
        // Each callback is raised only if its own kind of record was given.
        if (PopUpData.shopReturnData is { } given) PopUpData.onCloseCallback.Raise(given);
        if (PopUpData.shopMultipleReturnData is { } several) PopUpData.onCloseCallbackMultipleChest.Raise(several);
    }
}
