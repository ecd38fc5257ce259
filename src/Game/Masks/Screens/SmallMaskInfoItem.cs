/*
 * Shows a mask of a hero in a grid and reports taps on it. AssignedMaskData is the way in: it
 * drops the previous mask, resets the marks, paints the new one and listens to its enhancing, so
 * one tile can serve many masks in turn. ShowStrength and UpdateMarks then keep it current when
 * the mask is enhanced or the dust balance changes. A tap goes through TriggerInfoButton_OnClick,
 * which either refuses it or raises OnMaskSelected; framing and choosing are left to the
 * listeners.
 */
namespace Trovanites.Game;

/// A mask in a list. Its whole tile is the button.
public sealed partial class SmallMaskInfoItem : Component
{
    const float FlashTime = 0.25f;

    /// The mask whose enhancing is listened to.
    MaskData? previousMaskData;
    /// <summary>
    /// Holds for the current mask only; giving the tile another one clears it.
    /// </summary>
    bool isEnhanceIconForcedOff;

    public event Action<SmallMaskInfoItem, MaskData>? OnMaskSelected;

    /// Lets a tap on the worn mask through.
    public bool InvokeWithoutCheck { get; set; }
    /// Chosen to become dust.
    public bool IsSelected { get; private set; }
    public MaskData? MaskData { get; private set; }
    public HeroData? AssignHeroData { get; private set; }

    internal bool IsMarkedBetter => betterIcon.GameObject.ActiveSelf;
    /// <summary>
    /// Compares with the hero given to this tile, and is false for an empty cell.
    /// </summary>
    bool IsWorn => MaskData != null && AssignHeroData?.EquippedMaskId == MaskData.MaskId;

    protected override void OnStart()
    {
        triggerInfoButton.OnClick += TriggerInfoButton_OnClick;
        PlayerManager.Instance.OnMaskDustUpdated += UpdateMarks;
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        previousMaskData?.OnMaskEnhance -= ShowStrength;
        PlayerManager.Living?.OnMaskDustUpdated -= UpdateMarks;
    }

    /// Null leaves an empty cell.
    public void AssignedMaskData(MaskData? maskData, HeroData? heroData)
    {
        // Ends a flash that still runs for the previous mask, so the worn badge gets its own
        // colour back.
        Tweens.Complete(this);
        // Comes before the fields are replaced. Without it the tile would still react to the old
        // mask, or react twice when given the same one again.
        previousMaskData?.OnMaskEnhance -= ShowStrength;
        (MaskData, AssignHeroData, previousMaskData) = (maskData, heroData, maskData);
        mainPart.SetActive(maskData != null);
        SetSelectedBackground(false);
        SetBlackOverlay(false);
        ToggleDisenchantMode(false);
        // Mask and hero come as a pair: without a hero the tile is neither painted nor subscribed.
        if (maskData == null || heroData == null) return;
        ground.Sprite = Art.Sprite(Kit.TileOf(maskData.Rarity));
        maskIcon.Sprite = maskData.UiIconSprite;
        elementIcon.Sprite = maskData.ElementSprite;
        enhanceLevelBackground.Color = Palette.Of(maskData.Rarity);
        SetEquippedLayer(IsWorn);
        // Before ShowStrength, which reads it through UpdateMarks.
        isEnhanceIconForcedOff = false;
        ShowStrength();
        maskData.OnMaskEnhance += ShowStrength;
        if (maskData.IsNew) ShowNotification();
        else HideNotification();
    }

    /// <summary>
    /// Drops the subscription too, but leaves the mask's IsNew as it was: a tile taken away doesn't
    /// count as seen.
    /// </summary>
    public void HideMainPart() => AssignedMaskData(null, null);

    void ShowStrength()
    {
        runeBonusIndicator.Show(MaskData!, dmgHpText);
        UpdateMarks();
    }

    /// What is worth a tap: its hero would hit harder with it, or the dust suffices for a level.
    public void UpdateMarks()
    {
        // The dust balance also changes while the cell is empty.
        if (MaskData == null) return;
        betterIcon.GameObject.SetActive(MaskData.IsBetterThanWorn);
        readyEnhanceIcon.GameObject.SetActive(!isEnhanceIconForcedOff && MasksManager.CanEnhance(MaskData));
        enhanceLevelBackground.GameObject.SetActive(MaskData.EnhancementLevel > 0);
        enhanceLevelText.Value = MaskData.EnhancementLevel.ToString();
    }

    public void ForceDisableReadyEnhanceIcon(bool isForce)
    {
        isEnhanceIconForcedOff = isForce;
        UpdateMarks();
    }

    void TriggerInfoButton_OnClick()
    {
        // An empty cell refuses every tap; a worn mask refuses unless InvokeWithoutCheck is set.
        if (MaskData is not { } mask || IsWorn && !InvokeWithoutCheck)
        {
            AudioManager.Instance.PlayAudio(AudioItem.UI_FAIL);
            return;
        }
        // A framed or darkened tile only sounds like a refusal; its tap is still reported below.
        bool isMarked = selectedBackground.GameObject.ActiveSelf || infoBackgroundOverlay.GameObject.ActiveSelf;
        // Choosing masks to become dust has sounds of its own.
        if (!disenchantSelectedBackground.ActiveSelf) AudioManager.Instance.PlayAudio(isMarked ? AudioItem.UI_FAIL : AudioItem.UI_MASK_SELECT);
        // Before the event, because a listener may give this tile another mask, whose mark would
        // then be cleared instead.
        HideNotification();
        OnMaskSelected.Raise(this, mask);
    }

    public void SetSelectedBackground(bool isShown) => selectedBackground.GameObject.SetActive(isShown);
    public void SetEquippedLayer(bool isShown) => equippedBackground.GameObject.SetActive(isShown);
    public void SetBlackOverlay(bool isShown) => infoBackgroundOverlay.GameObject.SetActive(isShown);

    /// The worn mask can't be chosen, so it gets no frame.
    public void ToggleDisenchantMode(bool on)
    {
        // Only switching the mode off clears the choice; switching it on keeps IsSelected.
        disenchantSelectedBackground.SetActive(on && !IsWorn);
        if (!on) SetDisenchantMaskSelected(false);
    }

    public void SetDisenchantMaskSelected(bool isSelected)
    {
        IsSelected = isSelected;
        disenchantSelectedImage.Sprite = Art.Sprite(isSelected ? "kit/checkbox-on" : "kit/checkbox");
    }

    public void ShowNotification() => notification.SetActive(true);

    public void HideNotification()
    {
        notification.SetActive(false);
        // The flag belongs to the mask, so it stays seen when the mask later moves to another
        // tile.
        MaskData?.IsNew = false;
    }

    /// Just put on.
    public void PlayEquippedEffect()
    {
        Tweens.Complete(this);
        // Quarter of a second to white and another back to green, as long as the punch of the
        // picture below.
        Tweens.Sequence().Append(equippedBackground.ColorTo(Color.White, FlashTime)).Join(equippedText.ColorTo(Color.White, FlashTime))
            .Append(equippedBackground.ColorTo(Worn, FlashTime)).Unscaled().Id(this);
        maskIcon.Transform.PunchScale(new(0.2f), 2 * FlashTime, 4, 0).Unscaled().Id(this);
    }
}
