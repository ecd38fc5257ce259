/*
 * Shows one relic with its level, ability and bonus, and offers to sell it. Build makes two boxes,
 * one for the ability and one for the bonus; the bonus box and the sell button share the group
 * below, so they can move together. SetData fills everything in and picks the window's height,
 * which ShowStats may then enlarge for a long ability. Selling runs through a confirmation window
 * that closes this one when the relic has gone.
 */
using static Trovanites.Game.ArtifactsManager;

namespace Trovanites.Game;

/// All about one relic.
public sealed class ArtifactInfoPopUp : PopUp<Artifact>
{
    /// <summary>
    /// A special relic has no sell button, so its window is 140 shorter: 870.
    /// </summary>
    const float EXTRA_HEIGHT = 60, Height = 1010, BoxWidth = 860, SpecialHeight = Height - 140;

    Image artifactIcon = null!, ground = null!, abilityBox = null!;
    RectTransform below = null!;
    Text levelText = null!, descText = null!, abilityDesc = null!, abilityDesc2 = null!, bonusDesc = null!, bonusDesc2 = null!;
    internal ImageButton disenchantButton = null!;

    protected override void OnStart()
    {
        base.OnStart();
        disenchantButton.OnClick += () =>
        {
            var question = (ArtifactDisenchantConfirmationPopUp)PopUpManager.Show(PopupWindowType.ARTIFACT_DISENCHANT_CONFIRMATION, PopUpData);
            // This window would otherwise go on showing a relic that is no longer owned.
            question.OnYesClicked += CloseThePop;
        };
    }

    public override void SetData(Artifact popUpData)
    {
        base.SetData(popUpData);
        TitleText!.Value = popUpData.Name;
        ground.Sprite = Art.Sprite(Kit.TileOf(popUpData.ParentSet.Rarity));
        artifactIcon.Sprite = popUpData.Icon;
        levelText.Value = Language.Format("UI_LV", "game", popUpData.Level);
        descText.Value = popUpData.Description;
        // Special relics aren't bought and can't be sold from here.
        disenchantButton.GameObject.SetActive(!popUpData.IsSpecial);
        // Must come before ShowStats, which adds to this height for a long ability. Set later, it
        // would wipe out the extra room.
        popMain.SetHeight(popUpData.IsSpecial ? SpecialHeight : Height);
        if (popUpData.IsSpecial) this.SetRarity(RarityType.Legendary);
        ShowStats(popUpData);
    }

    void ShowStats(Artifact artifact)
    {
        abilityDesc.Value = artifact.AbilityDescription(Palette.Gold, Color.White);
        // Replaces the text set just before, as this ability needs two numbers.
        if (artifact.AbilityType == StatModifier.Type.SkipMonsterStage) ShowLongAbility(artifact);
        abilityDesc2.Value = Util.InsertSprite(Util.SpriteType.SpecialStat) + Language.Format("UI_ARTIFACT_EACH_LEVEL", "game", artifact.AbilityPerLevel.WrapWithColorTag(Palette.Gold));
        var bonus = UIManager.GetStatSetting(artifact.BonusType)!;
        // The same icon leads both bonus lines: the present total and what one step adds.
        string icon = Util.InsertSprite(bonus.statIconType);
        bonusDesc.Value = icon + artifact.BonusDescription(bonus.statColor, bonus.statColor);
        bonusDesc2.Value = icon + Language.Format("UI_ARTIFACT_EACH_STEP", "game", ArtifactsMenuUI.PercentText(artifact.BonusPerStep).WrapWithColorTag(bonus.statColor));
    }

    /// Two limits take two lines.
    void ShowLongAbility(Artifact artifact)
    {
        // The first stat holds the upper limit, and the lower one is half of it: an amount of 100
        // gives 50 and 100, both shown without decimals.
        float until = artifact.GetStats()[0].Amount;
        abilityDesc.Value = string.Format(artifact.LongAbilityDescription, $"{until * 0.5f:0}".WrapWithColorTag(Palette.Gold), $"{until:0}".WrapWithColorTag(Palette.Gold));
        // Window, box and text all grow by the same 60, or the second line would run out of one of
        // them.
        popMain.SetHeight(popMain.Size.Y + EXTRA_HEIGHT);
        abilityBox.Rectangle.SetHeight(abilityBox.Rectangle.Size.Y + EXTRA_HEIGHT);
        abilityDesc.Rectangle.SetHeight(abilityDesc.Rectangle.Size.Y + EXTRA_HEIGHT);
        // Down by as much as the ability box has grown, so the gap between the boxes stays the
        // same.
        below.SetAnchoredPositionY(-EXTRA_HEIGHT);
    }

    public static ArtifactInfoPopUp Build() => PopUpFrame.Middle<ArtifactInfoPopUp>("", static pop =>
    {
        // The empty texts and the plain tile are placeholders until SetData runs.
        pop.ground = pop.Panel.Tile(RarityType.Normal, -320, -344, 220, 220);
        pop.artifactIcon = pop.ground.Transform.Place(0, 0, 184, 184);
        pop.levelText = pop.Panel.Label("", -184, -268, TextKind.Name, Palette.Gold, TextAlign.Left, 500);
        pop.descText = pop.Panel.Label("", -184, -362, TextKind.Words, Palette.Soft, TextAlign.Left, 590, 130);
        (pop.abilityBox, pop.abilityDesc, pop.abilityDesc2) = Box(pop.Panel, "UI_ARTIFACT_ABILITY", -480);
        // The ability box stays outside this group, because it grows in place while the rest
        // moves.
        pop.below = pop.Panel.Group("Below");
        pop.below.Pivot = new(0.5f, 1);
        (_, pop.bonusDesc, pop.bonusDesc2) = Box(pop.below, "UI_ARTIFACT_BONUS", -658);
        pop.disenchantButton = pop.below.TextButton(Language.Get("UI_ARTIFACT_SELL", "game"), 0, -904, 420, 120, "secondary");
    }, Height);

    /// <summary>
    /// Makes a box with its title at the left, the gain per level or step at the right and the
    /// present value beneath. At a height of 164 the box at -480 ends at -644, 14 above the next
    /// one at -658.
    /// </summary>
    static (Image, Text, Text) Box(Transform parent, string title, float top)
    {
        var box = parent.Plate(Palette.Ground, 0, top, BoxWidth, 164);
        // Hung by its upper edge, so added height goes downward and the title line keeps its
        // place.
        box.Rectangle.Pivot = new(0.5f, 1);
        var inside = box.Transform;
        inside.Label(Language.Get(title, "game"), -404, -34, TextKind.Label, align: TextAlign.Left, width: 360);
        var each = inside.Label("", 404, -34, TextKind.Label, align: TextAlign.Right, width: 440);
        var text = inside.Label("", 0, -62, TextKind.Number, align: TextAlign.Left, width: 808, height: 90);
        // Also hung from the top, so a longer text grows away from the title.
        text.Rectangle.Pivot = new(0.5f, 1);
        return (box, text, each);
    }
}
