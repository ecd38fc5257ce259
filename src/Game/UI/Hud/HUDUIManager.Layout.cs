namespace Trovanites.Game;

partial class HUDUIManager
{
    /// The makers' other games aren't a window of this one.
    static readonly (string Text, string Icon, PopupWindowType? Window)[] Entries =
    [
        ("UI_SETTINGS", "settings", PopupWindowType.SETTINGS), ("UI_INBOX", "inbox", PopupWindowType.INBOX), ("UI_GUIDE", "story", PopupWindowType.WEB_FAQ),
        ("UI_FOLLOW_US", "follow", PopupWindowType.FOLLOW_US), ("UI_MORE_GAMES", "more-games", null), ("UI_FEEDBACK", "feedback", PopupWindowType.FEEDBACK),
        ("UI_COMMUNITY", "all-heroes", PopupWindowType.COMMUNITY), ("UI_CREDITS", "star", PopupWindowType.CREDITS),
    ];

    const float FairyY = 575;

    internal RectTransform fairies = null!;

    public static HUDUIManager Build(Transform parent)
    {
        var root = parent.Group("HUD").Fill();
        var hud = root.GameObject.Add<HUDUIManager>();
        hud.AddSides(root);
        hud.fairies = root.Group("Fairies", 0, FairyY);
        // Whoever flies by doesn't hide its words.
        hud.bossMessage = BossMessageEffect.Build(root);
        hud.AddTop(root);
        hud.AddSouls(root);
        hud.AddPrestigeBirthdayButton(root);
        hud.AddDialogue(root);
        return hud;
    }

    /// Their middles are their places; y counts from the upper edge.
    static RectTransform Edge(Transform parent, string name, float x)
    {
        var edge = parent.Group(name);
        edge.Anchor(x, 1).AnchoredPosition = default;
        return edge;
    }

    void AddSides(Transform parent)
    {
        leftContainer = Edge(parent, "Left", 0.5f);
        topLeftLastItem = leftContainer.Group("Last", 0, -185);
        AddNewMaskButton();
        AddEmpressButton();
        AddOfferButtons();
        AddPreregButtons();
        topLeftButtonsArrangeByIndex = [newMaskClaimButton, empressButton];
        // What never slides half out of sight stands above the heroes.
        highPriorityTopLeftButtons = [.. topLeftButtonsArrangeByIndex, preregRewardsButton, preregRewards2Button];
        rightContainer = Edge(parent, "Right", 0.5f);
        topRightLastItem = rightContainer.Group("Last", 0, -194);
        AddMidasButton();
        AddEventButtons();
    }

    void AddTop(Transform parent)
    {
        topContainer = Edge(parent, "Top", 0.5f);
        waveBackground = Plate(ShownY, "Wave");
        waveText = waveBackground.Transform.Label("", 0, -10, WaveSize);
        leaveBossButton = BossButton("UI_LEAVE_BOSS", "Leave the boss", Palette.Soft).Dear();
        fightBossButton = BossButton("UI_FIGHT_BOSS", "Fight the boss", Palette.Gold).Dear();

        topContainer.Picture("kit/hud-top", 0, -84, 1080, 168).TakesInput = true;
        topContainer.Picture("kit/pill", -315, -42, 254, 58);
        goldIconText = topContainer.Label("", -432, -42, 44, Palette.Gold, TextAlign.Left, 226);
        extraGoldAddedGlow = topContainer.Glow("effects/glow", -310, -116, 320, 150);
        extraGoldAddedGlow.Color = Palette.Gold.WithAlpha(0);
        goldAddedText = topContainer.Label("", -310, -116, 36, Palette.Gold).Hidden();
        gemIconText = topContainer.Label("", 240, -116, 40).Hidden();
        dustIconText = topContainer.Label("", 420, -116, 40).Hidden();
        Balance.Keep(gemIconText, Util.SpriteType.Gem);
        Balance.Keep(dustIconText, Util.SpriteType.MaskDust);
        eventCurrencyText = topContainer.Label("", 420, -116, 40).Hidden();
        eventCurrencyText.PictureScale = dustIconText.PictureScale;
        Balance.Keep(eventCurrencyText, Util.SpriteType.EventCurrency);
        menuButton = topContainer.Button<ImageButton>("icons/menu", -490, -42, 64, 64);
        menuNotification = BarBadge(menuButton, 30, 12, out _);
        menuNotification.playOnEnable = true;
        AddStage();
        milestoneButton = topContainer.Button<ImageButton>("icons/milestone", 318, -42, 80, 80);
        milestoneNotification = BarBadge(milestoneButton, 30, 12, out milestoneNotificationText);
        AddQuestButton();
        AddJester(parent);
    }

