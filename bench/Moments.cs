using System.Text.Json.Nodes;
using Trovanites.Game;
using Trovanites.Game.Tests;
using Trovanites.GameServer;

namespace Trovanites.Bench;

/// The real game where everything goes off at once: what its frames cost beside the drawing of their finished quad lists.
static class Moments
{
    /// Frames are their lists' time and at most a fifth more.
    public const double MostPerList = 1.2;
    /// In ms, of the 16.7 that a frame has. Half is left for its drawing; only single ones, in which a wave comes or the game is saved, may need the other half.
    const double MostStep = 8, MostOnAverage = 2;
    /// A megabyte a second.
    const double MostBytes = 1e6 / 60;
    const double Frame = 1 / 60.0;
    /// The game goes the same way each time. The least time that a frame took is its own; the rest was the compiler's, or other programs'.
    /// What still seems slow gets more rounds.
    const int Rounds = 2, MostRounds = 8;
    const int FramesPerTap = 4, FramesPerList = 6;

    /// What one frame took in all rounds, its list drawn alone included.
    sealed record Cost(double Step, double List, long Bytes)
    {
        public Cost Or(Cost other) => new(Math.Min(Step, other.Step), Math.Min(List, other.List), Math.Min(Bytes, other.Bytes));
    }

    public static void Measure(string contentFolder, Display display)
    {
        void Show(string name, Action begin, Func<bool> goesOn, Action<int> act, bool isSteady = false)
        {
            var frames = Play(contentFolder, display, begin, goesOn, act);
            for (int round = 2; round <= (IsSlow(frames) ? MostRounds : Rounds); round++)
                frames = [.. frames.Zip(Play(contentFolder, display, begin, goesOn, act), static (a, b) => a.Or(b))];
            double bytes = isSteady ? frames.Select(static f => f.Bytes).Order().ElementAt(frames.Length / 2) : frames.Average(static f => f.Bytes);
            double average = frames.Average(static f => f.Step), slowest = frames.Max(static f => f.Step);
            Console.WriteLine(
                $"{name,-50}{average,17:0.0000} ms{Limit.Check(average, MostOnAverage)} {bytes,8:0} bytes{Limit.Check(bytes, isSteady ? 0 : MostBytes)}; "
                + $"of {frames.Length} frames the slowest {slowest:0.0} ms{Limit.Check(slowest, MostStep)}; with their lists {PerList(frames):0.00} times the lists alone{Limit.Check(PerList(frames), MostPerList)}");
        }

        int left = 0;
        Show("a battle goes on, with 300 masks", () => { GiveMasks(); left = 300; }, () => left > 0, _ => left--, isSteady: true);
        Show("an orb fever, 15 taps a second", BeginFever, static () => OrbsRailUIView.Instance.OrbFeverStarted, TapLongest);
        Show("a team burst", BeginBurst, static () => GameViewManager.Instance.IsTeamBurstRunning, static _ => { });
        Show("a slot machine's jackpot", BeginJackpot, static () => Scenes.Find<SlotMachinePopUp>() is { AsksForTapAt: null }, static _ => { });
        Show("the shop opens and is scrolled to its end", static () => { }, static () => Shop.Scroll.NormalizedPosition > 0, ScrollShop);
        Show("300 masks are opened and scrolled to their end", GiveMasks, static () => Scenes.Find<MaskTiles>() is not { Scroll.NormalizedPosition: <= 0 }, ScrollMasks);
    }

    static double PerList(Cost[] frames) => 1 + frames.Sum(static f => f.Step) / frames.Sum(static f => f.List);
    static bool IsSlow(Cost[] frames) => PerList(frames) > MostPerList || frames.Any(static f => f.Step > MostStep);

