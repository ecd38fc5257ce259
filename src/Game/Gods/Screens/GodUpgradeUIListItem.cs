/*
 * Keeps a god's row in step with his level, his experience and the player's gold, and carries out
 * purchases. `UpdateDisplay` works out the next cost, then has `UpdateAffordable` refresh the
 * badge and the button, and lastly `ShowGod` writes the numbers. A change of gold alone needs only
 * `UpdateAffordable`. A click buys through the god and then plays an arrival, a gain or a
 * level-up, while `isArriving` holds back the new look.
 */
using Status = Trovanites.Game.UpgradeButton.Status;

namespace Trovanites.Game;

/// A god in the gods' tab: what he gives, and what his next step costs.
public sealed partial class GodUpgradeUIListItem : Component
{
    /// <summary>
    /// What the gold buys, valid while `From` &lt;= gold &lt; `Until`. Within that range nothing is
    /// counted again.
    /// </summary>
    God.Purchases affordable;
    BigFloat nextCost;

    /// The first purchase of this god has come within reach.
    public event Action? OnTutorialUnlockGod;
    public event Action? OnLevelUpNotificationUpdated, OnTalentUnlocked;

    public God AssignedGod { get; private set; } = null!;
    public UpgradeButton UpgradeButton => upgradeButton;
    public int TotalAvailableLevelUp => affordable.LevelUps;
    public int TotalAvailableUpgrades => affordable.Steps;

    /// <summary>
    /// Whether the next purchase raises the level: the first one, any in max mode, or one with full
    /// experience.
    /// </summary>
    bool IsLevelUp => AssignedGod.Level < 1 || tab.IsUpgradeMax || AssignedGod.Exp >= GOD_MAX_EXP;

    protected override void OnStart()
    {
        upgradeButton.OnClick += UpgradeButton_OnClick;
        // Reads `nextCost` when the click is refused, so the message names the current cost.
        upgradeButton.OnRefused += () => UpgradeButton.TellMissingGold(nextCost);
        infoButton.OnClick += ShowGodInfo_OnClick;
        portraitButton.OnClick += ShowGodInfo_OnClick;
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    public void UpdateDisplay()
    {
        var god = AssignedGod;
        nextCost = god.IsLevelMaxed ? BigFloat.ZERO : god.CostOf(tab.IsUpgradeMax);
        upgradeButton.UpdateCostText(Util.InsertSprite(Util.SpriteType.Gold, true) + NumberUtils.ToGameDisplayString(nextCost, true));
        // Emptied, `From` and `Until` are equal and no amount lies between them, so the next line
        // must count afresh. Without this a changed god would keep his old counts while the gold
        // stays in range.
        affordable = default;
        UpdateAffordable();
        UpdateInfoButton();
        // During an arrival the row keeps showing the god as not yet called, though cost and badge
        // are already new.
        if (!isArriving) ShowGod();
    }

    void ShowGod()
    {
        var god = AssignedGod;
        godIcon.SetGrey(god.Level < 1);
        levelText.Value = Language.Format("UI_LV", "game", god.Level);
        statDesc.Value = $"+{GodSettingsAssets.PercentText(god.CurrentStatAmount)}%";
        statDesc.Color = god.Settings.TextColor;
        expText.Value = god.IsLevelMaxed ? "" : $"{god.Exp}/{GOD_MAX_EXP}";
        expBar.Value = god.IsLevelMaxed ? 1 : (float)god.Exp / GOD_MAX_EXP;
        // Full experience means that the next purchase is a level-up, as in `IsLevelUp`.
        expFlash.SetActive(god.Exp == GOD_MAX_EXP);
        upgradeButton.GameObject.SetActive(!god.IsLevelMaxed);
        maxLevelUI.SetActive(god.IsLevelMaxed);
    }

    /// After every change of the player's gold, too.
    public void UpdateAffordable()
    {
        var (god, gold) = (AssignedGod, PlayerManager.Instance.Gold);
        if (gold < affordable.From || gold >= affordable.Until)
        {
            affordable = god.Affordable(gold);
            UpdateRoundNotification();
        }
        // A god at his highest level has no next step, and `ShowGod` hides his button.
        if (god.IsLevelMaxed) return;
        // The order decides: a god not yet called shows `UNLOCK` even in max mode, and max mode
        // comes before full experience.
        upgradeButton.UpdateStatus(god.Level < 1 ? Status.UNLOCK
            : tab.IsUpgradeMax ? Status.LEVELUP_TALENTPOINT_MAX
            : IsLevelUp ? Status.LEVELUP_TALENTPOINT
            : Status.UPGRADE);
        // Too little gold overrides the status just set. Otherwise the event below is raised on
        // every call while the first purchase is within reach, so listeners must bear repeats.
        if (gold < nextCost) upgradeButton.UpdateStatus(Status.DISABLED);
        else if (god.Level < 1) OnTutorialUnlockGod.Raise();
    }

    void UpdateRoundNotification()
    {
        var (levelUps, steps) = (affordable.LevelUps, affordable.Steps);
        // Single steps do not count in max mode. With no level-up and 3 steps the badge shows "3",
        // but stays off in max mode; with 2 level-ups and 7 steps it shows "2". `starts` must be
        // read before the toggle, so that the event marks only the change from off to on.
        bool isOn = levelUps > 0 || steps > 0 && !tab.IsUpgradeMax, starts = isOn && !notificationWithText.IsPlaying;
        notificationWithText.Toggle(isOn);
        notificationText.Value = AssignedGod.Level < 1 ? "!" : (levelUps > 0 ? levelUps : steps).ToString();
        roundNotificationImage.Sprite = Art.Sprite(levelUps > 0 ? "kit/badge-good" : "kit/badge-alert");
        if (starts) OnLevelUpNotificationUpdated.Raise();
    }

    void UpdateInfoButton()
    {
        // Read before `ShowNews` changes it, so the event is raised when the news begins and not
        // on every refresh.
        bool waits = AssignedGod.NewTalentIsUnlocked, starts = waits && !infoItem.IsPlaying;
        infoItem.ShowNews(waits);
        if (starts) OnTalentUnlocked.Raise();
    }

    void UpgradeButton_OnClick()
    {
        var god = AssignedGod;
        // Level-up and stat are noted before `Buy`, which changes what both are worked out from.
        bool isLevelUp = IsLevelUp;
        float before = god.CurrentStatAmount;
        // Set before `Buy`, so that an update raised during the purchase already finds it and
        // leaves the old look. A failed purchase must clear it again.
        isArriving = god.Level < 1;
        if (!god.Buy(tab.IsUpgradeMax)) { isArriving = false; return; }
        if (isArriving) PlayArrival();
        else
        {
            PlayGain(god.CurrentStatAmount - before);
            if (isLevelUp) PlayLevelUp();
        }
    }

    /// <summary>
    /// New dots wait until the window closes, as it is there that the player gets to see the god's
    /// talents.
    /// </summary>
    void ShowGodInfo_OnClick() => PopUpManager.Show(PopupWindowType.GOD_INFO, AssignedGod).onCloseCallback += PlayNewTalentDots;
}
