/*
 * Lays out the prestige window and hands each part to the fields that the window's logic updates.
 * Build creates the balances, the two inner panels and the two buttons. Amounts and the lock's
 * text stay empty here and are filled when the window is readied. Parts that exclude each other
 * share a place, and the logic shows one of them at a time.
 */
namespace Trovanites.Game;

partial class PrestigePopUp
{
    const float Width = 1000, Height = 1200, ButtonHeight = 220, InnerY = 0, InnerHeight = 560;

    /// <summary>
    /// Endings of language keys. Column joins them to its title, so "STAGE" is looked up as
    /// UI_PRESTIGE_LOST_STAGE; a new entry needs a text under such a key.
    /// </summary>
    static readonly string[] Lost = ["STAGE", "LEVELS", "GODS", "TEAM"], Kept = ["SOULS", "TALENTS", "MASKS", "PETS"];

    /// <summary>
    /// Beside its neighbour the button is 460 wide around 240, from 10 to 470. The other one
    /// reaches from -470 to -10, which leaves a gap of 20. Alone it is widened to 740 and centred.
    /// </summary>
    void PlacePrestigeButton(bool hasNeighbour)
    {
        prestigeButton.Rectangle.SetSize(hasNeighbour ? 460 : 740, ButtonHeight);
        prestigeButton.Rectangle.AnchoredPosition = hasNeighbour ? new(240, -453) : new(0, -447);
    }

    public static PrestigePopUp Build() => PopUpFrame.Create<PrestigePopUp>(Language.Get("UI_PRESTIGE", "game"), Width, Height, static pop =>
    {
        var main = pop.popMain;
        main.Balance(Util.SpriteType.Gem, -300, 338, 280);
        main.Balance(Util.SpriteType.Souls, 0, 338, 280);
        main.Balance(Util.SpriteType.Token, 300, 338, 280);
        // Gain and lock lie on the same spot. Which one is seen depends on whether the player's
        // stage is high enough.
        pop.AddGain(main.Group("Gain", 0, InnerY));
        pop.AddLock(main.Group("Lock", 0, InnerY));
        pop.prestigeButton = Way<ImageButton>(main, "primary", "UI_PRESTIGE_BEGIN", 240, 44, out pop.prestigeSoulAmountText);
        pop.superPrestigeButton = Way<AlertImageButton>(main, "price", "UI_PRESTIGE_SUPER", -240, 67, out pop.superPrestigeSoulAmountText);
        pop.superPrestigeCostText = pop.superPrestigeButton.Transform.Amount(Util.SpriteType.Gem, SUPER_PRESTIGE_COST.ToString(), 0, -57, TextKind.Value, TextAlign.Center, 300);
        // Sits exactly where the cost is written, so UpdateUI must show only one of the two.
        pop.subSuperPrestigeBtn = pop.superPrestigeButton.Transform.Label(Language.Get("UI_FREE", "game"), 0, -57, TextKind.Value, width: 300).GameObject;
        // Half the height is 600, so at -674 it hangs below the window's lower edge.
        pop.subInfo = MonthlySubInfo.Build(main, 0, -Height / 2 - 74);
        pop.prestigeMultiplierText = Multiplier(pop.prestigeButton, 1, out pop.prestigeMultiplier);
        pop.superPrestigeMultiplierText = Multiplier(pop.superPrestigeButton, -1, out pop.superPrestigeMultiplier);
    });

    /// <summary>
    /// Makes one of the two buttons. The souls stand 64 below the words: words at 67 put them at 3,
    /// which leaves room for the price at -57, while the plain button uses 44 and -20.
    /// </summary>
    static T Way<T>(Transform main, string look, string words, float x, float wordsY, out Text souls) where T : ImageButton, new()
    {
        var button = main.TextButton<T>(Language.Get(words, "game"), x, -453, 460, ButtonHeight, look).Dear();
        button.LabelOf().Rectangle.SetAnchoredPositionY(wordsY);
        souls = button.Transform.Amount(Util.SpriteType.Souls, "", 0, wordsY - 64, TextKind.Heading, TextAlign.Center, 400);
        return button;
    }

    /// At the outer corner (`side`: 1 right, -1 left), clear of the words above the buttons.
    static Text Multiplier(ImageButton button, int side, out GameObject badge)
    {
        badge = button.Transform.BonusBadge(0, 0, out var text).GameObject;
        // For side 1 the anchor is (1 + 1) / 2 = 1 and the offset -24; for side -1 they are 0 and
        // 24. So the badge sits 24 inside its corner either way.
        badge.Rectangle.Anchor((1 + side) / 2, 1).AnchoredPosition = new(-24 * side, 22);
        return text;
    }

    /// What comes, then what begins anew and what stays.
    void AddGain(RectTransform inner)
    {
        unlockInnerBackground = inner.GameObject;
        inner.Picture("kit/row", 0, 170, 900, 210);
        inner.Picture("icons/soul", -364, 170, 150, 150);
        inner.Label(Language.Get("UI_PRESTIGE_BASE", "game"), -276, 212, TextKind.Label, align: TextAlign.Left, width: 330);
        basicSoulAmountText = inner.Label("", 322, 212, TextKind.Heading, align: TextAlign.Right, width: 260);
        inner.Label(Language.Get("UI_PRESTIGE_BONUS", "game"), -276, 130, TextKind.Label, align: TextAlign.Left, width: 330);
        bonusSoulAmountText = inner.Label("", 322, 130, TextKind.Heading, Palette.Gold, TextAlign.Right, 260);
        infoButton = inner.InfoButton(382, 170);
        Column(inner, -228, "UI_PRESTIGE_LOST", Lost, Palette.Soft);
        Column(inner, 228, "UI_PRESTIGE_KEPT", Kept, Palette.Good);
        JoinFirst.Tell(inner.Label("", 0, -312, TextKind.Words, Palette.Gold, width: 900), EventCode.TranscendBonus, Language.Get("UI_PRESTIGE_FURTHER", "game"));
    }

    /// <summary>
    /// Lines stand 56 apart from -58 down, so four end at -226. The row behind them reaches down to
    /// -281, and a fifth line at -282 would fall off it.
    /// </summary>
    static void Column(Transform inner, float x, string title, string[] lines, Color color)
    {
        inner.Picture("kit/row", x, -116, 444, 330);
        inner.Label(Language.Get(title, "game"), x, 8, TextKind.Number, color, width: 400);
        for (int i = 0; i < lines.Length; i++) inner.Label(Language.Get($"{title}_{lines[i]}", "game"), x, -58 - i * 56, TextKind.Words, width: 400);
    }

    /// <summary>
    /// Shown in place of the gain until the stage is reached. ReadyThePop writes the text, because
    /// it names that stage.
    /// </summary>
    void AddLock(RectTransform inner)
    {
        lockInnerBackground = inner.GameObject;
        inner.Picture("kit/row", 0, 0, 900, InnerHeight);
        inner.Picture("kit/lock", 0, 110, 160, 160);
        lockText = inner.Label("", 0, -90, new(40, Font.Bold, Color.White), width: 760, height: 220);
    }
}
