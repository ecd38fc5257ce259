/*
 * Handles a tap on a talent: it opens the detail panel, describes the talent and spends points on
 * it. AnyHeroPassiveSkillItem_OnSelect stores the talent and its node, and
 * UpdateSelectedPassiveSkillInfo draws the panel from them. The level-up button changes the hero
 * first and then redraws points, panel and nodes.
 */
namespace Trovanites.Game;

/// The talent that was tapped, and the button that raises it.
partial class HeroInfoPopUp
{
    HeroData.PassiveSkill? selectedPassiveSkill;
    HeroPassiveSkillItem? selectedItem;

    /// <summary>
    /// Call it once for each window: a second call would add the handlers again, and one tap would
    /// then spend two points.
    /// </summary>
    void ListenToTree()
    {
        selectedSkillLevelUpButton.OnClick += SelectedSkillLevelUpButton_OnClick;
        selectedSkillLevelUpButton.OnDisableClick += LevelUpButtonAlert_OnClick;
        resetSkillsButton.OnClick += ResetSkillButton_OnClick;
        skillInfoBlackLayer.OnClick += CloseSkillInfoObject;
        closeSkillInfoButton.OnClick += CloseSkillInfoObject;
        foreach (var node in passiveSkillItems)
        {
            node.OnSelect += AnyHeroPassiveSkillItem_OnSelect;
            node.OnUnlockEffectDone += PlayUpgradeIconEffects;
        }
    }

    /// A talent or the ultimate.
    public override Action? CloseOverlay
    {
        get
        {
            // The talent panel is asked first, so it closes before the ultimate's. Null means that
            // neither is open.
            if (SkillInfoObject.ActiveSelf) return CloseSkillInfoObject;
            return ultimateSkillInfoPanel.ActiveSelf ? () => ultimateSkillInfoPanel.SetActive(false) : null;
        }
    }

    void CloseSkillInfoObject() => SkillInfoObject.SetActive(false);

    void AnyHeroPassiveSkillItem_OnSelect(HeroData.PassiveSkill heroPassiveSkill, HeroPassiveSkillItem item)
    {
        (selectedPassiveSkill, selectedItem) = (heroPassiveSkill, item);
        SkillInfoObject.SetActive(true);
        UpdateSelectedPassiveSkillInfo();
    }

    void UpdateSelectedPassiveSkillInfo()
    {
        if (selectedPassiveSkill is not { } talent) return;
        // The node is stored together with the talent, so it is set whenever the check above
        // passes.
        skillItem.IconSprite = selectedItem!.IconSprite;
        selectedSkillNameText.Value = talent.Name;
        string description = talent.Level < 1 ? $"<{Palette.Soft.ToHex()}>{talent.Description}</color>" : talent.Description;
        // A space goes before each colour tag, which sets the coloured value apart from the text
        // in front of it.
        var values = Array.ConvertAll(talent.GetValueStringsWithColor(Palette.Good), static value => value.Replace("<#", " <#"));
        selectedSkillDescText.Value = string.Format(description, values);
        selectedSkillLevelText.Value = talent.WithLastLevel(Language.Format("UI_LV", "game", talent.Level));
        selectedSkillLevelText.Color = talent.IsLock ? Palette.Soft : Palette.Gold;
        requirementProgressBarBackground.SetActive(talent.IsLock);
        selectedSkillLevelUpButton.GameObject.SetActive(!talent.IsLock && !talent.IsLevelMaxed);
        maxLevelObject.SetActive(!talent.IsLock && talent.IsLevelMaxed);
        Util.SetTextWithSprite(talentPointAmountText, Util.SpriteType.TalentPoint, Hero.PassiveSkillPoints.ToString());
        // With no points or no connection the button stays visible but disabled, and a tap then
        // leads to LevelUpButtonAlert_OnClick.
        selectedSkillLevelUpButton.IsEnabled = Hero.PassiveSkillPoints > 0 && talent.IsConnected;
        ShowPreview(talent);
        if (!talent.IsLock) return;
        // Levels are shown one higher than the points spent: with 4 points and a requirement of 9
        // the text reads level 5 of 10, while the bar uses the plain 4 / 9, about 0.44.
        selectedSkillRequirementText.Value = $"{Language.Format("UI_LV", "game", Hero.TotalSkillPoint + 1)}/{talent.UnlockRequirement + 1}";
        requirementProgressBar.Value = (float)Hero.TotalSkillPoint / talent.UnlockRequirement;
    }

    void ShowPreview(HeroData.PassiveSkill talent)
    {
        if (talent.IsLock) skillItem.LockSkillUIUpdate();
        else if (talent.IsConnected) skillItem.ConnectedSkillUIUpdate(false);
        else if (talent.Id == Hero.AllPassiveSkillData.Count && Hero.CompleteBranch is { } left) skillItem.HalfConnectedSkillUIUpdate(left);
        else skillItem.UnconnectedSkillUIUpdate();
    }

    void SelectedSkillLevelUpButton_OnClick()
    {
        if (selectedPassiveSkill is not { } talent || Hero.PassiveSkillPoints < 1) return;
        levelUpEffect.Restart();
        AudioManager.Instance.PlayAudio(AudioItem.UI_SKILL_UPGRADE);
        // The hero must change before the three updates below, because they read his points and
        // the talent's new level.
        Hero.UpgradePassiveSkill(talent.Id);
        UpdateAvailableSkillPoints();
        UpdateSelectedPassiveSkillInfo();
        UpdateNodes(talent);
        if (!TutorialManager.Instance.HasStartedGame) TutorialManager.Instance.OnTalentUpgraded();
    }

    /// <summary>
    /// A connected talent can only have been refused for lack of points; otherwise the missing
    /// connection is the reason given.
    /// </summary>
    void LevelUpButtonAlert_OnClick(AlertImageButton button) =>
        PopUpManager.Alert(selectedPassiveSkill is { IsConnected: true } ? "UI_TALENTPOINT_NOTENOUGH" : "UI_HERO_TALENT_ALERT");
}
