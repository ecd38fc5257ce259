/*
 * Builds the tab's objects once and keeps references to them for the class's other methods. Build
 * makes the scroll list and fills its content in a set order, since later siblings lie above
 * earlier ones. AddGrid makes enough rows for all kinds of pets and puts the info box among them;
 * AddCarrier makes the hidden group that replaces the grid while a pet is being exchanged. Click
 * handlers are attached in Load, not here.
 */
namespace Trovanites.Game;

partial class PetMenuUI
{
    const float RowHeight = 240, InfoHeight = 200, PointerHeight = 20, SlotGap = 45, BottomSpace = 30, FlyingSize = 150;
    /// <summary>
    /// The last four are heights within the content, counted from its top, so lower things have
    /// smaller numbers.
    /// </summary>
    const float ListTop = 118, ListBelow = 60, EggsY = -84, TotalsY = -200, SlotsY = -356, GridY = -504;
    const int FlyingPets = 4;

    CustomScrollRect scrollRect = null!;
    RectTransform contentParent = null!, petItemRowParent = null!, petItemRowBackground = null!, infoRect = null!, infoArrowRect = null!;
    Text infoName = null!, infoSkill = null!, infoPassive = null!, timerTitleText = null!, timerText = null!;
    Image infoIcon = null!, infoPassiveIcon = null!;
    internal ImageButton equipBtn = null!, unequipBtn = null!, hatchButton = null!, closeSelectedPetButton = null!;
    BaseButton closePetInfoLayer = null!;
    /// <summary>
    /// The pool lists the cells row by row: cell 7 is the third in the second row.
    /// UpdateUnequipPets relies on this when it fills the cells in order and judges a row by its
    /// first cell.
    /// </summary>
    internal PetItem[] equipPets = [], petItemPool = [];
    PetItemRow[] petItemRows = [];
    PetItem selectChangePet = null!;
    GameObject selectChangePetObject = null!;
    ToggleImage[] eggSprites = [];
    ShakePunchEffect[] eggShake = [];
    FloatEffect notifyIcon = null!;
    Image[] newPetsImage = [];
    Text[] totalTexts = [];

    /// For lessons.
    public PetItem GetPetButton => petItemPool[0];
    public Transform PetSkillTransform => infoSkill.Transform;
    public ImageButton GetPetEquipButton => equipBtn;
    public ImageButton GetHatchButton => hatchButton;

    /// <summary>
    /// Centres the five columns to within two units: column 0 lies at -422, column 2 at -2 and
    /// column 4 at 418.
    /// </summary>
    static float PlaceOfColumn(int column) => 118 + 210 * column - 540;

    public static PetMenuUI Build(RectTransform panel, InputDetector menuDrag) => Create<PetMenuUI>(panel, (tab, top) =>
    {
        Balance.Keep(top.Amount(Util.SpriteType.Gem, "", -502, WalletY, width: 900), Util.SpriteType.Gem);
        var root = (RectTransform)top.Parent!;
        tab.scrollRect = root.ScrollList<CustomScrollRect>(0, 0, 1080, 1000, out tab.contentParent);
        tab.scrollRect.Rectangle.Fill(0, ListBelow, 0, ListTop);
        tab.scrollRect.Rectangle.Pivot = new(0.5f, 1);
        menuDrag.Follow(tab.scrollRect);
        var content = tab.contentParent;
        // Made before all else in the content, so that eggs, cells and buttons lie above it and
        // get their taps first.
        tab.closePetInfoLayer = Blank(content, 4000);
        tab.AddEggs(content);
        tab.AddTotals(content);
        tab.AddGrid(content);
        tab.equipPets = content.Line(3, 0, SlotsY, 315, static (parent, x, y) => PetItem.Build(parent, x, y));
        tab.AddCarrier(content);
        // Children of the root and not of the content, so they can lie over the whole tab and
        // don't move with the scrolling.
        tab.newPetsImage = [.. Enumerable.Range(0, FlyingPets).Select(_ => root.Place(0, 0, FlyingSize, FlyingSize).Hidden())];
    });

    /// Takes taps that meet nothing else.
    static BaseButton Blank(Transform parent, float height)
    {
        var button = parent.TapArea<BaseButton>(0, -height / 2, 1080, height);
        (button.findScrollRect, button.enabledAudio) = (true, AudioItem.NONE);
        // Hidden until OpenInfo shows it; with no box open there is nothing to close.
        return button.Hidden();
    }

    void AddEggs(RectTransform content)
    {
        eggSprites = content.Line(2, -390, EggsY, 130, static (parent, x, y) => parent.Picture("pets/egg", x, y, 132, 132).Toggle(Color.White, Color.Black.WithAlpha(0.45f)));
        // Only the shake's shape is set here; UpdateEggs starts and stops it.
        eggShake = [.. eggSprites.Select(static egg =>
        {
            var shake = egg.GameObject.Add<ShakePunchEffect>();
            (shake.offset, shake.duration, shake.interval) = (new(0, 0, 14), 0.6f, 1.2f);
            return shake;
        })];
        timerTitleText = content.Label("", -60, EggsY + 22, TextKind.Label, width: 400);
        timerText = content.Label("", -60, EggsY - 26, TextKind.Amount, width: 300);
        hatchButton = content.TextButton(Language.Get("UI_PET_HATCH", "game"), 340, EggsY, 340, 140);
        notifyIcon = hatchButton.Transform.BobbingBadge(150, 46, out _);
    }

