namespace Trovanites.Game;

/// Bosses too strong, rare monsters, fallen heroes.
partial class TutorialManager
{
    const float IndicatorStays = 5, MaskButtonAfter = 0.3f, BelowMonsters = -640;
    const int MaskLessonFrom = 20;

    Monster? saveMonster;
    bool maskDropTutorialTriggered;

    void StartLeaveBossTutorial()
    {
        if (HasFirstLeaveBoss || !IsScreenFree(StartLeaveBossTutorial)) return;
        TakeScreen();
        ShowHole(Vector2.Zero);
        Say("LEAVEBOSS");
        OnTap(() =>
        {
            flags.leaveBoss = true;
            ReleaseScreen();
            // With everybody down there is nobody to send to him.
            if (HeroesManager.Instance.Heroes.Any(static h => h.CurrentState == Character.State.Alive)) PointAtFight();
            else HeroesManager.Instance.OnAnyHeroRevived += SendToFight;
        });
    }

    void SendToFight(Character risen)
    {
        HeroesManager.Instance.OnAnyHeroRevived -= SendToFight;
        PointAtFight();
    }

    void PointAtFight()
    {
        if (IsTutorialRunning || PopUpManager.Instance.popUpRunning || GameManager.Instance.CurrentWaveType != GameManager.WaveType.Limbo) return;
        PointAt(HUDUIManager.Instance.FightButton);
        Tweens.AfterReal(IndicatorStays, FightBossCloseIndicator).Id(clickIndicator);
        GameManager.Instance.OnFightBoss += FightBossCloseIndicator;
        PopUpManager.Instance.OnAnyPopUpOpen += PopUpManager_OnAnyPopUpOpen;
    }

    void PopUpManager_OnAnyPopUpOpen(PopUp popUp) => FightBossCloseIndicator();

    void FightBossCloseIndicator()
    {
        GameManager.Instance.OnFightBoss -= FightBossCloseIndicator;
        PopUpManager.Instance.OnAnyPopUpOpen -= PopUpManager_OnAnyPopUpOpen;
        Tweens.Kill(clickIndicator);
        // A lesson may point elsewhere by now.
        if (pointedAt == HUDUIManager.Instance.FightButton) clickIndicator.GameObject.SetActive(false);
    }

    ref bool MonsterFlag(MonsterType type)
    {
        switch (type)
        {
            case MonsterType.Golden: return ref flags.goldWave;
            case MonsterType.Mask: return ref flags.maskMonster;
            case MonsterType.Void: return ref flags.voidWraith;
            default: return ref flags.jester;
        }
    }

    static (string Name, string Text, string? Analytics) MonsterLesson(MonsterType type) => type switch
    {
        MonsterType.Golden => ("SparkMonsterTutorial", "SPARKWAVE", "04SparkWraith"),
        MonsterType.Mask => ("MaskMonsterTutorial", "MASKWAVE", "10MaskWraith"),
        MonsterType.Void => ("VoidWraithTutorial", "VOIDWRAITH", null),
        _ => ("PhantomBanditTutorial", "JESTER", null),
    };

    /// It can't be hurt until its lesson is told.
    void StartMonsterTutorial(Monster monster)
    {
        var type = monster.Type;
        if (MonsterFlag(type) || type == MonsterType.Mask && PlayerManager.Instance.Stage < MaskLessonFrom) return;
        saveMonster = monster;
        if (!IsScreenFree(StartMonsterTutorial)) return;
        bool isMask = type == MonsterType.Mask;
        ToggleTutorialRunning(true);
        monster.ApplyBuff(BuffType.Invulnerable, new StatModifier(StatModifier.Type.Invulnerable, 1), isMask ? 2.5f : 2);
        HUDUIManager.Instance.ToggleLeaveBossButtonEnabling(false);
        Tweens.AfterReal(isMask ? 2 : 1.5f, () => ShowMonster(monster, type)).Id(this);
    }

