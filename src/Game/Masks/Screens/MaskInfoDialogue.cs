/*
 * Fills a bubble with a mask's name, rarity, element, strength and bonus lines. Build makes four
 * bonus plates and one legendary text, all blank; AssignMask then sets the values and leaves the
 * plates to ShowLines, which hides those without a line. The bubble grows from 300 to 390 for Epic
 * and above.
 */
namespace Trovanites.Game;

/// Tells of a mask that was just received.
public sealed class MaskInfoDialogue : InfoBubble
{
    const float Width = 1040, Low = 300, High = 390, Column = 257, LineWidth = 476, LineHeight = 64;

    Image elementIcon = null!;
    Text maskNameText = null!, rarityText = null!, dmgHpText = null!, legendaryText = null!;
    Image[] allBonusStatImages = [];
    Text[] allBonusStats = [];
    RuneBonusIndicator runeBonusIndicator = null!;

    public void AssignMask(MaskData? mask)
    {
        // Without a mask the bubble keeps whatever it showed before.
        if (mask == null) return;
        field.Sprite = Art.Sprite(Kit.TileOf(mask.Rarity));
        field.Rectangle.SetHeight(mask.Rarity >= RarityType.Epic ? High : Low);
        maskNameText.Value = mask.MaskName;
        rarityText.Value = mask.RarityText;
        elementIcon.Sprite = mask.ElementSprite;
        runeBonusIndicator.Show(mask, dmgHpText);
        ShowLines(mask.GetBonusLines());
    }

    void ShowLines(string[] lines)
    {
        for (int i = 0; i < allBonusStats.Length; i++)
        {
            bool isShown = i < lines.Length;
            allBonusStatImages[i].GameObject.SetActive(isShown);
            if (isShown) allBonusStats[i].Value = lines[i];
        }
        // The plate sits in a group at -257, so moving it by 257 within that group centres a lone
        // bonus. Otherwise it goes back to 0, as the bubble may be filled again.
        allBonusStatImages[0].Rectangle.SetAnchoredPositionX(lines.Length == 1 ? Column : 0);
        // The four plates take the first four lines. A fifth has no plate, so the last line goes
        // to the legendary text; with four or fewer that text is emptied.
        legendaryText.Value = lines.Length > allBonusStats.Length ? lines[^1] : "";
    }

    public static new MaskInfoDialogue Build(Transform parent)
    {
        var dialogue = Build<MaskInfoDialogue>(parent, Kit.TileOf(RarityType.Normal), new(Width, Low));
        var panel = dialogue.field.Rectangle.Top();
        dialogue.maskNameText = panel.Label("", -470, -62, TextKind.Name, align: TextAlign.Left, width: 520);
        dialogue.rarityText = panel.Label("", -470, -118, TextKind.Words, align: TextAlign.Left, width: 300);
        dialogue.dmgHpText = panel.Amount(Util.SpriteType.AttackHealthStat, "", 230, -66, TextKind.Heading, TextAlign.Center, 300);
        dialogue.runeBonusIndicator = RuneBonusIndicator.Build(panel, 230, -124, 44, 50);
        dialogue.elementIcon = panel.Place(440, -88, 96, 96);
        // Two columns, filled line by line: 0 and 1 lie at -196, 2 and 3 at -270, since i / 2 is a
        // whole-number division. Each plate gets its own group, so that ShowLines can shift it
        // from 0.
        dialogue.allBonusStatImages = [.. Enumerable.Range(0, 4).Select(i =>
            panel.Group("Place", i % 2 == 0 ? -Column : Column, -196 - i / 2 * 74).Plate(UIManager.GetMaskRaritySetting(RarityType.Epic)!.bonusStatBackgroundColor[i], 0, 0, LineWidth, LineHeight))];
        dialogue.allBonusStats = [.. dialogue.allBonusStatImages.Select(static line => line.Transform.Label("", 0, 0, TextKind.Note, Color.White, width: LineWidth - 40))];
        dialogue.legendaryText = panel.Label("", 0, -340, TextKind.Note, Color.White, width: Width - 80, height: 72);
        return dialogue;
    }
}
