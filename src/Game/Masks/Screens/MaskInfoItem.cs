/*
 * Shows one mask for a hero and offers to equip, disenchant or inspect it. AssignedMaskData is the
 * way in: it drops the subscriptions to the former mask, fills the card and subscribes to the new
 * one, so that enhancing or rerolling refreshes the card by itself. A change in the player's dust
 * refreshes just the marks. The buttons act on the mask and hero stored last, and the pop-ups they
 * open report back through OnDisenchanted.
 */
namespace Trovanites.Game;

/// A card that tells of one mask, to be compared with another.
public sealed partial class MaskInfoItem : Component
{
    /// With the id of the mask now worn.
    public event Action<long, bool>? OnEquipped;
    public event Action? OnDisenchanted;

    /// Where the dust of the mask flies.
    public Vector3 CurrencyIconPos { get; set; }
    /// The mask shown last.
    public MaskData? PreviousMaskData { get; private set; }
    public BaseButton EquipButton => equipButton;
    public Transform StrengthTransform => dmgHpText.Transform;
    public Transform BonusTransform => infoTextBackground.Transform;
    public Transform RuneBonusTransform => runeBonusIndicator.Transform;

    HeroData? assignedHeroData;

    protected override void OnStart()
    {
        equipButton.OnClick += EquipButton_OnClick;
        disenchantButton.OnClick += DisenchantButton_OnClick;
        infoButton.OnClick += InfoButton_OnClick;
        PlayerManager.Instance.OnMaskDustUpdated += UpdateMarks;
    }

    protected override void OnDestroyed()
    {
        // The mask can outlive the card, and its events would go on calling a destroyed one.
        Leave();
        PlayerManager.Living?.OnMaskDustUpdated -= UpdateMarks;
    }

    void Leave()
    {
        // Works on the stored mask, so it must run before PreviousMaskData is replaced. Removing a
        // handler that was not added does nothing, so it may also be called when the last
        // assignment stopped early.
        PreviousMaskData?.OnMaskEnhance -= ShowStrength;
        PreviousMaskData?.OnMaskReroll -= UpdateBonusStatText;
    }

    public void AssignedMaskData(MaskData? mask, HeroData? hero)
    {
        Leave();
        (PreviousMaskData, assignedHeroData) = (mask, hero);
        // The pair is stored even so, but the pictures and texts stay as they were.
        if (mask == null || hero == null) return;
        infoBackground.Sprite = Art.Sprite(Kit.PopUpOf(mask.Rarity));
        maskBackground.Sprite = Art.Sprite(Kit.TileOf(mask.Rarity));
        infoTextBackground.Color = UIManager.GetMaskRaritySetting(mask.Rarity)!.infoTextColor;
        maskNameText.Value = mask.MaskName;
        maskIcon.Sprite = mask.UiIconSprite;
        elementIcon.Sprite = mask.ElementSprite;
        rarityText.Value = mask.RarityText;
        enhanceLevelBackground.Color = Palette.Of(mask.Rarity);
        mask.OnMaskEnhance += ShowStrength;
        mask.OnMaskReroll += UpdateBonusStatText;
        ShowStrength();
        UpdateBonusStatText();
    }

    void ShowStrength()
    {
        runeBonusIndicator.Show(PreviousMaskData!, dmgHpText);
        UpdateMarks();
    }

    void UpdateMarks()
    {
        // The dust can change before a mask was assigned or after null was, so this handler checks
        // for one.
        if (PreviousMaskData is not { } mask) return;
        betterIcon.GameObject.SetActive(mask.IsBetterThanWorn);
        readyEnhanceIcon.GameObject.SetActive(MasksManager.CanEnhance(mask));
        // Level 0 has no badge.
        enhanceLevelBackground.GameObject.SetActive(mask.EnhancementLevel > 0);
        enhanceLevelText.Value = mask.EnhancementLevel.ToString();
    }

    public void UpdateBonusStatText()
    {
        string[] lines = PreviousMaskData!.GetBonusLines();
        // Texts beyond the mask's lines are emptied, or they would keep those of the mask shown
        // before.
        for (int i = 0; i < allBonusStats.Length; i++) allBonusStats[i].Value = i < lines.Length ? lines[i] : "";
    }

    /// <summary>
    /// Only switches what is seen; the caller decides whether the mask counts as worn.
    /// </summary>
    public void SetEquipStatus(bool isEquipped)
    {
        equippedText.SetActive(isEquipped);
        equipButton.GameObject.SetActive(!isEquipped);
        disenchantButton.GameObject.SetActive(!isEquipped);
    }

    void EquipButton_OnClick()
    {
        assignedHeroData!.EquipMask(PreviousMaskData!.MaskId);
        // The id is read back from the hero after EquipMask, so listeners get what is really worn.
        OnEquipped.Raise(assignedHeroData.EquippedMaskId, true);
        GameManager.Instance.SaveGame(true);
    }

    void DisenchantButton_OnClick()
    {
        var confirmation = (MaskDisenchantConfirmationPopUp)PopUpManager.Show(PopupWindowType.MASK_DISENCHANT_CONFIRMATION, PreviousMaskData!);
        confirmation.CurrencyIconPos = CurrencyIconPos;
        confirmation.OnDisenchanted += () => OnDisenchanted.Raise();
    }

    void InfoButton_OnClick()
    {
        var info = (MaskInfoPopUp)PopUpManager.Show(PopupWindowType.MASK_INFO, PreviousMaskData!);
        info.CurrencyIconPos = CurrencyIconPos;
        info.OnDisenchanted += () => OnDisenchanted.Raise();
    }
}
