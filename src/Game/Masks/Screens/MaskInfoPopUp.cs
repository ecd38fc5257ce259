/*
 * Shows a single mask and runs what can be done with it. SetData paints what stays the same for
 * the mask, then ShowEnhancement and ShowBonuses fill in what can change while the window is open.
 * An enhancement runs ShowEnhancement again, while a change of the dust balance needs only
 * ShowPrice. These methods read the mask from PopUpData, so it has to be set before they run.
 * Turning the mask into dust goes through a second window, whose success closes this one.
 */
namespace Trovanites.Game;

/// One mask in full. Here it is enhanced, its bonuses are rolled again, and it becomes dust.
public sealed partial class MaskInfoPopUp : PopUp<MaskData>
{
    /// <summary>
    /// Offsets from BandY. The name moves from -55 to -68 as soon as the level badge shows, that is
    /// from level 1.
    /// </summary>
    public const float MASK_NAME_POS_Y_WITH_ENHANCEMENT = -68, MASK_NAME_POS_Y_WITHOUT_ENHANCEMENT = -55;
    /// <summary>
    /// Seconds for the badge to land; the mask's punch and the light's fade take twice as long.
    /// </summary>
    const float SlamTime = 0.2f;

    /// After it has become dust, and after a bonus has changed.
    public event Action? OnDisenchanted, OnReroll;

    /// Where the opener wants its dust; here unless told.
    public Vector3? CurrencyIconPos { get; set; }
    public PriceButton EnhanceButton => enhanceButton;
    public Transform MaskDustTextTransform => maskDustText.Transform;

    protected override void OnStart()
    {
        base.OnStart();
        matchingRuneButton.OnClick += () => ToggleRuneInfo(true);
        closeInfoLayer.OnClick += () => ToggleRuneInfo(false);
        disenchantButton.OnClick += DisenchantButton_OnClick;
        // A tap on the disabled button still gets an answer: SetData disables it only for a worn
        // mask, and this alert tells why.
        disenchantButton.OnDisableClick += static _ => PopUpManager.Alert("UI_UNABLE_DISENCHANT_MASK_ALERT");
        enhanceButton.OnClick += EnhanceButton_OnClick;
        enhanceButton.OnDisableClick += static _ => PopUpManager.Alert("UI_MASKDUST_NOTENOUGH");
        for (int i = 0; i < rerollButton.Length; i++)
        {
            // A `for` loop has a single `i` for all its lambdas, which would hold
            // rerollButton.Length by the time of a click. The copy gives each button its own line
            // number.
            int line = i;
            rerollButton[i].OnClick += () => RerollButton_OnClick(line);
        }
        // The manager holds on to this handler until OnDestroyed takes it off again.
        PlayerManager.Instance.OnMaskDustUpdated += ShowPrice;
        Follower.Attach(this, static () => EventsManager.Instance.GetMultiplier(EventCode.MaskReroll), ShowBonuses);
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        // Living may be null here, and then there is nothing to unsubscribe from.
        PlayerManager.Living?.OnMaskDustUpdated -= ShowPrice;
    }

    /// <summary>
    /// Opening grows the info from zero width and height to full size in 0.1 seconds; closing has
    /// no animation and leaves the scale at one.
    /// </summary>
    void ToggleRuneInfo(bool on)
    {
        closeInfoLayer.GameObject.SetActive(on);
        if (on) matchingRuneInfo.ScaleTo(1, 0.1f).Unscaled().Id(this);
        matchingRuneInfo.LocalScale = on ? new(0, 0, 1) : Vector3.One;
    }

    /// <summary>
    /// Null while the rune info is closed. Otherwise it closes just that info and leaves the window
    /// open.
    /// </summary>
    public override Action? CloseOverlay => closeInfoLayer.GameObject.ActiveSelf ? () => ToggleRuneInfo(false) : null;

    public override void SetData(MaskData mask)
    {
        // Comes before the Show methods, which take the mask from PopUpData and not from the
        // argument.
        base.SetData(mask);
        this.SetRarity(mask.Rarity);
        TitleText!.Value = mask.MaskName;
        maskBackground.Sprite = Art.Sprite(Kit.TileOf(mask.Rarity));
        maskIcon.Sprite = mask.UiIconSprite;
        rarityText.Value = mask.RarityText;
        enhanceLevelBackground.Color = Palette.Of(mask.Rarity);
        elementIcon.Sprite = elementStatIcon.Sprite = mask.ElementSprite;
        elementStatBackground.Color = Color.Lerp(Palette.Ground, Palette.Of(mask.Element), 0.4f);
        elementStatNameText.Color = Color.Lerp(Palette.Of(mask.Element), Color.White, 0.35f);
        elementStatNameText.Value = Language.Get("UI_ELEMENT", "game") + Language.Get("UI_" + mask.Element.ToString().ToUpperInvariant(), "game");
        bool isWorn = mask.IsWorn;
        disenchantButton.IsEnabled = !isWorn;
        ShowEnhancement();
        ShowBonuses();
        PlaceLines();
    }

