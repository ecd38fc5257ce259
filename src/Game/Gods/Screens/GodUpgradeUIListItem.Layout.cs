/*
 * Builds one row of the gods' tab: portrait, numbers, experience bar, upgrade button, badge and
 * hidden effects. `Build` makes the row's picture, hangs the component on it and sets the tab and
 * the god before the `Add...` steps, which read the god's settings. Those steps leave the changing
 * texts empty; `UpdateDisplay` and `ShowGod` fill them later. From then on the god's `OnUpdated`
 * event drives the row through `God_OnUpdated`.
 */
namespace Trovanites.Game;

partial class GodUpgradeUIListItem
{
    /// <summary>
    /// The row is placed by `HeroUpgradeUIListItem.MiddleOf`, so its height must stay that of a
    /// hero row or neighbours overlap or gap.
    /// </summary>
    const float Height = HeroUpgradeUIListItem.Height, StatY = 40;

    GodUpgradeUI tab = null!;
    Image godIcon = null!, roundNotificationImage = null!, godUnlockEffect = null!, glowEffect = null!;
    Text levelText = null!, statDesc = null!, gainText = null!, expText = null!, notificationText = null!;
    ProgressBar expBar = null!;
    internal UpgradeButton upgradeButton = null!;
    internal ImageButton infoButton = null!, portraitButton = null!;
    internal BounceEffect infoItem = null!, notificationWithText = null!;
    internal Image[] talentDots = [];
    Image[] newTalents = [];
    GameObject expFlash = null!, maxLevelUI = null!;
    ParticleSystem levelUpEffect = null!;

    public static GodUpgradeUIListItem Build(Transform parent, GodUpgradeUI tab, God god, int place)
    {
        var ground = parent.Picture("kit/row", 0, HeroUpgradeUIListItem.MiddleOf(place), 1062, Height);
        var (row, item) = (ground.Transform, ground.GameObject.Add<GodUpgradeUIListItem>());
        (item.tab, item.AssignedGod) = (tab, god);
        item.AddPortrait(row);
        item.AddNumbers(row);
        item.AddUpgradeButton(row);
        item.levelUpEffect = row.Effect("hero-levelup");
        item.newTalents = [Talent(row), Talent(row)];
        item.AddArrival();
        // Subscribed only after all parts exist, because the handler writes to the texts, the bar
        // and the button at once.
        god.OnUpdated += item.God_OnUpdated;
        item.ShowTalentDots();
        return item;
    }

    void AddPortrait(Transform row)
    {
        portraitButton = row.Button<ImageButton>("kit/tile", -448, 0, 142, 142);
        godIcon = portraitButton.Transform.Place(0, 0, 126, 126);
        godIcon.Sprite = AssignedGod.Settings.Sprite;
        row.Label(AssignedGod.Settings.Name, -356, 52, TextKind.Name, align: TextAlign.Left, width: 212);
        levelText = row.Label("", -356, 2, TextKind.Number, Palette.Gold, TextAlign.Left, 200);
        infoButton = row.InfoButton(-332, -52, 50);
        // The bounce sits on the button's first child, so the button itself stays still while news
        // waits.
        infoItem = infoButton.Transform.Child(0).GameObject.Add<BounceEffect>();
    }

    void AddNumbers(Transform row)
    {
        row.Amount(AssignedGod.Settings.StatSpriteType, "", -138, StatY, TextKind.Name);
        statDesc = row.Label("", -62, StatY, TextKind.Name, align: TextAlign.Left, width: 150);
        // Shares its place and width with `statDesc`, so it starts hidden; showing both would
        // print one over the other.
        gainText = row.Label("", -62, StatY, TextKind.Number, align: TextAlign.Left, width: 150).Hidden();
        talentDots = row.Line(4, 198, StatY, 54, static (parent, x, y) => parent.Place(x, y, 52, 52));
        expBar = row.Bar(74, -36, 430, 50);
        expFlash = expBar.Flash(414, 34);
        expText = expBar.Transform.Label("", 0, 1, TextKind.Words);
    }

    void AddUpgradeButton(Transform row)
    {
        // The first click buys the god himself, which the button's own status list is extended
        // for: the spread keeps the existing entries and adds `UNLOCK`, which `UpdateAffordable`
        // asks for below level 1.
        upgradeButton = UpgradeButton.Build<HeroUpgradeButton>(row, Util.SpriteType.Gold, AudioItem.UI_GUARDIAN_LEVELUP, "UI_GOD_OFFER");
        upgradeButton.statusSettingsList =
        [
            .. upgradeButton.statusSettingsList,
            new() { status = UpgradeButton.Status.UNLOCK, buttonSprite = Art.Sprite("kit/button-primary"), statusAudio = AudioItem.UI_GUARDIAN_ACQUIRE, textKey = "UI_GOD_CALL" },
        ];
        notificationWithText = row.Badge(496, 72, out notificationText).Hidden();
        // The badge's own image, whose sprite `UpdateRoundNotification` swaps. The badge must
        // therefore carry an `Image`.
        roundNotificationImage = notificationWithText.Get<Image>()!;
        // Stands in for the button once the god is at his highest level: `ShowGod` switches one on
        // and the other off.
        var max = row.Plate(Palette.Ground, 420, -2, 208, 90);
        max.Transform.Label(Language.Get("UI_MAX", "game"), 0, 0, TextKind.Name, Palette.Gold, width: 190);
        maxLevelUI = max.GameObject;
    }

    static Image Talent(Transform row) => row.Place(0, 0, 110, 110).Hidden();

    /// In front of everything.
    void AddArrival()
    {
        // Hangs on the top layer and not on the row, so its position is measured there and
        // scrolling the row does not move it. The glow is its child and is hidden along with it.
        godUnlockEffect = UIManager.Instance.topLayerUIParent.Place(0, ArrivalY, 280, 280).Hidden();
        godUnlockEffect.Sprite = AssignedGod.Settings.Sprite;
        glowEffect = godUnlockEffect.Transform.Glow("effects/halo", 0, 0, 620, 620);
        glowEffect.Color = AssignedGod.Settings.TextColor;
    }

    /// New talents of the god show when the player has left his window.
    void God_OnUpdated()
    {
        UpdateDisplay();
        // Below level 1 the dots are redrawn at once. From level 1 on they are left alone here,
        // and `PlayNewTalentDots` takes over when the info window closes.
        if (AssignedGod.Level < 1) ShowTalentDots();
    }
}