    static Cost[] Play(string contentFolder, Display display, Action begin, Func<bool> goesOn, Action<int> act)
    {
        string folder = Directory.CreateTempSubdirectory("moment").FullName;
        var content = GameContent.Load(contentFolder);
        DrawList? drawn = null;
        var host = new HeadlessHost(folder, draw: list => drawn = list);
        var server = new EmbeddedServer(folder, content, () => host.UtcNow, 1);
        var engine = new GameEngine(host, new() { Stepped = true, ContentFolder = contentFolder });
        engine.OnAwaitWork += server.WaitIdle;
        engine.OnEnd += server.Dispose;
        CurrentGame.Cloud = server;
        BackendManagers.Create();
        void Until(Func<bool> condition) { while (!condition()) engine.Step(Frame); }

        ParseAgent.createInstanceIfNeed();
        AccountManager.SignUpAnonymousUser(null);
        Until(static () => AccountManager.IsUserAvailable);
        TolvoAgent.Instance.setConsent(true);
        GameStart.Begin();
        Until(static () => GameManager.isInstanceReady && GameManager.Instance.IsLoadCompleted);
        Prepare();
        Until(static () => MonstersManager.Instance.MonsterCount > 0);
        begin();
        Until(goesOn);

        var costs = new List<Cost>(4000);
        double list = 0;
        for (int i = 0; goesOn(); i++)
        {
            act(i);
            // A player's game goes on while the server thinks.
            server.WaitIdle();
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            double step = Display.Time(() => engine.Step(Frame));
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            if (i % FramesPerList == 0) list = Display.Time(() => display.Draw(drawn!));
            costs.Add(new(step, list, bytes));
        }
        engine.End();
        Directory.Delete(folder, true);
        return [.. costs];
    }

    /// Four heroes who are strong enough for their stage, and whom nothing interrupts.
    static void Prepare()
    {
        TutorialManager.Instance.SkipTutorial();
        ((ILocalSaveDataHandler)MilestoneManager.Instance).LoadSaveData(SaveSystem.Instance.CurrentSaveDataVersion, JsonNode.Parse("""{"lastClaim":99,"stage":1000}""")!);
        PlayerManager.Instance.Prestige = 1;
        PlayerManager.Instance.IncreaseStages(40, 0, 0, true);
        var heroes = HeroesManager.Instance;
        foreach (var hero in heroes.AllHeroDatas.Where(static h => !h.IsUnlocked).Take(3).ToArray()) heroes.UnlockHero(hero);
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.GlobalAttackDamageIncrease, 1e8f));
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.GlobalMaxHealthIncrease, 1e8f));
        foreach (var hero in heroes.Heroes) hero.MaxChainLength = OrbChain.MAX_POSSIBLE_CHAIN;
    }

    static void BeginFever()
    {
        Tournament.Join();
        UIManager.Instance.StartOrbFever();
    }

    static void TapLongest(int frame)
    {
        if (frame % FramesPerTap != 0) return;
        OrbChain? longest = null;
        foreach (var chain in OrbsRailUIView.Instance.OrbChains)
            if (chain.CanActivate && chain.Orbs[0].IsMovementEnabled && chain.ChainLength > (longest?.ChainLength ?? 0)) longest = chain;
        longest?.Orbs[0].Activate();
    }

    /// Begins once the machine stands there, and ends when the prize can be claimed.
    static void BeginJackpot()
    {
        PlayerManager.Instance.SetSlotDatas(new SlotReturnData
        {
            isJackpot = true, slotTypeList = [SlotType.Gem, SlotType.Gem, SlotType.Gem], rewardDataList = [new() { gemsQuantity = 200 }, new(), new()],
        });
        PlayerManager.Instance.AddPrestigeSlotIndex();
        PopUpManager.Show(PopUpManager.PopupWindowType.SLOT_MACHINE);
    }

    const int ScrolledFrames = 90;

    static ShopMenuUI Shop => UIManager.Instance.GetMenuUI<ShopMenuUI>();

    /// So few frames that the slowest of all is told: the one that opens it.
    static void ScrollShop(int frame)
    {
        if (frame == 0) UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Shop);
        Shop.Scroll.NormalizedPosition = 1 - frame / (ScrolledFrames - 1f);
    }

    static void GiveMasks()
    {
        var heroes = HeroesManager.Instance;
        foreach (var hero in heroes.AllHeroDatas.Where(static h => !h.IsUnlocked).ToArray()) heroes.UnlockHero(hero);
        ((EmbeddedServer)CurrentGame.Cloud).Give(masks: MASK_LIMIT - MasksManager.Instance.GetAllMasks().Count);
    }

    static void ScrollMasks(int frame)
    {
        if (frame == 0) PopUpManager.Show(PopUpManager.PopupWindowType.INVENTORY);
        if (frame > ScrolledFrames) Scenes.Find<MaskTiles>()!.Scroll.NormalizedPosition = 2 - frame / (float)ScrolledFrames;
    }

    static void BeginBurst() => OrbsRailUIView.Instance.AddTeamBurstCharge(OrbsRailUIView.MAX_TEAM_BURST_CHARGE);
}