    void AddTotals(RectTransform content)
    {
        totalTexts = content.Line(3, 0, TotalsY, 315, static (parent, x, y) =>
        {
            var plate = parent.Picture("kit/pill", x, y, 270, 62);
            return plate.Transform.Label("", 26, 1, TextKind.Number, width: 180);
        });
        for (int i = 0; i < totalTexts.Length; i++)
        {
            // The index stands for a PetStatType here and for a place in PassiveTypes below and in
            // UpdateTotalStatText, so both must keep the same order, or colours, icons and numbers
            // no longer match.
            totalTexts[i].Color = Palette.Of((PetStatType)i);
            totalTexts[i].Transform.Parent!.Place(-96, 0, 56, 56).Sprite = UIManager.GetStatSetting(PetsManager.PassiveTypes[i])!.statIcon;
        }
    }

    void AddGrid(RectTransform content)
    {
        petItemRowBackground = content.Picture("kit/opening", 0, GridY, 1064, 100).Rectangle;
        // With the pivot at the top edge, SetHeight makes the background grow downwards only.
        petItemRowBackground.Pivot = new(0.5f, 1);
        petItemRowParent = content.Group("Rows", 0, GridY, 1080, 0);
        petItemRowParent.Pivot = new(0.5f, 1);
        // Rounds up, so that a last row that isn't full is built too: 12 kinds give (12 + 4) / 5 =
        // 3 rows. The 3 cells left over are hidden by UpdateUnequipPets.
        int rows = (PetsManager.AllPetSettings.Count + PetItemRow.ITEM_PER_ROW - 1) / PetItemRow.ITEM_PER_ROW;
        petItemRows = [.. Enumerable.Range(0, rows).Select(BuildRow)];
        petItemPool = [.. petItemRows.SelectMany(static r => r.petItems)];
        // Added after the rows, so the box lies above them while they slide.
        AddInfo(petItemRowParent);
        // Counts the rows, so it has to wait until `petItemRows` is filled.
        SetHeight(false);
    }

    PetItemRow BuildRow(int index)
    {
        var group = petItemRowParent.Group("Row", 0, -index * RowHeight);
        var row = group.GameObject.Add<PetItemRow>();
        (row.Index, row.initPosY) = (index, group.AnchoredPosition.Y);
        row.petItems = [.. Enumerable.Range(0, PetItemRow.ITEM_PER_ROW).Select(i => PetItem.Build(group, PlaceOfColumn(i), -RowHeight / 2 - 8))];
        // A cell's row also marks it as part of the grid: OpenInfo takes an item without one for
        // one of the three places.
        foreach (var cell in row.petItems) cell.rowParent = row;
        return row;
    }

    void AddInfo(Transform parent)
    {
        infoRect = parent.Group("Info", 0, 0, 1040, InfoHeight);
        // Pivot at the top edge, so the box unfolds downwards when its height is scaled from 0 to
        // 1.
        infoRect.Pivot = new(0.5f, 1);
        // The ground is 180 high with its centre at -110, so it spans -20 to -200 and leaves the
        // top 20 for the pointer.
        var ground = infoRect.Picture("kit/row", 0, -(InfoHeight + PointerHeight) / 2, 1040, InfoHeight - PointerHeight);
        // Catches taps on the box itself, which would otherwise reach the layer behind and close
        // it.
        ground.TakesInput = true;
        infoArrowRect = infoRect.Picture("kit/tab-mark", 0, 4 - PointerHeight / 2, 60, 26).Rectangle;
        infoArrowRect.LocalScale = new(1, -1, 1);
        var box = ground.Transform;
        infoIcon = box.Place(-430, 0, 130, 130);
        infoName = box.Label("", -345, 50, TextKind.Name, align: TextAlign.Left, width: 360);
        infoPassiveIcon = box.Place(80, 50, 50, 50);
        infoPassive = box.Label("", 114, 50, TextKind.Value, align: TextAlign.Left, width: 200);
        infoSkill = box.Label("", -345, -32, TextKind.Words, Palette.Soft, TextAlign.Left, 640, 100);
        equipBtn = box.TextButton(Language.Get("UI_PET_EQUIP", "game"), 415, 0, 180, 160);
        unequipBtn = box.TextButton(Language.Get("UI_PET_UNEQUIP", "game"), 415, 0, 180, 160, "secondary");
        // Folded and inactive, the same state in which CloseInfo leaves it.
        infoRect.LocalScale = new(1, 0, 1);
        infoRect.GameObject.SetActive(false);
    }

    void AddCarrier(RectTransform content)
    {
        var group = content.Group("Whom to replace", 0, GridY - 190);
        selectChangePetObject = group.GameObject;
        group.Label(Language.Get("UI_PET_REPLACE", "game"), 0, 150, TextKind.Number, width: 900);
        // Its own group has the resting place as origin, so CarryPet only has to move the item to
        // local zero.
        selectChangePet = PetItem.Build(group.Group("Carrier"), 0, 0);
        selectChangePet.IsEnabled = false;
        closeSelectedPetButton = group.CloseButton(220, 0);
        group.GameObject.SetActive(false);
    }
}
