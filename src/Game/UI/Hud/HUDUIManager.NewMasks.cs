namespace Trovanites.Game;

/// Found masks wait at the side until they are looked at, all at once.
partial class HUDUIManager
{
    const float UnfoldTime = 0.2f;

    ImageButton newMaskClaimButton = null!;
    FloatEffect newMaskNotification = null!;
    Text newMaskText = null!;
    RectTransform maxLimitMaskClaim = null!;
    /// Or unfolding; off while it folds away.
    bool isMaskNoticeOn;

    public ImageButton NewMaskButton => newMaskClaimButton;
    /// Dropped masks fly there.
    public Vector3 NewMaskButtonPos => newMaskClaimButton.Transform.Position;
    internal bool IsMaskNoticeShown => maxLimitMaskClaim.GameObject.ActiveSelf && maxLimitMaskClaim.LocalScale.X > 0;

    void AddNewMaskButton()
    {
        newMaskClaimButton = EdgeButton.Round<ImageButton>(leftContainer, OfferButton.Home);
        newMaskClaimButton.Transform.Picture("icons/new-mask", 0, 0, 72, 72);
        newMaskNotification = newMaskClaimButton.Transform.BobbingBadge(EdgeButton.BadgeAside, EdgeButton.BadgeAside, out newMaskText);
        var notice = newMaskClaimButton.Transform.Picture("kit/row", 56, 0, 300, 104);
        maxLimitMaskClaim = notice.Rectangle;
        maxLimitMaskClaim.Pivot = new(0, 0.5f);
        notice.Transform.Label(Language.Format("UI_HUD_MASK_CLAIM_REACH_LIMIT", "game", $"<{Palette.Gold.ToHex()}>", $"<{Color.White.ToHex()}>"),
            0, 0, TextKind.Note, Color.White, width: 260, height: 84);
        maxLimitMaskClaim.GameObject.SetActive(false);
    }

    /// The button comes with the mask that flies to its place.
    public void MakeRoomForNewMasks() => AddOrRemoveButtonFromList(newMaskClaimButton, isVisible: true, isLeft: true);

    public void ToggleNewMaskClaimButton(bool on, bool animateMoveButtons = true)
    {
        newMaskNotification.Toggle(on);
        ToggleLeftButton(newMaskClaimButton, on, animateMoveButtons);
        newMaskText.Value = PlayerManager.Instance.UnidentifiedMasks.ToString();
        ToggleMaxLimitMaskClaimMessage(true);
    }

    /// With so many no mask monster comes any more.
    void ToggleMaxLimitMaskClaimMessage(bool isSideShown)
    {
        bool on = isSideShown && PlayerManager.Instance.UnidentifiedMasks >= UNIDENTIFIED_MASK_CLAIM_LIMIT;
        if (on == isMaskNoticeOn) return;
        isMaskNoticeOn = on;
        Tweens.Kill(maxLimitMaskClaim);
        maxLimitMaskClaim.GameObject.SetActive(true);
        maxLimitMaskClaim.LocalScale = new(on ? 0 : 1, 1, 1);
        maxLimitMaskClaim.ScaleXTo(on ? 1 : 0, UnfoldTime).OnComplete(() => maxLimitMaskClaim.GameObject.SetActive(on));
    }

    void NewMaskClaimButton_OnClicked()
    {
        if (!MaskFullPopUp.HasRoom()) return;
        this.Ask(MasksManager.Instance.IdentifyMasks, result =>
        {
            // More may have come since the tap.
            ToggleNewMaskClaimButton(PlayerManager.Instance.UnidentifiedMasks > 0);
            var found = new ShopChestReturnData { newMasksWithId = result.Read<ShopReturnData>().newMasksWithId };
            ScreenHold.Instance.ShowWhenFree(() => PopUpManager.Show(PopupWindowType.OPEN_CHEST,
                new OpenChestPopUp.Data(OpenChestPopUp.ChestType.MaskContainer, found, onCloseCallback: OfferBest)), isAsked: true);
        });
    }

    /// The strongest find that beats what its hero wears lies beside it, one tap from his face.
    static void OfferBest(ShopChestReturnData found)
    {
        var best = found.newMasksWithId.Select(static m => MasksManager.Instance.GetMaskDataByMaskId(m.id)).OfType<MaskData>()
            .Where(static m => m.IsBetterThanWorn && HeroesManager.Instance.Heroes.Any(h => h.Data.HeroSettings.HeroId == m.HeroId)).MaxBy(static m => m.Force);
        if (best == null || ScreenHold.Instance.IsTaken) return;
        var choice = (HeroMaskPopUp)PopUpManager.Show(PopupWindowType.HERO_MASK, HeroesManager.Instance.GetHeroDataByHeroId(best.HeroId)!);
        choice.SelectMask(best);
    }
}
