/*
 * Builds the window of the character pack with everything that depends on the hero left empty:
 * title, texts, figure and runes. ReadyThePop fills them in once the product is known.
 */
namespace Trovanites.Game;

partial class BuyCharacterPackPopUp
{
    const int Runes = 3;
    /// <summary>
    /// The feet of the figure are the base line: shadow, glow and both texts are placed from it and
    /// move along with it.
    /// </summary>
    const float FeetY = -665, RunesY = -935, RuneStep = 260;

    Text descText = null!, maskDescText = null!;
    Image light = null!;
    Rig banner = null!;
    ReceivedItemRune[] runeItems = [];
    Image[] runeBonusImages = [];

    public static BuyCharacterPackPopUp Build() => Offer<BuyCharacterPackPopUp>("", 1370, Palette.Gold, static pop =>
    {
        pop.SetRarity(RarityType.Legendary);
        var panel = pop.Panel;
        pop.light = panel.Glow("effects/glow", -170, FeetY + 210, 700, 700);
        panel.Picture("effects/shadow", -170, FeetY, 300, 70);
        pop.banner = panel.Figure(-170, FeetY, 1.2f);
        pop.descText = panel.Label("", 230, FeetY + 230, TextKind.Words, width: 380, height: 330);
        pop.maskDescText = panel.Label("", 0, FeetY - 76, TextKind.Amount, Palette.Of(RarityType.Legendary), width: 840);
        panel.Picture("kit/row", 0, RunesY, 860, 250);
        // As many as Runes says, in the same order as runeBonusImages, because ShowRunes fills
        // both with one index.
        pop.runeItems = panel.Line(Runes, 0, RunesY + 14, RuneStep, static (parent, x, y) =>
        {
            var rune = ReceivedItemRune.Template.Create(parent);
            rune.Rectangle.Anchor(0.5f, 1).AnchoredPosition = new(x, y);
            // Switched on by hand, so that the copy shows even when the template is inactive.
            rune.GameObject.SetActive(true);
            return rune;
        });
        pop.runeBonusImages = panel.Line(Runes, 84, RunesY + 4, RuneStep, static (parent, x, y) => parent.Place(x, y, 84, 84));
    });
}
