/*
 * Shows a single hero and lets the player step to his neighbours without closing the window.
 * SetData is the one way in: the first opening and both arrows go through it, and it ends the old
 * hero's tweens before filling in the new one. OnStart wires the buttons once, and their handlers
 * read Hero when tapped, so they follow whichever hero is shown. The talent tree shares the hero,
 * the nodes and the tween id with the code here.
 */
namespace Trovanites.Game;

/// One hero in full: figure, skills, what he wears, and his talents.
public sealed partial class HeroInfoPopUp : PopUp<HeroData>
{
    const float SkinShownY = -2, SkinHiddenY = 128, SlideTime = 0.2f, SideWay = 400;

    /// Whom the arrows lead to.
    List<HeroData>? heroDataList;
    /// <summary>
    /// Place of Hero in heroDataList, or -1 when he is not in it.
    /// </summary>
    int selectedHeroIndex;
    /// Off while a hero is filled in: nothing then moves or flashes.
    bool isInit;

    HeroData Hero => PopUpData;

    public Transform TalentPointTransform => availableSkillPointsText.Transform;
    public RectTransform RuneBackgroundTransform => runeBackground;
    public ImageButton? TutorialGetPassiveSkill => passiveSkillItems[0].GetButton;
    public AlertImageButton TutorialGetUpgradeButton => selectedSkillLevelUpButton;
    public HeroInfoRuneButton TutorialGetRuneButton => runeButtons[0];
    public ImageButton TutorialGetMaskButton => maskButton;

    protected override void OnStart()
    {
        base.OnStart();
        maskButton.OnClick += MaskButton_OnClick;
        foreach (var button in runeButtons) button.OnClickButton += OpenRuneEquipPopUp;
        ultimateButton.OnClick += UltimateSkillButton_OnClick;
        OuterLayer.OnClick += UltimateSkillButton_OnClick;
        leftButton.OnClick += LeftButton_OnClick;
        rightButton.OnClick += RightButton_OnClick;
        // Hero is read at the tap and not captured here, so the right hero opens even after the
        // arrows have changed him.
        maxChainButton.OnClick += () => PopUpManager.Show(PopupWindowType.HERO_ORB_SKILL_INFO, Hero);
        heroBackstoryButton.OnClick += () => PopUpManager.Show(PopupWindowType.HERO_BACKSTORY, Hero);
        skinButton.OnClick += () => PopUpManager.Show(PopupWindowType.HERO_COSMETICS, Hero).onCloseCallback += UpdateHeroMaskOnHero;
        ListenToTree();
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        // Living may be null, so nothing is asked of a manager that is already gone. A reset still
        // under way would otherwise leave its event pointing at a destroyed window.
        CurrencyManager.Living?.OnHeroTalentPointEffectDone -= UIUpdate;
    }

    /// <summary>
    /// Order matters: old tweens end first, the base takes the new data, and only then may code
    /// that reads Hero run. SkillItemAnimation comes before UpdateHeroInfo, whose BindTalents
    /// writes the nodes and lines afterwards.
    /// </summary>
    public override void SetData(HeroData popUpData)
    {
        // What still opens on the tree belongs to the hero shown before.
        reveal?.Kill();
        Tweens.Complete(this);
        // Nodes are tween ids of their own, so completing those of the window does not reach them.
        foreach (var node in passiveSkillItems) Tweens.Complete(node);
        base.SetData(popUpData);
        SkillItemAnimation();
        isInit = false;
        // Built on the first call and kept while the window lives, so the arrows walk the same
        // heroes in the same order even if ShowAllHeroInfo changes.
        heroDataList ??= UIManager.Instance.ShowAllHeroInfo
            ? HeroesManager.Instance.AllHeroDatas.FindAll(static d => d.IsUnlocked) : [.. HeroesManager.Instance.Heroes.Select(static h => h.Data)];
        // A locked hero is missing from the list of unlocked ones and gets -1. The left arrow is
        // then hidden, and the right one leads to index 0, the first hero in the list.
        selectedHeroIndex = heroDataList.IndexOf(Hero);
        leftButton.GameObject.SetActive(selectedHeroIndex > 0);
        rightButton.GameObject.SetActive(selectedHeroIndex < heroDataList.Count - 1);
        UpdateHeroInfo();
        UpdateEquippedRunes();
        UpdateMaxChainItem();
        UpdateInfoButton(false);
        PlaceSkinButton();
        lockedOverlay.SetActive(!Hero.IsUnlocked);
        lockedText.Value = Language.Format("UI_UNLOCK_DESC", "game", Hero.HeroSettings.UnlockStage);
        isInit = true;
    }

