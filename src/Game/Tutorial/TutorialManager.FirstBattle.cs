namespace Trovanites.Game;

/// The first minutes: one orb, one ultimate, gold, a level, a talent. Nothing is saved before the end.
partial class TutorialManager
{
    const float BordersOut = 1400, BorderTime = 2, BarsTime = 0.5f, MonstersArrive = 0.8f, AboveTalentPoints = -100;
    static readonly Vector2 RowHole = new(1080, 200), RailHole = new(1080, 320), TalentHole = new(160, 160), TalentPlate = new(940, 800), GoldHole = new(620, 290);

    RectTransform topBorder = null!, btmBorder = null!;
    HeroInfoPopUp heroInfoPopUp = null!;

    static Hero FirstHero => HeroesManager.Instance.Heroes[0];
    static HeroUpgradeUI HeroMenu => UIManager.Instance.GetMenuUI<HeroUpgradeUI>();
    static MenuButton HeroTab => UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Hero];

    /// Opens like a film.
    public void StartTutorial()
    {
        ToggleTutorialRunning(true);
        OrbsRailUIView.Instance.ToggleOrbSpawn(false);
        HUDUIManager.Instance.Hide(0);
        UIManager.Instance.SlideBottom(false, 0);
        topBorder.GameObject.SetActive(true);
        btmBorder.GameObject.SetActive(true);
        topBorder.AnchoredPosition = new(0, BordersOut / 2);
        btmBorder.AnchoredPosition = new(0, -BordersOut / 2);
        Tweens.AfterReal(1, () => Pause(true)).Id(this);
        topBorder.AnchorYTo(BordersOut, BorderTime).Delay(1).Unscaled();
        btmBorder.AnchorYTo(-BordersOut, BorderTime).Delay(1).Unscaled().OnComplete(() =>
        {
            topBorder.GameObject.SetActive(false);
            btmBorder.GameObject.SetActive(false);
            Tell(0);
        });
        AnalyticsManager.Instance.TrackNewGame();
        AnalyticsManager.Instance.TrackStageReached(1);
    }

    static readonly string[] Openings = ["START1", "START2", "START3", "START4"];

    void Tell(int page)
    {
        if (page == Openings.Length)
        {
            StartAttack();
            return;
        }
        ShowHole(MASK_SIZE);
        Say(Openings[page]);
        OnTap(() => Tell(page + 1));
    }

    void StartAttack()
    {
        HideInfo();
        HideHole();
        Pause(false);
        OrbsRailUIView.Instance.ToggleOrbSpawn(false);
        Tweens.AfterReal(2, () =>
        {
            Pause(true);
            UIManager.Instance.ShowRailAlone(BarsTime);
            ShowFirstOrb();
        }).Id(this);
    }

    void ShowFirstOrb()
    {
        var rail = OrbsRailUIView.Instance;
        var orb = rail.SpawnOrb(true, OrbSpecialType.None, 0)!;
        ShowHole(MASK_SIZE);
        Say("ORBSKILL", isTapOnTarget: true);
        Tweens.AfterReal(1.6f, () =>
        {
            Tag(orb, true);
            LightOrb(orb);
        }).Id(this);
        rail.OnOrbChainActivated += EndOrbTutorial;
    }

    void EndOrbTutorial(Hero hero, OrbChain.Data data)
    {
        OrbsRailUIView.Instance.OnOrbChainActivated -= EndOrbTutorial;
        clickIndicator.GameObject.SetActive(false);
        ToggleTutorialOverlayAndPause(on: false, enableInput: false);
        OrbsRailUIView.Instance.SpawnOrbsWithDelay(2, OrbSpecialType.None, 0);
        ToggleTutorialRunning(false);
        FirstHero.OnUltimateReady += StartUltimateInfoTutorial;
        FirstHero.UltimateCharge = FirstHero.UltimateCost - 4;
        MonstersManager.Instance.OnWaveSpawned += StartUpgradeTutorial;
        Tweens.After(5, static () => { if (!FirstHero.IsUltimateReady) FirstHero.UltimateCharge += 5; }).Id(this);
    }

    void StartUpgradeTutorial()
    {
        MonstersManager.Instance.OnWaveSpawned -= StartUpgradeTutorial;
        Tweens.After(MonstersArrive, ShowGold).Id(this);
    }

    void ShowGold()
    {
        if (!IsScreenFree(ShowGold)) return;
        FirstHero.StatContainer.ClearBuffs(true);
        TakeScreen();
        HUDUIManager.Instance.ShowGoldAlone(BarsTime);
        ShowHole(Vector2.Zero);
        Say("SPARKS");
        Tweens.AfterReal(1.5f, () =>
        {
            var place = MiddleOfGold();
            CloseHole(place, GoldHole);
            overlayMaskButton.GameObject.SetActive(false);
            ArrowAt(place, GoldHole.Y / 2 + 80);
        }).Id(this);
        OnTap(ShowMenuTutorial);
    }

    static Vector3 MiddleOfGold()
    {
        var coins = CurrencyManager.Instance.tutorialGold;
        return coins.Count == 0 ? CurrencyManager.Instance.tutorialGoldOriginPosition : coins.Aggregate(Vector3.Zero, static (sum, c) => sum + c.Transform.Position) / coins.Count;
    }

    void ShowMenuTutorial()
    {
        HideArrow();
        CurrencyManager.Instance.ResumeGoldCoinsTween();
        UIManager.Instance.SlideBottom(true, BarsTime);
        ShowHole(MASK_SIZE);
        Say("SPARKS2", isTapOnTarget: true);
        Tweens.AfterReal(1.1f, () =>
        {
            Tag(HeroTab, true);
            SetOverlayMask(HeroTab.Transform, HeroTab.Rectangle.Size);
            PointAt(HeroTab.Transform);
        }).Id(this);
        UIManager.Instance.OnMenuOpen += OnMenuOpen;
    }

    void OnMenuOpen()
    {
        UIManager.Instance.OnMenuOpen -= OnMenuOpen;
        Tag(HeroTab, false);
        HideInfo();
        ShowHole(MASK_SIZE);
        clickIndicator.GameObject.SetActive(false);
        HeroesManager.Instance.OnHeroChainLevelUp += OnHeroUpgraded;
        Tweens.AfterReal(0.7f, static () =>
        {
            var lessons = Instance;
            var row = HeroMenu.TutorialHeroItem;
            HUDUIManager.Instance.SetGoldTextParent(lessons.bottomAnchor);
            lessons.SetOverlayMask(row.Transform, RowHole);
            row.UpdateUpgradeButtonTutorialTag(true);
            lessons.overlayMaskButton.GameObject.SetActive(true);
            lessons.PointAt(row.Transform, 420);
        }).Id(this);
    }

    /// He levelled up until his chain grew.
    void OnHeroUpgraded(PopUp popUp)
    {
        HeroesManager.Instance.OnHeroChainLevelUp -= OnHeroUpgraded;
        OrbsRailUIView.Instance.SpawnOrbsWithDelay(2, OrbSpecialType.None, 0);
        HeroMenu.TutorialHeroItem.UpdateUpgradeButtonTutorialTag(false);
        HUDUIManager.Instance.SetGoldTextParent(null);
        HideHole();
        clickIndicator.GameObject.SetActive(false);
        popUp.onCloseCallback += ShowLongerChains;
    }

    void ShowLongerChains()
    {
        UIManager.Instance.HideMenu();
        ShowHole(MASK_SIZE);
        Say("UPGRADE", y: 0);
        // The menu still slides over the orbs.
        Tweens.AfterReal(BarsTime, () =>
        {
            CloseHole(new(0, -678, 0), RailHole);
            ArrowAt(MiddleOf(OrbsRailUIView.Instance.GetTutorialOrb().Transform), 130);
        }).Id(this);
        OnTap(() =>
        {
            HideArrow();
            HideInfo();
            ShowHole(Vector2.Zero);
            UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Hero);
            Tweens.AfterReal(0.6f, ShowTalentPoint).Id(this);
        });
    }

    void ShowTalentPoint()
    {
        var row = HeroMenu.TutorialHeroItem;
        row.PlayTutorialTalentPointEffect();
        row.tutorialTalentPointEffect.Transform.SetParent(bottomAnchor);
        SetOverlayMask(row.Transform, RowHole);
        Say("TALENT1");
        OnTap(() =>
        {
            row.ResumeTalentPointEffect();
            row.UpdateTutorialTag(true);
            PointAt(row.Transform, -450);
            Say("TALENT2", isTapOnTarget: true);
            row.OnHeroInfoOpen += TalentOnHeroInfoOpen;
        });
    }

    void TalentOnHeroInfoOpen(HeroInfoPopUp popUp)
    {
        var row = HeroMenu.TutorialHeroItem;
        row.OnHeroInfoOpen -= TalentOnHeroInfoOpen;
        row.UpdateTutorialTag(false);
        heroInfoPopUp = popUp;
        clickIndicator.GameObject.SetActive(false);
        ShowHole(MASK_SIZE);
        Say("TALENT3", y: AboveTalentPoints);
        Tweens.AfterReal(1, () => ArrowAt(MiddleOf(popUp.TalentPointTransform), -100)).Id(this);
        OnTap(TalentSelectSkill);
    }

    void TalentSelectSkill()
    {
        HideArrow();
        var talent = heroInfoPopUp.TutorialGetPassiveSkill!;
        Say("TALENT4", isTapOnTarget: true);
        Tag(talent, true);
        SetOverlayMask(talent.Transform, TalentHole);
        PointAt(talent.Transform);
        talent.OnClick += TalentShowSkillInfo;
    }

    void TalentShowSkillInfo()
    {
        var talent = heroInfoPopUp.TutorialGetPassiveSkill!;
        talent.OnClick -= TalentShowSkillInfo;
        Tag(talent, false);
        HideInfo();
        var button = heroInfoPopUp.TutorialGetUpgradeButton;
        Tag(button, true);
        // With what it does.
        SetOverlayMask(button.Transform.Parent!, TalentPlate);
        PointAt(button.Transform);
    }

    /// The talent grew: the first lesson is over.
    public void OnTalentUpgraded()
    {
        if (HasStartedGame || !heroInfoPopUp.Exists()) return;
        Tag(heroInfoPopUp.TutorialGetUpgradeButton, false);
        clickIndicator.GameObject.SetActive(false);
        ShowHole(Vector2.Zero);
        Say("TALENT5");
        OnTap(() =>
        {
            flags.intro = true;
            SaveSystem.Instance.IsSaveEnabled = true;
            HideHole();
            HideInfo();
            HUDUIManager.Instance.ToggleAllButGold(true);
            HUDUIManager.Instance.Show(BarsTime);
            UIManager.Instance.IsBackButtonEnabled = true;
            AnalyticsManager.Instance.TrackTutorialCompleted("01StartOrbTalent");
            GameManager.Instance.SaveGame(true);
            heroInfoPopUp.onCloseCallback += ReleaseScreen;
        });
    }

    void AddBorders(Transform parent)
    {
        RectTransform Border() => parent.Surface(Palette.Ink, 0, 0, 1400, BordersOut).Rectangle;
        (topBorder, btmBorder) = (Border(), Border());
        topBorder.GameObject.SetActive(false);
        btmBorder.GameObject.SetActive(false);
    }
}