    /// Small, so that the picture below stays in sight.
    static FloatEffect BarBadge(BaseButton button, float x, float y, out Text number)
    {
        var badge = button.Transform.BobbingBadge(x, y, out number);
        badge.Transform.LocalScale = new(0.7f, 0.7f, 1);
        return badge;
    }

    /// It stays when everything else has left the screen.
    void AddSouls(Transform parent)
    {
        soulTextRect = Edge(parent, "Souls", 0.5f);
        soulText = soulTextRect.Counter(Util.SpriteType.Souls, "", 0, -74, 320, 84);
        soulTextRect.GameObject.SetActive(false);
    }

    void AddStage()
    {
        stageIcon = topContainer.Picture("icons/species-reptile", 0, -48, 84, 84);
        stageIconBurst = topContainer.Picture("icons/species-reptile", 0, -48, 84, 84);
        stageIconBurst.GameObject.SetActive(false);
        currentStageText = topContainer.Label("", 0, -118, StageSize);
    }

    /// Tucked away behind the plaque at 0, out at `ShownY`.
    GameObject Plate(float y, string name)
    {
        var place = topContainer.Group(name + " place", 0, -107);
        var plate = place.Picture("kit/hud-plate", 0, y, 176, 84);
        return plate.GameObject;
    }

    ImageButton BossButton(string text, string name, Color color)
    {
        var plate = Plate(0, name);
        plate.Rectangle.SetSize(300, 96);
        plate.Get<Image>()!.TakesInput = true;
        plate.Transform.Label(Language.Get(text, "game"), 0, -10, 36, color, width: 260);
        plate.SetActive(false);
        var button = plate.Add<ImageButton>();
        button.enablePressEffect = true;
        return button;
    }

    void AddJester(Transform parent)
    {
        jesterContainer = Edge(parent, "Jester", 0.5f);
        jesterBtnRect = jesterContainer.Group("Button", 225, -42);
        jesterButton = jesterBtnRect.Button<ImageButton>("icons/jester", 0, 8, 64, 64);
        jesterProgressBar = jesterBtnRect.Bar(0, -30, 72, 22);
        jesterStageIcon = topContainer.Group("Jester stage", 0, -48).Hidden();
        jesterStageIcon.Picture("icons/jester", 0, 0, 84, 84);
        jesterInfoBox = jesterContainer.Picture("kit/row", 318, -150, 420, 110).Rectangle;
        jesterInfoTxt = jesterInfoBox.Label("", 0, 0, 32, width: 380);
        jesterInfoBox.GameObject.SetActive(false);
        jesterInfoBox.LocalScale = new(0, 1, 1);
    }

    /// Room for the icon.
    internal const float WordsAside = 28;

    void AddDialogue(Transform parent)
    {
        var layer = parent.TapArea<BaseButton>();
        layer.OnClick += CloseDialogues;
        closeDialoguesLayer = layer.GameObject;

        var dialogue = Edge(parent, "Menu", 0.5f);
        dialogue.AnchoredPosition = new(-520, -92);
        menuDialogue = dialogue.GameObject.Add<MenuDialogue>();
        var ground = dialogue.Picture("kit/row", 0, 0, 400, 100);
        (ground.TakesInput, ground.Rectangle.Pivot) = (true, new(0, 1));
        menuDialogue.background = ground.Rectangle;
        foreach (var (text, icon, window) in Entries)
        {
            var button = dialogue.TextButton(Language.Get(text, "game"), 200, 0, 350, 92, "secondary");
            button.Transform.Picture("icons/" + icon, -132, 2, 62, 62);
            button.LabelOf().Rectangle.SetAnchoredPositionX(WordsAside);
            button.LabelOf().Rectangle.SetWidth(230);
            button.OnClick += () =>
            {
                if (window is not { } known) ShowMoreGames();
                else if (known == PopupWindowType.FEEDBACK) UIManager.OpenFeedbackUrl();
                else PopUpManager.Show(known);
            };
            if (window == PopupWindowType.FOLLOW_US) menuDialogue.AddFreeGem(button);
            if (window == PopupWindowType.INBOX) (InboxButton, inboxNotification) = (button, button.Transform.BobbingBadge(165, 30, out _));
            button.enableCloseHudDialogues = true;
            menuDialogue.allButtons.Add(button.Rectangle);
        }
    }
}
