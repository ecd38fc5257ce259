using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

partial class TestGame
{
    public static GameManager Flow => GameManager.Instance;
    public static PlayerManager Player => PlayerManager.Instance;
    public static MonstersManager Enemies => MonstersManager.Instance;

    /// The whole game from its loading scene on. Its player knows all lessons, has walked the road of milestones and has now reached `stage`. His heroes only watch.
    public static TestGame Started(int stage = 1, int prestige = 0, string? folder = null)
    {
        var game = new TestGame(folder);
        game.Load(isNew: true);
        foreach (var hero in Heroes.Heroes) hero.ForceDisableAttack = true;
        game.RunUntil(static () => Enemies.MonsterCount > 0);
        if (stage > 1) Player.IncreaseStages(stage - Player.Stage, 0, 0, true);
        Player.Prestige = prestige;
        return game;
    }

    /// As somebody who is known here.
    public void Begin()
    {
        ParseAgent.createInstanceIfNeed();
        if (!AccountManager.IsUserAvailable) AccountManager.SignUpAnonymousUser(null);
        RunUntil(static () => AccountManager.IsUserAvailable);
        GameStart.Begin();
    }

    /// As somebody new, with the taps that the first screen asks for.
    public void EnterAsGuest()
    {
        Step(2);
        RunUntil(() =>
        {
            if (LoadingManager.Instance.NewPlayerTaps is { } place) TapAt(place);
            return GameManager.isInstanceReady && GameManager.Instance.IsLoadCompleted;
        });
    }

    /// Without `hasOffers` the shop keeps quiet: what it offers by itself would stand in the way.
    public void Load(bool isNew = false, bool hasOffers = false)
    {
        Begin();
        RunUntil(static () => GameManager.isInstanceReady && Flow.IsLoadCompleted);
        if (!hasOffers)
        {
            foreach (var promotion in CurrentGame.Content.Shop.PromoButtons) ShopManager.Instance.RemoveServerPromotion(promotion.ProductId);
            ShopManager.Instance.OnServerPromoRefreshed += static late =>
            {
                if (HUDUIManager.Instance.GetServerPromoButton(late.ProductId) != null) ShopManager.Instance.RemoveServerPromotion(late.ProductId);
            };
            ShopManager.Instance.InitRotatingPromoPackExpireDate();
        }
        if (isNew)
        {
            TutorialManager.Instance.SkipTutorial();
            StandOnRoad(MilestoneManager.Datas.Length, 1000);
        }
        RunUntil(static () => Flow.CurrentGameScene == GameManager.GameScene.Battle);
    }

    /// Before the milestone `next`, with `stage` as the highest that the road has seen. `setAside`: those whose claims failed twice.
    public static void StandOnRoad(int next, int stage, params int[] setAside) => ((ILocalSaveDataHandler)MilestoneManager.Instance).LoadSaveData(
        SaveSystem.Instance.CurrentSaveDataVersion, WireJson.ToNode(new MilestoneManager.MilestoneServerSaveData
        {
            passedStage = next == 0 ? 0 : (uint)MilestoneManager.Datas[next - 1].Stage, stage = stage, notClaimStages = [.. setAside.Select(static i => MilestoneManager.Datas[i].Stage)],
        })!);

    /// What the last save tells of the player.
    public static JsonNode SavedPlayer => SavedText.Read(SaveSystem.Instance.LastSaveData)![PlayerManager.SAVEKEY_LOCAL]!;

    /// They are given again. `lessons`: their names in the save.
    public static void Forget(params ReadOnlySpan<string> lessons)
    {
        ILocalSaveDataHandler save = TutorialManager.Instance;
        var flags = save.GetSaveData()!;
        foreach (string lesson in lessons) flags[lesson] = false;
        save.LoadSaveData(SaveSystem.Instance.CurrentSaveDataVersion, flags);
    }

    /// The program once more, at this time. The folder's player goes on.
    public static TestGame Returned(string folder, DateTime now, bool hasOffers = false)
    {
        var game = new TestGame(folder);
        game.Host.UtcNow = now;
        game.Load(hasOffers: hasOffers);
        return game;
    }

    /// After a start, or a new one within the same program.
    public void AwaitBattle() =>
        RunUntil(static () => !LoadingManager.isInstanceReady && GameManager.isInstanceReady && Flow.CurrentGameScene == GameManager.GameScene.Battle);

    /// In the window that offers a new start.
    public void AcceptRestart()
    {
        RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is RestartPopUp);
        Run(1.1);
        PopUpManager.Instance.CloseFirstPopUp();
        RunUntil(static () => LoadingManager.isInstanceReady);
        AwaitBattle();
    }

    /// Everything that lives dies by the first hero's hand.
    public void Clear()
    {
        RunUntil(() => Enemies.MonsterCount > 0);
        foreach (var monster in Enemies.GetAllTargets(false))
        {
            monster.ReceiveDamage(Heroes.Heroes[0], Character.AttackType.Normal, monster.CurrentHealth * 1000);
            // He would hold out.
            if (monster is Monster { Type: MonsterType.Jester }) monster.Suicide();
        }
    }

    /// Clears waves until one of this kind has come.
    public void PlayTo(GameManager.WaveType kind)
    {
        for (int i = 0; Flow.CurrentWaveType != kind; i++)
        {
            Assert.True(i < 30, "It never came");
            Clear();
        }
        RunUntil(() => Enemies.MonsterCount > 0);
    }

    /// On the device and on the server alike.
    public void CheckGems(long gems)
    {
        Server.WaitIdle();
        long held = 0;
        Server.Give(more: turn => held = turn.Player.gems);
        Assert.Equal((gems, gems), (Player.Gem, held));
    }

    /// The store asks; the player taps the answer that stands under this key.
    public void AnswerStore(string key = "STORE_BUY")
    {
        RunUntil(static () => Scenes.Find<NativeDialog>() != null);
        Tap(Scenes.Find(Language.Get(key, "store"))!);
    }

    /// Spins the season's machine, takes what it pays and closes it.
    public void PlayMachine() => RunUntil(() =>
    {
        if (PopUpManager.Instance.GetFirstPopUp() is SlotMachineEventPopUp { AsksForTapAt: { } place }) TapAt(place);
        return PopUpManager.Instance.GetFirstPopUp() is not SlotMachineEventPopUp;
    });

    /// What a player does on the way to a new run: choose whoever comes first, listen, and close what opens. Always true.
    public bool DoPrestige()
    {
        var choice = UIManager.Instance.heroSelectionUI;
        if (PopUpManager.Instance.GetFirstPopUp() is IAsksForTap { AsksForTapAt: { } place }) TapAt(place);
        else if (DialogManager.Instance.AsksForTapAt is { } line) TapAt(line);
        else if (!choice.GameObject.ActiveInHierarchy) return true;
        else if (choice.StartButton.GameObject.ActiveInHierarchy) Tap(choice.StartButton.GameObject);
        else if (choice.ListItems.FirstOrDefault(static t => t is { IsSelected: false, AssignedHeroData.IsUnlocked: true }) is { } tile) Tap(tile.GameObject);
        return true;
    }

    double nextTap;

    /// Taps where a lesson asks for it, after a moment of reading. Always true.
    public bool DoLesson()
    {
        if (Clock.Real < nextTap || TutorialManager.Instance.AsksForTapAt is not { } place) return true;
        nextTap = Clock.Real + 0.7;
        var point = Camera.Canvas.WorldToScreen(place);
        Engine.InputSink.PointerPressed(point);
        Engine.InputSink.PointerReleased(point);
        return true;
    }
}