    /// All that a level changes.
    void ShowEnhancement()
    {
        int level = PopUpData.EnhancementLevel;
        enhanceLevelBackground.GameObject.SetActive(level > 0);
        enhanceLevelText.Value = level.ToString();
        // Level 0 has no badge, so the name may sit higher.
        TitleText!.Rectangle.SetAnchoredPositionY(BandY + (level < 1 ? MASK_NAME_POS_Y_WITHOUT_ENHANCEMENT : MASK_NAME_POS_Y_WITH_ENHANCEMENT));
        // At the top level the price button gives way to the sign for it; just one of the two is
        // active.
        enhanceButton.GameObject.SetActive(level < MaskData.MAX_ENHANCEMENT);
        enhanceMaxLevel.SetActive(level >= MaskData.MAX_ENHANCEMENT);
        ShowPrice();
        ShowElement();
        // Writes attack and health into dmgHpText as well, and answers whether all the runes asked
        // for are worn.
        bool isActive = runeBonusIndicator.Show(PopUpData, dmgHpText);
        runePlateImage.Sprite = Art.Sprite(isActive ? "kit/rune-plate-lit" : "kit/rune-plate");
        runeBonusText.Color = isActive ? UIManager.bonusActivatedDmgTextColor : Palette.Soft;
        runeBonusText.Value = Language.Format("UI_RUNE_BONUS", "game", RunePercent);
        runeInfoText.Value = UIManager.ParseGeneralTextFormatting(Language.Format("UI_RUNE_BONUS_INFO", "game", RunePercent), Palette.Gold);
    }

    /// <summary>
    /// Also runs when the dust balance changes, and at the top level while the button is hidden, so
    /// GetEnhanceCost has to bear a mask that can't go higher.
    /// </summary>
    void ShowPrice() => enhanceButton.Show(Util.SpriteType.MaskDust, MasksManager.GetEnhanceCost(PopUpData).ToString(), MasksManager.CanEnhance(PopUpData));

    /// <summary>
    /// Two runes pay 130, any other number 150.
    /// </summary>
    int RunePercent => PopUpData.runeBonuses.Length == 2 ? 130 : 150;

    void ShowElement()
    {
        // There must be at least one element stat, as the last one takes the team's share; a
        // missing share counts as 0.
        double[] gains = [.. PopUpData.GetElementStats().Select(static s => s.Amount)];
        // What the team gets serves its hero too.
        gains[^1] += PopUpData.GetGlobalElementStat()?.Amount ?? 0;
        // Amounts are fractions shown as percent: 0.125 becomes "12.5", while 12 is 1200 percent
        // and takes the game's short number format.
        object[] amounts = [.. gains.Select(static g =>
            g < 10 ? (g * 100).ToString("0.#") : NumberUtils.ToGameDisplayString(g * 100))];
        elementStatText.Value = UIManager.ParseGeneralTextFormatting(Language.Format($"STATS_{PopUpData.Element.ToString().ToUpperInvariant()}_DESC", "stats", amounts), Palette.Gold);
    }

    void ShowBonuses()
    {
        for (int i = 0; i < allBonusStats.Length; i++) if (PopUpData.HasBonus(i)) allBonusStats[i].Value = PopUpData.GetBonusText(i, true);
        if (PopUpData.HasBonus(MaskData.UNIQUE_LINE)) epicStatNameText.Value = PopUpData.GetUniqueBonusStat().GetName(UIManager.uniqueBonusNumberColor);
        // Just the discount matters here and the cost is dropped. 1 means full price, so 0.5 turns
        // the event icons on.
        MasksManager.GetRerollCost(PopUpData, out float discount);
        foreach (var icon in eventIcons) icon.SetActive(discount < 1);
    }

    void EnhanceButton_OnClick()
    {
        // Kept from before the request, so that the animation plays only if the level has really
        // risen.
        int level = PopUpData.EnhancementLevel;
        this.Ask(done => MasksManager.Instance.EnhanceMask(PopUpData, done), _ =>
        {
            ShowEnhancement();
            if (PopUpData.EnhancementLevel > level) PlayEnhancement();
        });
    }

    /// The new level slams onto the badge, the strength jumps, the mask flashes.
    void PlayEnhancement()
    {
        // Brings running tweens of this window to their end values first; otherwise the punches
        // would start from a half-changed scale.
        Tweens.Complete(this);
        enhanceEffectOnMask.Play();
        maskLight.Color = Color.White;
        enhanceLevelBackground.Transform.LocalScale = new(2);
        // All four start together and the whole takes 0.4 seconds. Unscaled keeps it running at
        // normal speed when game time is slowed or stopped.
        Tweens.Sequence().Append(enhanceLevelBackground.Transform.ScaleTo(1, SlamTime)).Join(dmgHpText.Transform.PunchScale(new(0.5f), SlamTime, 1, 0))
            .Join(maskIcon.Transform.PunchScale(new(0.15f), 2 * SlamTime, 4, 0)).Join(maskLight.FadeTo(0, 2 * SlamTime)).Unscaled().Id(this);
        AudioManager.Instance.PlayAudio(AudioItem.UI_MASK_UPGRADE);
    }

    /// The window above brings its own balance.
    void HideDustBelow(PopUp popUp)
    {
        maskDustBackground.SetActive(false);
        popUp.onCloseCallback += () =>
        {
            // This window may be gone by the time the other one closes, since a finished
            // disenchantment closes both.
            if (this.Exists()) maskDustBackground.SetActive(true);
        };
    }

    void DisenchantButton_OnClick()
    {
        var confirmation = (MaskDisenchantConfirmationPopUp)PopUpManager.Show(PopupWindowType.MASK_DISENCHANT_CONFIRMATION, PopUpData);
        HideDustBelow(confirmation);
        confirmation.CurrencyIconPos = CurrencyIconPos ?? Util.ConvertIconPosInTextToWorldPos(maskDustText, true);
        confirmation.OnDisenchanted += () =>
        {
            // Listeners hear of it before this window starts to close.
            OnDisenchanted.Raise();
            CloseThePop();
        };
    }
}
