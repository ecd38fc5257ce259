/*
 * Shows the building blocks of the game's screens on one page, group by group, with invented
 * values. Build creates the sound and pop-up managers first, because handlers further down use the
 * pop-up manager's static instance. Then each group places its pieces at fixed heights below the
 * top edge, so the groups don't depend on each other's order but have to keep out of each other's
 * space. The last group opens real pop-ups through the manager.
 */
using Trovanites.Game;
using Trovanites.Rules;
using static Trovanites.Game.Util.SpriteType;

namespace Trovanites.Gallery;

/// The pieces that the game's screens are laid out from.
static class Widgets
{
    public static void Build(Transform page)
    {
        new GameObject("Sounds").Add<AudioManager>();
        PopUpManager.Build();
        // All heights below are measured from this top edge, which is why they are negative.
        var top = page.Rectangle.Top();
        Texts(top);
        Buttons(top);
        Marks(top);
        Row(top, -1070, isAffordable: true);
        Row(top, -1276, isAffordable: false);
        Tiles(top);
        PopUps(top);
    }

    static void Texts(Transform top)
    {
        top.Label("Title", -440, -160, TextKind.Title);
        top.Header("Heading", -340, -160);
        top.Label("Name", 0, -160, TextKind.Name);
        top.Label("Value", 130, -160, TextKind.Value);
        top.Label("Words", 260, -160, TextKind.Words);
        top.Label("Label", 370, -160, TextKind.Label);
        top.Label("Note", 470, -160, TextKind.Note);
        top.Amount(Gem, "1240", -500, -240);
        top.Amount(MaskDust, "386", -250, -240);
        top.Counter(Gold, "999.9Zz", 50, -240);
        top.Counter(MaskDust, "386", 370, -240);
    }

    static void Buttons(Transform top)
    {
        var off = top.TextButton("Disabled", 350, -350, 330);
        off.IsEnabled = false;
        top.TextButton("Primary", -350, -350, 330);
        top.TextButton("Secondary", 0, -350, 330, look: "secondary");
        top.PriceButton("Enhance", MaskDust, "40", -330, -510, 390, 160);
        top.PriceButton("", Gem, "300", 30, -510, 300, 100);
        var dear = top.PriceButton("Level up", Gold, "999.9Zz", 320, -510, 240, 150);
        // Shows the same price again as too dear, so that a tap takes the path for disabled
        // buttons and raises the alert.
        dear.Show(Gold, "999.9Zz", isAffordable: false);
        dear.OnDisableClick += _ => PopUpManager.Instance.PlayAlertMessage(new("You need more gold"));
    }

    static void Marks(Transform top)
    {
        string[] icons = ["all-heroes", "inventory", "stats", "mask-sets"];
        for (int i = 0; i < icons.Length; i++) top.IconButton("icons/" + icons[i], -450 + i * 134, -680);
        // The badge sits 54 right of and 50 above the centre of the second icon, which is at
        // (-316, -680).
        top.Badge(-262, -630, out _);
        ToggleSwitch.Build(top, 210, -680);
        Checkbox.Build(top, 360, -680);
        top.InfoButton(440, -680);
        top.CloseButton(500, -680);
        var tabs = TabBar.Build(top, 0, -860, 1000, ("Global", Color.Hex("#E8932E")), ("Heroes", Palette.Hint));
        var chosen = top.Label("", 0, -900, TextKind.Note);
        // The index counts from 0 and the label from 1. The label stays empty until a tab reports
        // its selection.
        tabs.OnSelected += i => chosen.Value = $"tab {i + 1}";
    }

    /// <summary>
    /// One hero's row with sample values. Besides the look of the price, `isAffordable` decides
    /// whether the row gets a badge, so the two calls show both states.
    /// </summary>
    static void Row(Transform top, float y, bool isAffordable)
    {
        var row = top.Row(y).Transform;
        row.Tile(RarityType.Legendary, -450, 0, 140, 140).Transform.Picture("portraits/dog", 0, 0, 120, 120);
        row.Label("Dog", -356, 54, TextKind.Name, align: TextAlign.Left);
        row.Label("Lv 84", -356, 2, TextKind.Number, Palette.Gold, TextAlign.Left);
        row.InfoButton(-332, -50, 50);
        row.Amount(AttackStat, "8.06M", -140, 40, TextKind.Value);
        row.Amount(HealthStat, "24.1M", 90, 40, TextKind.Value);
        var bar = row.Bar(75, -34, 430);
        // Bar and text are set separately and have to agree: 3/5 is 0.6.
        bar.Value = 0.6f;
        bar.Transform.Label("3/5", 0, 0, TextKind.Number);
        row.PriceButton("Level up", Gold, "48.2K", 420, 0, 210, 150).Show(Gold, "48.2K", isAffordable);
        if (!isAffordable) return;
        row.Badge(510, 72, out var number);
        number.Value = "4";
    }

    static void Tiles(Transform top)
    {
        for (int i = 0; i < 4; i++)
        {
            // The tiles go through the rarities by their numbers 0 to 3, so this relies on the
            // numbering of the enum.
            var rarity = (RarityType)i;
            top.Tile(rarity, -430 + i * 150, -1480, 140, 160);
        }
        top.Plate(Color.Hex("#4A3566"), 340, -1440, 360, 74).Transform.Label("<#FFD95E>+33%</color> attack", -150, 0, TextKind.Words, align: TextAlign.Left);
        top.Plate(Color.Hex("#2C4F7C"), 340, -1522, 360, 74);
    }

    static void PopUps(Transform top)
    {
        (string, Func<PopUp>)[] kinds =
        [
            ("Drop rates", DropRates), ("Error", Error),
            ("Large", static () => { var pop = PopUpFrame.Large<Sample>("Sunfeather", Fill); pop.SetRarity(RarityType.Legendary); return pop; }),
        ];
        for (int i = 0; i < kinds.Length; i++)
        {
            // Taken apart inside the loop, so that each handler keeps its own builder.
            var (name, build) = kinds[i];
            // The builder runs at the tap, not here, so each tap queues a new pop-up and a closed
            // one is never opened again.
            top.TextButton(name, -350 + i * 350, -1700, 330, look: "secondary").OnClick += () => PopUpManager.Instance.OpenPop(build(), PopInsertType.QUEUE, null);
        }
    }

    static ChestDropRatesPopUp DropRates()
    {
        var pop = ChestDropRatesPopUp.Build();
        // Each of the two lists adds up to 100, as shares in percent do.
        pop.SetData(new([60, 30, 7, 3], 1, 4, [65, 20, 10, 5]));
        return pop;
    }

    static ErrorPopUp Error()
    {
        var pop = ErrorPopUp.Build();
        pop.SetData(new("The server is busy [PA.1.500]", true));
        return pop;
    }

    /// <summary>
    /// Passed to the frame as a callback for the content; it needs the pop-up's panel to exist
    /// already.
    /// </summary>
    static void Fill(Sample pop) => pop.Panel.TextButton("Close", 0, PopUpFrame.ContentY - 340).OnClick += pop.CloseThePop;

    /// <summary>
    /// Adds nothing; the large frame only needs a type of pop-up to create.
    /// </summary>
    sealed class Sample : PopUp { }
}
