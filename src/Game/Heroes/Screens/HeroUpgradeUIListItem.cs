/*
 * Drives one row of the heroes' tab: it shows the assigned hero's strength and price and buys his
 * next step. AssignHero swaps heroes, with Leave undoing the old one's subscriptions first. Costs
 * are cached: RecalculateCosts must run before the button, the price text or the count of levels
 * is updated. Gold updates recheck the button and the count against the cached costs, while a
 * purchase, the switch for whole levels or a changed discount works the costs out again.
 */
using Status = Trovanites.Game.HeroUpgradeButton.Status;

namespace Trovanites.Game;

/// A team hero in the heroes' tab: how strong he is, and what his next step costs.
public sealed partial class HeroUpgradeUIListItem : Component
{
    internal Hero? assignedHero;
    /// <summary>
    /// Whether the next tap completes a level. UpdateUpgradeButton sets it and a click reads it.
    /// </summary>
    bool isLevelUp;

    public event Action? OnTalentPointUpdate;
    public event Action<HeroInfoPopUp>? OnHeroInfoOpen;

    /// A level has come since the hero's window was last closed.
    public bool TalentPointAvailable
    {
        get;
        set
        {
            // A second level bought before the window closes leaves the value true and raises
            // nothing.
            if (field == value) return;
            field = value;
            OnTalentPointUpdate.Raise();
        }
    }

    HeroData? Data => assignedHero?.Data;