    void StartMonsterTutorial()
    {
        if (saveMonster is { CurrentState: Character.State.Alive } monster) StartMonsterTutorial(monster);
        else Log.Warning($"Null Monster in {MonsterLesson(saveMonster!.Type).Name}");
    }

    void ShowMonster(Monster monster, MonsterType type)
    {
        if (monster.CurrentState != Character.State.Alive)
        {
            // The player has gone back to the boss. The next one of its kind is explained.
            HUDUIManager.Instance.ToggleLeaveBossButtonEnabling(true);
            ToggleTutorialRunning(false);
            return;
        }
        var (_, text, analytics) = MonsterLesson(type);
        bool isJester = type == MonsterType.Jester;
        TakeScreen();
        Say(text, y: BelowMonsters);
        var place = Camera.Canvas.ScreenToWorld(Camera.Battle.WorldToScreen(monster.BodyPoint));
        CloseHole(isJester ? place + new Vector3(200, 200, 0) : place, isJester ? new(800, 1000) : new(350, 500));
        overlayMaskButton.GameObject.SetActive(false);
        void Release()
        {
            HUDUIManager.Instance.ToggleLeaveBossButtonEnabling(true);
            ReleaseScreen();
        }
        // It may also have come back as another one.
        subject = (() => monster.CurrentState == Character.State.Alive && monster.Type == type, Release);
        OnTap(() =>
        {
            MonsterFlag(type) = true;
            if (analytics != null) AnalyticsManager.Instance.TrackTutorialCompleted(analytics);
            GameManager.Instance.SaveGame(true);
            Release();
        });
    }

    /// The button of found masks waits for its words. Once in a run of the game.
    public void StartMaskDropTutorial()
    {
        if (HasFirstMaskDrop || maskDropTutorialTriggered) return;
        maskDropTutorialTriggered = true;
        HUDUIManager.Instance.NewMaskButton.IsEnabled = false;
        ShowMaskDrop();
    }

    void ShowMaskDrop()
    {
        if (!IsScreenFree(ShowMaskDrop)) return;
        TakeScreen();
        Say("MASKDROP", isTapOnTarget: true);
        var button = HUDUIManager.Instance.NewMaskButton;
        void End()
        {
            button.OnClick -= End;
            Tag(button, false);
            flags.maskDrop = true;
            GameManager.Instance.SaveGame(true);
            ReleaseScreen();
        }
        Tweens.AfterReal(MaskButtonAfter, () =>
        {
            SetOverlayMask(button.Transform, OrbHole);
            PointAt(button.Transform);
            button.IsEnabled = true;
            Tag(button, true);
            button.OnClick += End;
        }).Id(this);
    }

    public void AddHeroDeathTutorial(Hero hero) => hero.OnDeath += StartDeathTutorial;

    /// When he lies there. At a start the greetings have begun by then, and go first.
    void StartDeathTutorial(Character hero) => Tweens.After(((Hero)hero).HeroSettings.DeathAnimationAsset?.Duration ?? 0, StartDeathTutorial).Id(this);

    static bool IsAnyoneDown => HeroesManager.Instance.Heroes.Any(static h => h.CurrentState == Character.State.Dead);

    /// Whoever is awake again by then leaves it to the next one who falls.
    void StartDeathTutorial()
    {
        if (HasFirstDeath || !IsAnyoneDown) return;
        if (!OrbsRailUIView.Instance.OrbChains.Any(static c => c.Owner is Hero { CurrentState: Character.State.Dead }))
        {
            // The orbs that it speaks of are still on their way.
            Tweens.After(OrbPause, StartDeathTutorial).Id(this);
            return;
        }
        if (!IsScreenFree(StartDeathTutorial)) return;
        TakeScreen();
        ShowHole(Vector2.Zero);
        Say("DEATH");
        subject = (static () => IsAnyoneDown, ReleaseScreen);
        OnTap(() =>
        {
            flags.death = true;
            ReleaseScreen();
        });
    }
}
