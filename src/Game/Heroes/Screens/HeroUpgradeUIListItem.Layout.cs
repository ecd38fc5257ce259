/*
 * Builds one hero row and holds the parts that the row's other code fills and moves. Build places
 * the background by the row's place, stores the tab and the place, then adds the portrait, the
 * numbers, the upgrade button and the buffs from left and right around the middle. Texts start
 * empty and the badges, tips and talent point start hidden; AssignHero and the marking methods
 * fill and show them. Positions inside a row are measured from its middle.
 */
namespace Trovanites.Game;

partial class HeroUpgradeUIListItem
{
    public const float Height = 200, Step = 206;
    /// <summary>
    /// Places 0, 1 and 2 lie 100, 306 and 512 below ContentY, which leaves a gap of 6 between rows.
    /// It needs no row, so the tab also uses it to put the next hero's label in a free place.
    /// </summary>
    public static float MiddleOf(int place) => MenuUI.ContentY - Height / 2 - place * Step;

    /// <summary>
    /// Read at every price and button update for IsUpgradeMax, so Build sets it before a hero can
    /// be assigned.
    /// </summary>
    internal HeroUpgradeUI Tab = null!;
    /// In the team.
    int place;
    Image maskGround = null!, maskIcon = null!;
    internal Text nameText = null!, levelText = null!, damageText = null!, boostText = null!, healthText = null!, expText = null!, notificationText = null!,
        buffText = null!, buffTipsTitle = null!, buffTipsText = null!, heroBirthdayTipsText = null!;
    ProgressBar expBar = null!;
    internal HeroUpgradeButton upgradeButton = null!;
    internal ImageButton portraitButton = null!, heroInfoButton = null!, buffButton = null!, heroBirthdayButton = null!;
    internal BounceEffect infoItem = null!, notificationWithText = null!;
    GameObject expFlash = null!, buffIcon = null!, buffTipsArrow = null!, heroBirthdayIcon = null!, heroBirthdayTipsArrow = null!;
    ParticleSystem levelUpEffect = null!;
    RectTransform talentPoint = null!;

    public static HeroUpgradeUIListItem Build(Transform parent, HeroUpgradeUI tab, int place)
    {
        var ground = parent.Picture("kit/row", 0, MiddleOf(place), 1062, Height);
        var (row, item) = (ground.Transform, ground.GameObject.Add<HeroUpgradeUIListItem>());
        (item.Tab, item.place) = (tab, place);
        item.AddPortrait(row);
        item.AddNumbers(row);
        item.AddUpgradeButton(row);
        item.AddBuffs(row);
        item.levelUpEffect = row.Effect("hero-levelup");
        // Glow and icon share one group, so moving or scaling the group carries both. It stays
        // hidden until RiseTalentPoint.
        item.talentPoint = row.Group("Talent point");
        item.talentPoint.Glow("effects/glow", 0, 0, 190, 190).Color = Palette.Gold;
        item.talentPoint.Picture("icons/talent", 0, 0, 96, 96);
        item.talentPoint.GameObject.SetActive(false);
        return item;
    }

    void AddPortrait(Transform row)
    {
        portraitButton = row.Button<ImageButton>("kit/tile-normal", -448, 0, 142, 142);
        // The button's own image serves as the ground, and UpdateMaskIcon gives it the tile of the
        // mask's rarity.
        maskGround = portraitButton.Get<Image>()!;
        maskIcon = portraitButton.Transform.Place(8, 0, 108, 108);
        nameText = row.Label("", -356, 52, TextKind.Name, align: TextAlign.Left, width: 200);
        levelText = row.Label("", -356, 2, TextKind.Number, Palette.Gold, TextAlign.Left, 200);
        heroInfoButton = row.InfoButton(-332, -52, 50);
        // The bounce sits on the button's first child, so InfoButton must go on creating one.
        infoItem = heroInfoButton.Transform.Child(0).GameObject.Add<BounceEffect>();
    }

    void AddNumbers(Transform row)
    {
        row.Picture("icons/attack", -114, 40, 54, 54);
        damageText = row.Label("", -78, 40, TextKind.Value, align: TextAlign.Left, width: 140);
        boostText = row.Label("", -78, 76, TextKind.Note, align: TextAlign.Left, width: 140);
        row.Picture("icons/health", 100, 40, 54, 54);
        healthText = row.Label("", 136, 40, TextKind.Value, align: TextAlign.Left, width: 140);
        expBar = row.Bar(74, -36, 430, 50);
        // Leaves 8 of the 430 by 50 bar free on each side. UpdateTexts shows it while the
        // experience is full.
        expFlash = expBar.Flash(414, 34);
        expText = expBar.Transform.Label("", 0, 1, TextKind.Words);
    }

    void AddUpgradeButton(Transform row)
    {
        upgradeButton = UpgradeButton.Build<HeroUpgradeButton>(row, Util.SpriteType.Gold, AudioItem.UI_HERO_LEVELUP_P1, "UI_HERO_TRAIN");
        notificationWithText = row.Badge(496, 72, out notificationText).Hidden();
        notificationWithText.Get<Image>()!.Sprite = Art.Sprite("kit/badge-good");
    }

    void AddBuffs(Transform row)
    {
        buffButton = HoldArea(row, HoldWidth);
        var pill = buffButton.Transform.Picture("kit/pill", 0, 0, 92, 50);
        // Here the icon is the pill inside the hold area, so hiding it leaves the area behind, and
        // SetBuffIcon has to disable the button separately.
        buffIcon = pill.GameObject;
        buffText = pill.Transform.Label("", 0, 0, TextKind.Note, Palette.Good, width: 80);
        heroBirthdayButton = HoldArea(row, 60);
        // Here the icon is the whole hold area, so hiding it takes the button away too.
        heroBirthdayIcon = heroBirthdayButton.GameObject;
        heroBirthdayButton.Transform.Picture(EventKind.Of(EventCode.HeroBirthday).Picture, 0, 0, 54, 54);
        (buffTipsArrow, buffTipsText) = Tips(row);
        buffTipsTitle = buffTipsArrow.Transform.Label("", 0, 118, TextKind.Words, Palette.Gold, width: 410);
        (heroBirthdayTipsArrow, heroBirthdayTipsText) = Tips(row);
        buffIcon.SetActive(false);
        heroBirthdayIcon.SetActive(false);
    }

    static ImageButton HoldArea(Transform row, float width)
    {
        // Both areas start at the same spot. SetHeroBirthdayEventBuffIcon moves the birthday one
        // aside when both badges are shown.
        var button = row.TapArea<ImageButton>(BirthdayX, -52, width, 80);
        button.enableHoldInvoke = true;
        return button;
    }

    /// A bubble over the badge; it grows from there.
    static (GameObject, Text) Tips(Transform row)
    {
        // The panel is 160 high with its middle 80 above this point, so its lower edge lies on it
        // and scaling opens the bubble upwards.
        var bubble = row.Group("Tips", BirthdayX, -20);
        bubble.Picture("kit/panel", 0, 80, 460, 160);
        bubble.GameObject.SetActive(false);
        return (bubble.GameObject, bubble.Label("", 0, 58, TextKind.Note, Color.White, width: 410, height: 90));
    }
}
