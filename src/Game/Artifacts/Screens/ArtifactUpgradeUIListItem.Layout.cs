/*
 * Builds the look of an artifact row and holds the parts that the rest of the class updates. Build
 * sets once what stays the same, such as the icon, name and colours, and leaves level, progress,
 * ability, bonus and price to UpdateDisplay. It also hands over the tab and the artifact, which
 * the start handler and the properties rely on.
 */
namespace Trovanites.Game;

partial class ArtifactUpgradeUIListItem
{
    const float Height = 200;

    ArtifactsMenuUI tab = null!;
    Text levelText = null!, abilityDesc = null!, bonusDesc = null!, expText = null!;
    ProgressBar expBar = null!;
    GameObject expFlash = null!, maxLevelUI = null!;
    ParticleSystem levelUpEffect = null!;
    internal UpgradeButton upgradeButton = null!;
    internal ImageButton artifactInfoTriggerButton = null!;

    public static ArtifactUpgradeUIListItem Build(Transform list, ArtifactsMenuUI tab, ArtifactsManager.Artifact artifact)
    {
        var ground = list.Picture(artifact.IsSpecial ? "kit/tile-gold" : "kit/row", 0, 0, ArtifactsMenuUI.RowWidth, Height);
        // The component sits on the background's own object, so switching that object off hides
        // the whole row.
        var (row, item) = (ground.Transform, ground.GameObject.Add<ArtifactUpgradeUIListItem>());
        (item.tab, item.AssignedArtifact) = (tab, artifact);
        item.artifactInfoTriggerButton = row.Button<ImageButton>(Kit.TileOf(artifact.ParentSet.Rarity), -440, 0, 152, 152);
        item.artifactInfoTriggerButton.Transform.Place(0, 0, 128, 128).Sprite = artifact.Icon;
        row.Label(artifact.Name, -346, 66, TextKind.Value, align: TextAlign.Left, width: 470);
        item.levelText = row.Label("", 296, 66, TextKind.Words, Palette.Gold, TextAlign.Right, 150);
        item.abilityDesc = row.Label("", -346, 6, new(31, Font.Bold, Color.White), align: TextAlign.Left, width: 642, height: 66);
        // The bonus type must have a stat setting, since its colour is read here without a check.
        item.bonusDesc = row.Label("", -346, -56, TextKind.Words, UIManager.GetStatSetting(artifact.BonusType)!.statColor, TextAlign.Left, 210);
        item.expBar = row.Bar(86, -56, 420, 46);
        // The flash is 16 narrower and 14 lower than the bar, which leaves a rim around it.
        item.expFlash = item.expBar.Flash(404, 32);
        item.expText = item.expBar.Transform.Label("", 0, 1, TextKind.Words);
        item.upgradeButton = UpgradeButton.Build<UpgradeButton>(row, Util.SpriteType.Souls, AudioItem.UI_RELIC_LEVELUP, "UI_UPGRADE");
        var max = row.Plate(Palette.Ground, 420, -2, 208, 90);
        max.Transform.Label(Language.Get("UI_MAX", "game"), 0, 0, TextKind.Name, Palette.Gold, width: 190);
        // UpdateDisplay shows either this plate or the upgrade button, depending on whether the
        // level is at its maximum.
        item.maxLevelUI = max.GameObject;
        item.levelUpEffect = row.Effect("hero-levelup");
        return item;
    }
}
