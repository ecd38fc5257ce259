/*
 * Shows a god's picture, description and current strength above his talent tree. `SetData` fills
 * the texts and hands the god to the tree; from then on the tree reports each choice, and
 * `ShowHint` decides whether the call to choose a talent still applies.
 */
namespace Trovanites.Game;

/// All about one god, and the choice of his talents.
public sealed class GodInfoPopUp : PopUp<God>
{
    Image godIcon = null!, titleBackground = null!;
    Text descText = null!, statText = null!, selectTalentText = null!;
    internal TalentTreeUI talentTreeUI = null!;

    public override void SetData(God god)
    {
        // Comes first, because `ShowHint` reads the god from `PopUpData`.
        base.SetData(god);
        var settings = god.Settings;
        godIcon.Sprite = settings.Sprite;
        TitleText!.Value = settings.Name;
        titleBackground.Color = statText.Color = settings.TextColor;
        descText.Value = settings.Description;
        statText.Value = Util.InsertSprite(settings.StatSpriteType) + settings.StatDescription(god.CurrentStatAmount);
        // Subscribed before the tree gets its god, so no choice goes unheard.
        talentTreeUI.OnNewTalentSelected += ShowHint;
        talentTreeUI.SetTalentTree(god);
        ShowHint();
    }

    /// <summary>
    /// While a talent is being explained, this gives the action that closes only the explanation;
    /// otherwise null, as nothing lies over the pop-up.
    /// </summary>
    public override Action? CloseOverlay => talentTreeUI.IsTelling ? talentTreeUI.CloseDialogue : null;

    /// <summary>
    /// Shown while some open tier has no choice, so it stays after one choice if another tier is
    /// waiting.
    /// </summary>
    void ShowHint() => selectTalentText.GameObject.SetActive(PopUpData.NewTalentIsUnlocked);

    public static GodInfoPopUp Build() => PopUpFrame.Large<GodInfoPopUp>("", static pop =>
    {
        pop.titleBackground = pop.AddBand();
        pop.godIcon = pop.Panel.Place(-350, -320, 190, 190);
        pop.descText = pop.Panel.Label("", -236, -278, TextKind.Words, Palette.Soft, TextAlign.Left, 670, 100);
        pop.statText = pop.Panel.Label("", -236, -368, TextKind.Value, align: TextAlign.Left, width: 670);
        pop.selectTalentText = pop.Panel.Label(Language.Get("UI_GOD_CHOOSE", "game"), 0, -450, TextKind.Words, Palette.Gold, width: 900);
        pop.talentTreeUI = TalentTreeUI.Build(pop.Panel, -590);
    }, 1500);
}
