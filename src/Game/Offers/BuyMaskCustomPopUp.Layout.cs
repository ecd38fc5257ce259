/*
 * Builds the custom bundle in two layers: a small window with description, countdown and a button,
 * and a hidden panel with the choices. All choices are built at once at fixed distances from the
 * panel's upper edge, and the panel's height decides how many are seen. The other part of the
 * class fills in the contents and lets the panel grow.
 */
namespace Trovanites.Game;

partial class BuyMaskCustomPopUp
{
    /// <summary>
    /// Each height ends just below one group of choices. The second hero row reaches down to 952 +
    /// 250 = 1202, the elements to 1370 + 98 = 1468, the buy button to 1840 + 62 = 1902. Whoever
    /// moves a row must adjust these too.
    /// </summary>
    const float PanelWidth = 1080, CUSTOM_FIRST_SIZE = 1270, CUSTOM_SECOND_SIZE = 1495, CUSTOM_THIRD_SIZE = 1920;
    const float HeroesY = -412, HeroStepX = 256, HeroStepY = 540, ElementsY = -1370, ExtrasY = -1590, ExtraStep = 174, AllY = -1733, AroundAll = 160, BuyY = -1840;
    const int HeroesInRow = 4, ExtraKinds = 6;

    RectTransform customPanel = null!;
    Text descText = null!;
    internal ImageButton customizeButton = null!, closeButton2 = null!, allBonusButton = null!;
    GameObject allBonusMark = null!;
    internal CustomBundleHeroButton[] heroButtons = [];
    internal ChoiceTile[] elementButtons = [], bonusButtons = [];

    public static BuyMaskCustomPopUp Build() => PopUpFrame.Middle<BuyMaskCustomPopUp>(Words("TITLE"), static pop =>
    {
        pop.SetRarity(RarityType.Legendary);
        pop.Panel.Glow("reveal/rays", 0, -450, 800, 620).Color = Palette.Gold.WithAlpha(0.5f);
        pop.Panel.Picture("offers/custom", 0, -430, 440, 440);
        pop.descText = pop.Panel.Label("", 0, -735, TextKind.Words, width: 800, height: 110);
        pop.countdown = OfferCountdown.Build(pop.Panel, 0, -845);
        pop.customizeButton = pop.Panel.TextButton(Words("CUSTOMIZE"), 0, -972, 620, 140);
        pop.AddCustomPanel();
    }, 1100);

    /// It opens downwards, choice by choice: what lies below its edge is cut off.
    void AddCustomPanel()
    {
        var panel = Transform.Picture("kit/panel", 0, 0, PanelWidth, CUSTOM_FIRST_SIZE);
        panel.TakesInput = true;
        customPanel = panel.Rectangle;
        // Fills the panel, so the edge that cuts off moves along as the panel grows.
        var port = panel.Transform.Group("Port").Fill();
        port.GameObject.Add<Viewport>();
        var top = port.Top();
        top.Label(Words("CHOOSE"), 0, -82, TextKind.Heading, width: 780);
        closeButton2 = top.CloseButton(PanelWidth / 2 - 76, -80);
        // Two rows in one flat array, row by row: index 5 is the second hero of the second row.
        heroButtons = [.. Enumerable.Range(0, 2)
            .SelectMany(row => top.Line(HeroesInRow, 0, HeroesY - row * HeroStepY, HeroStepX, static (parent, x, y) => CustomBundleHeroButton.Build(parent, x, y, 244, 500)))];
        elementButtons = top.Line(Elements.Length, 0, ElementsY, HeroStepX, static (parent, x, y) => ChoiceTile.Build(parent, x, y, 244, 196, TextKind.Words, 1));
        // Button i stands for Elements[i], which Selection relies on. Fire takes the picture
        // "icons/element-fire" and the text UI_FIRE.
        foreach (var (button, element) in elementButtons.Zip(Elements))
        {
            string name = element.ToString();
            button.Picture.Sprite = Art.Sprite("icons/element-" + name.ToLowerInvariant());
            button.Words.Value = Language.Get("UI_" + name.ToUpperInvariant(), "game");
        }
        bonusButtons = top.Line(ExtraKinds, 0, ExtrasY, ExtraStep, static (parent, x, y) => ChoiceTile.Build(parent, x, y, 166, 184, TextKind.Note, 2));
        // Without words at first, as its text holds a price that UpdatePriceText fills in.
        allBonusButton = top.TextButton("", 0, AllY, 760, 84, "secondary");
        allBonusMark = allBonusButton.Transform.Picture("kit/checkbox-on", 0, 0, 52, 52).GameObject;
        allBonusMark.Rectangle.Anchor(1, 0.5f).AnchoredPosition = new(-44, 0);
        allBonusMark.SetActive(false);
        var buy = top.TextButton("", 0, BuyY, 620, 124, "price");
        (buyButton, priceText) = (buy, buy.LabelOf());
        vipPointReward = VipPointReward.Build(buy.Transform, 410, 0, 0);
        customPanel.GameObject.SetActive(false);
    }
}