    void UpdateHeroInfo()
    {
        skeletonGraphic.Show(Hero);
        TitleText!.Value = Hero.Name;
        dialogueText.Value = Hero.Dialogue;
        descriptionText.Value = Hero.Description;
        roleImage.Sprite = Art.Sprite(Hero.RoleIcon());
        roleText.Value = Hero.RoleText();
        ultimateButtonImage.Sprite = Hero.HeroSettings.UltimateSprite;
        ultimateIcon.Sprite = Hero.HeroSettings.UltimateSprite;
        ultimateName.Value = ultimateButtonName.Value = Hero.UltimateName;
        orbSkillName.Value = Hero.OrbSkillName;
        ultimateName.Color = ultimateGround.Color = Hero.HeroSettings.LinkColor;
        ultimateDescription.Value = Hero.UltimateDesc;
        orbImage.Sprite = Hero.HeroSettings.OrbSprite;
        BindTalents();
        UpdateHeroMask();
    }

    void LeftButton_OnClick() => ShowHero(Math.Max(selectedHeroIndex - 1, 0));
    void RightButton_OnClick() => ShowHero(Math.Min(selectedHeroIndex + 1, heroDataList!.Count - 1));

    /// <summary>
    /// The slides start after SetData, which completes all tweens under this id and would finish
    /// them at once. On quick taps that same step ends the slide before. Mask and runes begin 400
    /// units out on opposite sides.
    /// </summary>
    void ShowHero(int index)
    {
        CloseSkillInfoObject();
        SetData(heroDataList![index]);
        maskSlot.AnchoredPosition = new(MaskX - SideWay, 0);
        runeBackground.AnchoredPosition = new(RunesX + SideWay, 0);
        maskSlot.AnchorXTo(MaskX, SlideTime).Unscaled().Id(this);
        runeBackground.AnchorXTo(RunesX, SlideTime).Unscaled().Id(this);
    }

    void UltimateSkillButton_OnClick() => ultimateSkillInfoPanel.SetActive(!ultimateSkillInfoPanel.ActiveSelf);

    /// It stands above the cover of a locked hero, who may own costumes already.
    void PlaceSkinButton()
    {
        bool hasAny = Hero.UnlockSkinIndex.Count + Hero.UnlockCosmeticMaskIndex.Count > 0;
        skinNotification.Toggle(Hero.SkinNotification.Count + Hero.CosmeticMaskNotification.Count > 0);
        var (place, shown) = (skinButton.Rectangle, skinButton.GameObject);
        // This slide runs under the button's own object as id, so completing the window's tweens
        // leaves it alone and it has to be stopped here.
        Tweens.Kill(shown);
        // The button is already as it should be, so it is only put in place, which also mends a
        // slide that was stopped halfway.
        if (shown.ActiveSelf == hasAny)
        {
            place.AnchoredPosition = place.AnchoredPosition with { Y = hasAny ? SkinShownY : SkinHiddenY };
            return;
        }
        shown.SetActive(true);
        var slide = place.AnchorYTo(hasAny ? SkinShownY : SkinHiddenY, SlideTime).Unscaled().Id(shown);
        // The button stays active until it has slid out. If the slide is stopped before that, the
        // next call still finds it active and slides it out again.
        if (!hasAny) slide.OnComplete(() => shown.SetActive(false));
    }

    /// A bar for each length that his chains can reach.
    void UpdateMaxChainItem()
    {
        var chain = Hero.MaxChainPassiveSkillData;
        var points = Hero.HeroSettings.MaxChainPassiveSkillSettings.SpentSkillPointsProgress;
        for (int i = 0; i < maxChainProgressBar.Length; i++)
        {
            int from = i > 0 ? points[i - 1] : 0;
            // Fills each bar between the threshold before it and its own. With thresholds 5 and
            // 15, a total of 8 and level 1, the first bar is full, the second shows (8 - 5) / (15
            // - 5) = 0.3 and later ones stay at 0. The cast comes before the division, which would
            // otherwise drop the fraction. There must be a threshold for each bar.
            maxChainProgressBar[i].Value = Hero.TotalSkillPoint >= points[i] ? 1 : i <= chain.Level ? (float)(Hero.TotalSkillPoint - from) / (points[i] - from) : 0;
        }
    }
}
