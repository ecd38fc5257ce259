/*
 * Stages a bought gem pack: the chest rattles, springs open, and its gems fly to a counter laid
 * over the caller's. ReadyThePop takes the gems off the player's total and keeps a promise to give
 * them back. Burst redeems it and takes them off once more, so that the flying pieces can bring
 * them in while CountGems follows the total. OnDestroyed ends the listening and raises the
 * promise, which covers a window that goes before the burst.
 */
namespace Trovanites.Game;

/// A chest full of gems bursts, and they run into the counter. The player has them already; only until they land they aren't counted.
public sealed class OpenGemPackPopUp : PopUp<OpenGemPackPopUp.Data>
{
    /// `index`: how big the pack is among all, from 0. The counter stands at `currencyPosition`.
    public sealed record Data(Vector3 currencyPosition, ShopReturnData shopReturnData, int index);

    /// Bigger packs come in finer chests.
    static readonly string[] Chests = ["wooden", "wooden", "refined", "refined", "imperial", "sacred"];
    /// <summary>
    /// Each step in index adds SizeStep to the scale: index 3 gives 1.5 + 0.36 = 1.86.
    /// </summary>
    const float ChestSize = 1.5f, SizeStep = 0.12f, LidAway = 1500, LidTurn = 135, GemsRest = 1.5f;
    const int FewestPieces = 10, MorePieces = 15;
    static readonly Vector3 Fountain = new(0, 200, 100);

    Image chestTop = null!, chestBottom = null!;
    RectTransform chest = null!, spawnPoint = null!;
    ParticleSystem openEffect = null!;
    Text gemIconText = null!;
    /// Counts what is still in the chest.
    Action? unpack;

    long Gems => PopUpData.shopReturnData.gemsQuantity;

    public OpenGemPackPopUp() => (isCancellable, appearAudio) = (false, AudioItem.UI_GEMPACK_OPEN);

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        // Only the look is clamped, so an index past the end still gets "sacred"; size and number
        // of pieces grow with the index as given.
        string look = Chests[Math.Clamp(PopUpData.index, 0, Chests.Length - 1)];
        (chestTop.Sprite, chestBottom.Sprite) = (Art.Sprite($"shop/chest-{look}-shut"), Art.Sprite($"shop/chest-{look}-body"));
        chest.LocalScale = new(ChestSize + SizeStep * PopUpData.index);
        gemIconText.Transform.Position = PopUpData.currencyPosition;
        // A player with 500 gems, 200 of them from this pack, goes down to 300. This has to
        // precede ShowGems below, or the counter would start at the full total.
        PlayerManager.Instance.AddGem(-Gems);
        unpack = Pending.Promise(() => PlayerManager.Instance.AddGem(Gems));
        ShowGems(PlayerManager.Instance.Gem);
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        Tweens.Sequence().Unscaled().Id(this).Append(chestTop.Transform.Rattle(2)).Join(chestBottom.Transform.Rattle(-1))
            .CallAt(Rattling.Time, Burst).Insert(Rattling.Time, chestTop.Transform.MoveYTo(LidAway, 0.5f).Ease(Ease.OutQuart)).Insert(Rattling.Time, chestTop.Transform.RotateBy(LidTurn, 0.5f))
            .Insert(Rattling.Time, chestBottom.Transform.LocalJump(Vector3.Zero, 30, 1, 0.2f))
            // The closing window shrinks, and would bring it back into the picture.
            .CallAt(Rattling.Time + 0.5f, () => chestTop.GameObject.SetActive(false))
            .Interval(GemsRest).OnComplete(CloseThePop);
    }

    void Burst()
    {
        openEffect.Play();
        // From here on each piece counts as it lands.
        unpack!();
        PlayerManager.Instance.AddGem(-Gems);
        // Joined only after both corrections, so the counter neither bounces nor shows the full
        // total on their account.
        PlayerManager.Instance.OnGemUpdated += CountGems;
        // The smallest pack throws 10 pieces and each step adds 15, so index 3 throws 55; Gems is
        // the amount they stand for together.
        CurrencyManager.Instance.CreateRectangleGemExplosion(Gems, PopUpData.index * MorePieces + FewestPieces,
            new(spawnPoint.Position, 200, 10), new(Fountain, 900, 700), CurrencyManager.ExplosionType.Burst,
            gemIconText, isUI: true, unscaledTime: true, new(Delay: 0, Ease: Ease.OutQuad, HasOwnSize: true));
        AudioManager.Instance.PlayAudio(AudioItem.UI_CRYSTAL);
    }

    void CountGems()
    {
        gemIconText.Transform.Bounce();
        ShowGems(PlayerManager.Instance.Gem);
    }

    void ShowGems(long gems) => Util.SetTextWithSprite(gemIconText, Util.SpriteType.Gem, LongConversion.GemDisplayString(gems));

    protected override void OnDestroyed()
    {
        // When the game shuts down the manager may be gone before this window, and then there is
        // nothing to leave or to pay into.
        if (!PlayerManager.isInstanceReady) return;
        PlayerManager.Instance.OnGemUpdated -= CountGems;
        // Raised even if Burst has already called it, which relies on a promise paying out only
        // once.
        unpack.Raise();
    }

    public static OpenGemPackPopUp Build() => PopUpFrame.FullScreen<OpenGemPackPopUp>(static pop =>
    {
        pop.clickableOuterArea = null;
        pop.chest = pop.popMain.Group("Chest", 0, -150);
        var effect = pop.chest.Group("Light");
        effect.Glow("effects/glow", 0, 0, 900, 900).Color = Color.Hex("#FF7DB8").WithAlpha(0.5f);
        effect.Glow("reveal/rays", 0, 0, 900, 900).Turning(30).Color = Color.Hex("#FFC2DD").WithAlpha(0.5f);
        pop.chestTop = pop.chest.Place(0, 0, 300, 260);
        pop.chestBottom = pop.chest.Place(0, 0, 300, 260);
        pop.spawnPoint = pop.chest.Group("Gems", 0, 20);
        pop.openEffect = pop.chest.Effect("reward-flash", 0, 30);
        pop.gemIconText = pop.popMain.Amount(Util.SpriteType.Gem, "", 0, 0);
    });
}
