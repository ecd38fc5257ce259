/*
 * Shows an owned artifact's level, experience, ability, bonus and next price, and lets the player
 * upgrade it. UpdateDisplay redraws the row, both when the artifact reports a change and when the
 * tab asks for it. The tab's maximum switch feeds into Steps, from which the price, the button's
 * state and the refusal message are worked out. A successful click also refreshes the tab's
 * totals.
 */
using static Trovanites.Game.ArtifactsManager;
using Status = Trovanites.Game.UpgradeButton.Status;

namespace Trovanites.Game;

/// A relic of the player: what it gives, and what the next step costs.
public sealed partial class ArtifactUpgradeUIListItem : Component
{
    /// <summary>
    /// In maximum mode quick clicks raise the number passed to AffordableSteps, by whole division:
    /// 0 to 4 clicks give 1, 5 to 9 give 2, and 10 give 3.
    /// </summary>
    const int ClicksAnExtraLevel = 5;

    public Artifact AssignedArtifact { get; private set; } = null!;
    public Vector3 ArtifactIconPosition => artifactInfoTriggerButton.Transform.Position;

    bool IsLevelUp => tab.IsUpgradeMax || AssignedArtifact.Exp == ARTIFACT_MAX_EXP;
    int Steps => AssignedArtifact.StepsTo(tab.IsUpgradeMax);

    protected override void OnStart()
    {
        AssignedArtifact.OnUpdated += UpdateDisplay;
        artifactInfoTriggerButton.OnClick += () => PopUpManager.Show(PopupWindowType.ARTIFACT_INFO, AssignedArtifact);
        upgradeButton.OnClick += UpgradeButton_OnClick;
        // The price is worked out at the moment of refusal, so it follows the artifact's present
        // state and the switch.
        upgradeButton.OnRefused += () => ArtifactsMenuUI.TellMissingSouls(AssignedArtifact.CostOf(Steps));
    }

    public void UpdateDisplay()
    {
        var artifact = AssignedArtifact;
        if (!artifact.IsOwned) return;
        bool isMaxed = artifact.IsLevelMaxed;
        levelText.Value = Language.Format("UI_LV", "game", artifact.Level);
        expText.Value = isMaxed ? "" : $"{artifact.Exp}/{ARTIFACT_MAX_EXP}";
        // The cast keeps the fraction: 3 of 10 gives 0.3, where whole division would give 0. A
        // maxed artifact has a full bar whatever its Exp.
        expBar.Value = isMaxed ? 1 : (float)artifact.Exp / ARTIFACT_MAX_EXP;
        expFlash.SetActive(!isMaxed && artifact.Exp == ARTIFACT_MAX_EXP);
        abilityDesc.Value = Util.InsertSprite(Util.SpriteType.SpecialStat) + artifact.AbilityDescription(Palette.Gold, Color.White);
        // The bonus shown is the last entry of GetStats, so that list must not be empty.
        bonusDesc.Value = Util.InsertSprite(UIManager.GetStatSetting(artifact.BonusType)!.statIconType) + ArtifactsMenuUI.PercentText(artifact.GetStats()[^1].Amount * BonusFactor);
        upgradeButton.GameObject.SetActive(!isMaxed);
        maxLevelUI.SetActive(isMaxed);
        if (!isMaxed) UpdateUpgradeButton();
    }

    void UpdateUpgradeButton()
    {
        long nextCost = AssignedArtifact.CostOf(Steps);
        upgradeButton.UpdateCostText(Util.InsertSprite(Util.SpriteType.Souls) + NumberUtils.ToGameDisplayString(nextCost));
        upgradeButton.UpdateStatus(tab.IsUpgradeMax ? Status.LEVELUP_MAX : IsLevelUp ? Status.LEVELUP : Status.UPGRADE);
        // Comes last so that it overrides the status set above. Souls equal to the price are
        // enough.
        if (PlayerManager.Instance.Souls < nextCost) upgradeButton.UpdateStatus(Status.DISABLED);
    }

    void UpgradeButton_OnClick()
    {
        // Read before Upgrade, since a change of Exp would change the answer.
        bool isLevelUp = IsLevelUp;
        // Whoever holds it has thousands of souls to spend.
        int steps = tab.IsUpgradeMax ? AssignedArtifact.AffordableSteps(1 + upgradeButton.QuickClicks / ClicksAnExtraLevel) : Steps;
        // A failed upgrade leaves the effect and the totals alone.
        if (!AssignedArtifact.Upgrade(steps)) return;
        if (isLevelUp) PlayLevelUpEffect();
        tab.UpdateTotalStatText();
    }

    public void PlayLevelUpEffect() => levelUpEffect.Restart();
}
