using System.Diagnostics;
using System.Text.Json.Nodes;
using Trovanites.Game;
using Trovanites.Game.Tests;
using Trovanites.GameServer;

namespace Trovanites.Bench;

/// The real game where everything goes off at once: what its frames cost without the graphics card.
static class Moments
{
    const double Frame = 1 / 60.0;
    const int FramesPerTap = 4;

    public static void Measure(string contentFolder)
    {
        // The first run is for the compiler.
        foreach (bool isShown in (bool[])[false, true])
        {
            Play(contentFolder, isShown ? "an orb fever, 15 taps a second" : "", BeginFever, static () => OrbsRailUIView.Instance.OrbFeverStarted, TapLongest);
            Play(contentFolder, isShown ? "a team burst" : "", BeginBurst, static () => GameViewManager.Instance.IsTeamBurstRunning, static _ => { });
            Play(contentFolder, isShown ? "a slot machine's jackpot" : "", BeginJackpot, static () => Scenes.Find<SlotMachinePopUp>() is { AsksForTapAt: null }, static _ => { });
            Play(contentFolder, isShown ? "the shop opens and is scrolled to its end" : "", static () => { }, static () => Shop.Scroll.NormalizedPosition > 0, ScrollShop);
        }
    }

    static void Play(string contentFolder, string name, Action begin, Func<bool> goesOn, Action<int> act)
    {
        string folder = Directory.CreateTempSubdirectory("moment").FullName;
        var content = GameContent.Load(contentFolder);
        var host = new HeadlessHost(folder, draw: static _ => { });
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

        var times = new List<double>(4000);
        int collections = GC.CollectionCount(0);
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; goesOn(); i++)
        {
            act(i);
            long start = Stopwatch.GetTimestamp();
            engine.Step(Frame);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        bytes = (GC.GetAllocatedBytesForCurrentThread() - bytes) / times.Count;
        collections = GC.CollectionCount(0) - collections;
        times.Sort();
        if (name != "") Console.WriteLine(FormattableString.Invariant($"{name,-58}{times[times.Count / 2],9:0.0000} ms {bytes,8} bytes; of {times.Count} frames the slowest hundredth from {times[times.Count * 99 / 100]:0.0} ms; {collections} collections"));
        engine.End();
        Directory.Delete(folder, true);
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
        PlayerManager.Instance.SetSlotDatas(new SlotReturnData { isJackpot = true, slotTypeList = [SlotType.Gem, SlotType.Gem, SlotType.Gem], rewardDataList = [new() { gemsQuantity = 200 }, new(), new()] });
        PlayerManager.Instance.AddPrestigeSlotIndex();
        PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.SLOT_MACHINE, GlobalDef.PopInsertType.IMMEDIATE);
    }

    const int ScrolledFrames = 90;

    static ShopMenuUI Shop => UIManager.Instance.GetMenuUI<ShopMenuUI>();

    /// So few frames that the slowest of all is told: the one that opens it.
    static void ScrollShop(int frame)
    {
        if (frame == 0) UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Shop);
        Shop.Scroll.NormalizedPosition = 1 - frame / (ScrolledFrames - 1f);
    }

    static void BeginBurst() => OrbsRailUIView.Instance.AddTeamBurstCharge(OrbsRailUIView.MAX_TEAM_BURST_CHARGE);
}
