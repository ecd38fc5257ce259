/*
 * Keeps the mask and rune slots of the hero window in step with what the hero wears. A click opens
 * a choice window, whose close callback reads the hero again and redraws the slots. Both paths end
 * in UpdateMatchingRunes, which marks the runes that fit the mask and shows the mask's strength.
 */
namespace Trovanites.Game;

/// The mask and the runes that the hero wears.
partial class HeroInfoPopUp
{
    /// After a choice of masks the runes' marks change without a show.
    bool isChangeMask;

    MaskData? WornMask => MasksManager.Instance.GetMaskDataByMaskId(Hero.EquippedMaskId);

    public PopUp? TutorialGetRunePopUp { get; private set; }
    public PopUp? TutorialGetMaskPopUp { get; private set; }

    void UpdateHeroMask()
    {
        if (WornMask is not { } mask) return;
        maskBackground.Sprite = Art.Sprite(Kit.TileOf(mask.Rarity));
        maskIcon.Sprite = mask.UiIconSprite;
        maskElementIcon.Sprite = mask.ElementSprite;
        UpdateMatchingRunes();
    }

    void UpdateInfoButton(bool isChecked)
    {
        int fresh = isChecked ? 0 : MasksManager.Instance.GetNewMaskCount(Hero.HeroSettings.HeroId);
        infoText.Value = fresh > 0 ? fresh.ToString() : "";
        infoItem.ShowNews(fresh > 0);
    }

    void MaskButton_OnClick()
    {
        // Set before the choice opens; the redraw on closing reads it in UpdateMatchingRunes and
        // clears it there.
        isChangeMask = true;
        UpdateInfoButton(true);
        TutorialGetMaskPopUp = PopUpManager.Show(PopupWindowType.HERO_MASK, Hero);
        TutorialGetMaskPopUp.onCloseCallback += UpdateHeroMaskOnHero;
    }

    void UpdateHeroMaskOnHero()
    {
        skeletonGraphic.Dress(Hero);
        UpdateHeroMask();
        PlaceSkinButton();
    }

    void UpdateEquippedRunes()
    {
        // One index joins the button, the equipped rune id and the slot shape, so both hero lists
        // need an entry for each button.
        for (int i = 0; i < runeButtons.Length; i++) runeButtons[i].AssignRune(RunesManager.Instance.GetRuneDataById(Hero.EquippedRuneIds[i]), Hero.runeSlotShapes[i]);
        UpdateMatchingRunes();
    }

    void OpenRuneEquipPopUp(BaseButton button)
    {
        // The button's place in runeButtons is the slot number passed on, and it comes back as the
        // index in RuneEquippedCallback.
        var data = new RuneEquipPopUp.Data(Hero, Array.IndexOf(runeButtons, button), RuneEquippedCallback);
        TutorialGetRunePopUp = PopUpManager.Show(PopupWindowType.RUNE_EQUIP, data);
        TutorialGetRunePopUp.onCloseCallback += UpdateEquippedRunes;
    }

    void RuneEquippedCallback(int index)
    {
        if (!runeButtons.HasIndex(index)) return;
        runeButtons[index].PlayBounceEffect();
        // An id above 0 means that the slot now holds a rune; otherwise one was taken out, which
        // picks the other sound.
        bool isWorn = Hero.EquippedRuneIds[index] > 0;
        if (isWorn) runeButtons[index].ToggleNotification(false);
        AudioManager.Instance.PlayAudio(isWorn ? AudioItem.UI_RUNE_EQUIP_P2 : AudioItem.UI_RUNE_UNEQUIP_P2);
    }

    /// Runes whose colour the mask asks for punch, then its strength.
    void UpdateMatchingRunes()
    {
        if (WornMask is not { } mask) return;
        // Read before the flag is cleared, so a mask change skips the show once and a later rune
        // change plays it again.
        bool isShown = isInit && !isChangeMask;
        isChangeMask = false;
        var matched = runeBonusIndicator.SetRuneBonus(mask, out bool isActive);
        // Without a show or a matching rune the strength must be written here, because otherwise
        // only the end of the sequence does it.
        if (!isShown || matched.Count == 0)
        {
            ShowStrength(mask, isActive);
            return;
        }
        var show = Tweens.Sequence().Delay(0.1f).Unscaled().Id(this);
        // Inserting at time 0 makes the runes punch together instead of one after another.
        foreach (var rune in matched) show.Insert(0, rune.Transform.PunchScale(Vector3.One, 0.2f, 20, 0));
        show.Interval(0.1f).OnComplete(() =>
        {
            if (isActive) dmgHpText.Transform.PunchScale(new(0.6f), 0.2f).Unscaled().Id(this);
            ShowStrength(mask, isActive);
        });
    }

    void ShowStrength(MaskData mask, bool isActive)
    {
        dmgHpText.Color = isActive ? Palette.Good : Color.White;
        Util.SetTextWithSprite(dmgHpText, Util.SpriteType.AttackHealthStat, mask.BaseStatDisplayAmount);
    }
}