    protected override void OnStart()
    {
        upgradeButton.OnClick += UpgradeButton_OnClick;
        // Reads nextCost when the tap is refused, so the message follows the current price.
        upgradeButton.OnRefused += () => UpgradeButton.TellMissingGold(nextCost);
        heroInfoButton.OnClick += HeroInfoButton_OnClicked;
        portraitButton.OnClick += HeroInfoButton_OnClicked;
        buffButton.AddTip(BuffButton_OnHold);
        heroBirthdayButton.AddTip(HeroBirthdayBuffButton_OnHold);
        PlayerManager.Instance.OnGoldUpdated += PlayerManager_OnGoldUpdated;
        // The discount is part of the cached costs, so a change in it has to recalculate them even
        // when gold stays the same.
        Follower.Attach(this, static () => GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.UpgradeCostDecrease), RefreshUpgradeButton);
        Follower.Attach(this, () => HasNews, () => infoItem.ShowNews(HasNews));
        HeroesManager.Instance.OnGameStart += SetBuffIcon;
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        Leave();
        // Living may be null when the manager goes first; then there is nothing to unsubscribe
        // from.
        PlayerManager.Living?.OnGoldUpdated -= PlayerManager_OnGoldUpdated;
        HeroesManager.Living?.OnGameStart -= SetBuffIcon;
    }

    void PlayerManager_OnGoldUpdated()
    {
        if (assignedHero == null) return;
        UpdateUpgradeButton();
        UpdateAvailableLevelUp();
    }

    /// <summary>
    /// Null empties the row, and the tab hides it. During the upgrade tutorial the portrait and
    /// info buttons are off, so the hero's window can't be opened from here.
    /// </summary>
    public void AssignHero(Hero? hero, bool isUpgradeTutorial)
    {
        // Must run while assignedHero is still the old hero. It also keeps a repeated assignment
        // of the same hero from subscribing twice.
        Leave();
        assignedHero = hero;
        heroInfoButton.IsEnabled = portraitButton.IsEnabled = !isUpgradeTutorial;
        if (hero == null) return;
        RecalculateCosts();
        UpdateTexts();
        UpdateUpgradeButton();
        UpdateMaskIcon();
        nameText.Value = hero.Data.Name;
        UpdateAvailableLevelUp();
        buffTipsTitle.Value = Language.Format("UI_BUFF_INFO_TITLE", "slot", hero.Data.Name);
        SetBuffIcon();
        hero.OnRecalculateStats += UpdateStatTexts;
        hero.OnStateChanged += Hero_OnStateChanged;
        hero.OnEquipMask += UpdateMaskIcon;
        hero.Data.OnMaskSkinChanged += UpdateMaskIcon;
    }

    void Leave()
    {
        if (assignedHero == null) return;
        assignedHero.OnRecalculateStats -= UpdateStatTexts;
        assignedHero.OnStateChanged -= Hero_OnStateChanged;
        assignedHero.OnEquipMask -= UpdateMaskIcon;
        assignedHero.Data.OnMaskSkinChanged -= UpdateMaskIcon;
        assignedHero = null;
        // The count belonged to the old hero's level and costs, so the same gold would give a
        // wrong number for the next one.
        ForgetCounting();
    }

    void UpgradeButton_OnClick()
    {
        // Both are taken before buying, because a gold update during the purchase would run
        // UpdateUpgradeButton and replace them with the state of the following step.
        bool bringsLevel = isLevelUp, bringsTalentPoint = upgradeButton.CurrentStatus is Status.LEVELUP_TALENTPOINT or Status.LEVELUP_TALENTPOINT_MAX;
        // Empties the range of gold for which the count holds, so the next gold update counts
        // again from the new level. The badge isn't refreshed in this method.
        ForgetCounting();
        if (assignedHero?.Buy(Tab.IsUpgradeMax) != true) return;
        if (bringsLevel)
        {
            levelUpEffect.Restart();
            // The point flies when the status promised one and the game has started; a level
            // without a point shows the level effect alone.
            if (TutorialManager.Instance.HasStartedGame && bringsTalentPoint) PlayTalentPointEffect();
            TalentPointAvailable = true;
        }
        RecalculateCosts();
        UpdateTexts();
        UpdateUpgradeButton();
    }

    public void RefreshUpgradeButton()
    {
        if (assignedHero == null) return;
        RecalculateCosts();
        UpdateUpgradeCostText();
        UpdateUpgradeButton();
        // The costs may have changed while the gold hasn't. Without this, UpdateAvailableLevelUp
        // could return early with the old count.
        ForgetCounting();
        UpdateAvailableLevelUp();
    }

    void UpdateUpgradeButton()
    {
        // With 10 experience needed, a hero at 10 gets a level from the next single tap, and one
        // at 4 gets a plain upgrade. When buying whole levels, both get a level.
        bool brings = assignedHero!.CanGetSkillPoint, isLast = assignedHero.Exp == FormulaCalculations.GetExpRequirement(assignedHero.Level);
        isLevelUp = Tab.IsUpgradeMax || isLast;
        upgradeButton.UpdateStatus((Tab.IsUpgradeMax, isLast, brings) switch
        {
            (true, _, true) => Status.LEVELUP_TALENTPOINT_MAX,
            (true, _, false) => Status.LEVELUP_MAX,
            (false, false, _) => Status.UPGRADE,
            (false, true, true) => Status.LEVELUP_TALENTPOINT,
            (false, true, false) => Status.LEVELUP,
        });
        // Comes after the normal status so that it overrides it. Gold equal to the cost is enough.
        // isLevelUp keeps its value.
        if (PlayerManager.Instance.Gold < nextCost) upgradeButton.UpdateStatus(Status.DISABLED);
    }

    void UpdateTexts()
    {
        var hero = assignedHero!;
        int needed = FormulaCalculations.GetExpRequirement(hero.Level);
        levelText.Value = Language.Format("UI_LV", "game", hero.Level);
        expText.Value = $"{hero.Exp}/{needed}";
        // The cast comes before the division to keep the fraction: 3 of 4 fills the bar to 0.75.
        expBar.Value = (float)hero.Exp / needed;
        expFlash.SetActive(hero.Exp == needed);
        UpdateStatTexts();
        UpdateUpgradeCostText();
    }

    void Hero_OnStateChanged(Character self, Character.State old, Character.State state) => UpdateStatTexts();

    void UpdateStatTexts()
    {
        double boost = assignedHero!.AttackBoost;
        // The rounded text decides whether a boost counts: 1.004 becomes "1" and is left out. At
        // 300 damage and a boost of 1.5 the row shows 300, with "200 x1.5" above it.
        string times = boost.ToString("0.##");
        damageText.Value = NumberUtils.ToGameDisplayString(assignedHero.AttackDamage, true);
        // What lasts, and what passes.
        boostText.Value = times == "1" ? "" : $"{NumberUtils.ToGameDisplayString(assignedHero.AttackDamage / boost, true)} x{times}";
        // White without a boost, Good above 1 and TooDear below it. A dead hero's colour is set
        // last and overrides these.
        damageText.Color = boostText.Color = times == "1" ? Color.White : boost > 1 ? Palette.Good : Palette.TooDear;
        healthText.Value = NumberUtils.ToGameDisplayString(assignedHero.MaxHealth, true);
        healthText.Color = Color.White;
        // His talents rest with him: the figures aren't what he is worth.
        if (assignedHero.CurrentState == Character.State.Dead) damageText.Color = boostText.Color = healthText.Color = Palette.Faint;
    }

    void UpdateUpgradeCostText() => upgradeButton.UpdateCostText(Util.InsertSprite(Util.SpriteType.Gold, true) + NumberUtils.ToGameDisplayString(nextCost, true));

    /// A mask worn for its look hides the one worn for its strength.
    void UpdateMaskIcon()
    {
        var worn = assignedHero!.maskData ?? MasksManager.Instance.GetMaskDataByMaskId(Data!.EquippedMaskId);
        // Tries the skin, then the worn mask's icon, then the hero's own portrait. The ground
        // still follows the worn mask's rarity when a skin covers it, and is Normal without a
        // mask.
        maskIcon.Sprite = Data!.GetMaskSkinSprite(Data.CosmeticMaskIndex, false) ?? worn?.UiIconSprite ?? Art.Sprite("portraits/" + Data.HeroSettings.Key);
        maskGround.Sprite = Art.Sprite(Kit.TileOf(worn?.Rarity ?? RarityType.Normal));
    }

    void HeroInfoButton_OnClicked()
    {
        if (Data == null) return;
        UIManager.Instance.ShowAllHeroInfo = false;
        var popUp = (HeroInfoPopUp)PopUpManager.Show(PopupWindowType.HERO_INFO, Data);
        // Data is read when the window closes, so points spent inside it count. If the row has no
        // hero by then, the result is false.
        popUp.onCloseCallback += () => TalentPointAvailable = Data is { PassiveSkillPoints: not 0 };
        OnHeroInfoOpen.Raise(popUp);
    }

    public void UpdateTutorialTag(bool isTutorial) => heroInfoButton.GameObject.Tag = portraitButton.GameObject.Tag = isTutorial ? "Tutorial" : "Untagged";
    public void UpdateUpgradeButtonTutorialTag(bool isTutorial) => upgradeButton.GameObject.Tag = isTutorial ? "Tutorial" : "Untagged";
}
