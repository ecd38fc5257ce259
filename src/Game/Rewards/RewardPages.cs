namespace Trovanites.Game;

/// What was won, page by page on a band of light. The player has it already.
public abstract partial class RewardPages<T> : PopUp<T>
{
    /// After the last thing has appeared.
    const float Settle = 0.35f, UntilButton = 1;

    /// Gems and dust share the pets' page when there is nothing else.
    protected bool CountsBelowPets { get; init; }
    /// Taps tell nothing yet.
    protected bool isRevealing { get; set; } = true;
    protected override bool IsArriving => isRevealing || base.IsArriving;
    /// After this page. Without it the button closes.
    Action? next;

    protected RewardPages() => (isCancellable, popUpMethod) = (false, PopUpMethod.DIRECT);

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        ClearPage();
    }

    /// Whatever there is: what lies in rows, pets, a costume. Then `next`, or the end.
    protected void Show(ShopReturnData given, Action? next = null)
    {
        if (given.newSkins.Count + given.newMaskSkins.Count > 0)
        {
            var after = next;
            next = () => CreateHeroCostume(given.newSkins.FirstOrDefault(), given.newMaskSkins.FirstOrDefault(), () => OfferNext(after));
        }
        bool isOnePage = CountsBelowPets && given is { newPetsWithId.Count: > 0, newMasksWithId.Count: 0, newRunesWithId.Count: 0, newFortuneRunesWithId.Count: 0 };
        if (given.newPetsWithId.Count > 0)
        {
            var after = next;
            next = () => CreateHatchPet(given.newPetsWithId, PetRow, true, () => OfferNext(after), isOnePage ? given : null);
        }
        if (!isOnePage && CreateItems(given, () => OfferNext(next))) return;
        if (next != null) next();
        else OfferNext(null);
    }

    /// Page by page; only the last one is the end.
    public override void CloseThePop()
    {
        var go = next;
        next = null;
        if (go == null)
        {
            base.CloseThePop();
            return;
        }
        giver?.SetActive(false);
        go();
    }

    /// An empty page, on which things may begin to appear.
    protected void ClearPage()
    {
        (isRevealing, isCancellable) = (true, false);
        HideInfo();
        closeButton!.Hidden().Transform.LocalScale = Vector3.Zero;
        foreach (var header in headers) header.GameObject.SetActive(false);
        maskPool.ReturnAndHideAllObjects();
        runePool.ReturnAndHideAllObjects();
        petPool.ReturnAndHideAllObjects();
        dustItem.Hidden();
        gemItem.Hidden();
        heroCostumeContentRect.GameObject.SetActive(false);
        band.Color = Color.White;
    }

    /// The way on, or out.
    protected void OfferNext(Action? next)
    {
        (this.next, isRevealing) = (next, false);
        var button = closeButton!;
        button.LabelOf().Value = Language.Get(next == null ? "UI_REWARD_PAGE_CLOSE_BUTTON" : "UI_REWARD_PAGE_NEXT_BUTTON", "game");
        button.GameObject.SetActive(true);
        button.Transform.ScaleTo(1, 0.15f).Unscaled().Id(this).OnComplete(() => isCancellable = next == null);
    }

    /// It comes from below and fills the screen.
    protected void OpenBand(Action then)
    {
        band.Transform.SetPositionY(BandBelow);
        Tweens.Sequence().Unscaled().Id(this).Append(band.Transform.MoveYTo(0, 0.5f)).Append(UnfoldBand(0.3f)).OnComplete(then);
    }

    protected Sequence UnfoldBand(float duration) =>
        Tweens.Sequence().Append(band.Rectangle.SizeTo(new(BandWidth, BandHeight), duration)).Join(band.Transform.ScaleYTo(BandOpen, duration));

    void UpdateMaskInfo(ReceivedItemMask tile)
    {
        if (!Choose(tile)) return;
        // It tells of itself on the side that has more room.
        bool hangs = tile.Transform.Position.Y > 0;
        maskInfo.PointAt(tile.Transform.ToWorld(new(0, hangs ? -InfoDistance : InfoDistance, 0)), hangs);
        maskInfo.AssignMask(tile.AssignedMask);
        maskInfo.Toggle(true);
    }

    void UpdateRuneInfo(ReceivedItemRune tile)
    {
        if (Choose(tile)) info.Show(tile.Transform.ToWorld(new(0, RuneInfoDistance, 0)), tile.AssignedRune!.StatText, InfoBubble.Long);
    }

    ReceivedItem? selected;

    /// The same one again only closes its bubble.
    bool Choose(ReceivedItem tile)
    {
        if (isRevealing)
        {
            Input.IgnoreClick();
            return false;
        }
        bool isOther = tile != selected;
        HideInfo();
        if (isOther) selected = tile;
        return isOther;
    }

    public override Action? CloseOverlay => selected != null ? HideInfo : null;

    void HideInfo()
    {
        selected = null;
        maskInfo.Toggle(false);
        info.Toggle(false);
    }
}
