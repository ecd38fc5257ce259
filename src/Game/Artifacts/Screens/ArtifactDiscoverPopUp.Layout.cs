/*
 * Builds the discovery window: three cards in a column, the two buttons beneath them and a
 * tutorial hint. It only makes the parts and stores them; OnStart hooks up their events, and
 * Reveal fills the cards.
 */
namespace Trovanites.Game;

partial class ArtifactDiscoverPopUp
{
    const float Height = 1400, CardY = -378, CardDistance = 312, ButtonY = -1266;

    internal ArtifactDiscoverListItem[] artifactDiscoverListItems = [];
    internal ImageButton selectButton = null!;
    internal PriceButton rerollButton = null!;
    GameObject tutorialDiscoverObj = null!;

    public static ArtifactDiscoverPopUp Build() => PopUpFrame.Large<ArtifactDiscoverPopUp>(Language.Get("UI_ARTIFACT_CHOOSE", "game"), static pop =>
    {
        // A tap beside a card is no goodbye.
        pop.clickableOuterArea = null;
        // Cards are 298 high and 312 apart, which leaves a gap of 14.
        pop.artifactDiscoverListItems = pop.Panel.Column(3, 0, CardY, CardDistance, ArtifactDiscoverListItem.Build);
        // The caption is empty here because ToggleSelectButton writes it.
        pop.selectButton = pop.Panel.TextButton("", -218, ButtonY, 410, 140);
        pop.rerollButton = pop.Panel.PriceButton(Language.Get("UI_ARTIFACT_REROLL", "game"), Util.SpriteType.Gem, REROLL_COST.ToString(), 218, ButtonY, 410, 140);
        // At -1470, so it hangs below the window, which is 1400 high.
        var hint = pop.Panel.Picture("kit/row", 0, -Height - 70, 1000, 120);
        hint.Transform.Label(UIManager.GetParsedTutorialString("TUTORIAL_INFO_DISCOVER", "tutorial"), 0, 0, TextKind.Number, width: 940);
        pop.tutorialDiscoverObj = hint.GameObject;
    }, Height);
}
