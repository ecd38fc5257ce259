using System.Text.Json.Nodes;

namespace Trovanites.Robot;

/// For a while everything that begins by itself falls into whatever is under way, at random moments. Taps must go on counting, no window may lie over a prestige,
/// and the heroes fight on while nobody is there. Afterwards nobody holds the screen any more, game and server own the same, and a game opened again is as strong as before.
sealed class Meeting(RandomSource chance, HeadlessHost host)
{
    /// Seconds: of happenings, until all must be over, without a free moment, without a tap that counts, and after what was unfair.
    const double Span = 90, Patience = 300, LongestHold = 120, Deafness = 60, Aftermath = 10;
    const float Strongest = 9;
    /// Seconds that nobody is there. Until the game has noticed, it may wait for a reader; then the next wave comes soon.
    static readonly double[] Absences = [100, 100, 400];
    const double Noticed = 35, LongestLull = 30;

    /// The windows of a prestige. Gifts find their place there too.
    static readonly string[] OfPrestige = ["SLOT_MACHINE", "OPEN_CHEST", "COMPLETE_SET", "BUY_TOKEN", "INTERNET_REQUIRED", "ERROR", "DEEPLINK_GIFT", "DEEPLINK_GIFT_FAILED", "DEEPLINK_GIFT_ERROR"];

    readonly List<string> story = [];
    readonly List<StatModifier> luck = [];
    Happenings happenings = null!;
    SlowNetwork network = null!;
    EmbeddedServer server = null!;
    double now, begins = -1, ends, next, calmSince, lastSign, fairFrom, freeAt, leaves, returns, lastFight;
    int calls;
    object? lastState;
    OrbsRailUIView? rail;
    PopUp? intruder;

    public bool IsOver { get; private set; }
    /// What must be the same when the game is opened again. Null when the meeting found no end.
    public Strength? Strength { get; private set; }
    /// What the player asks for may be refused, and a little longer.
    public bool IsUnfair => now < fairFrom;
    /// No hand touches the game.
    public bool IsNobodyThere => now >= leaves && now < returns;
    /// What happened when.
    public string Story => string.Join('\n', story);

    static PlayerManager Player => PlayerManager.Instance;
    static GameManager Flow => GameManager.Instance;
    static PopUpManager Windows => PopUpManager.Instance;

    public ICloudClient Watch(EmbeddedServer embedded)
    {
        (server, network) = (embedded, new(embedded));
        happenings = new(chance, host, network);
        return network;
    }

    public void Step(double time)
    {
        now = time;
        network.Step(now);
        if (happenings.AreUnfair) fairFrom = now + Aftermath;
        if (Flow.CurrentGameScene == GameManager.GameScene.Unknown) return;
        if (begins < 0) Begin();
        if (now < ends) Disturb();
        else AwaitCalm();
        WatchPrestige();
        if (IsNobodyThere)
        {
            WatchBattle();
            return;
        }
        if (happenings.BeginsPrestige()) Tell("a prestige");
        WatchTaps();
    }

    void Begin()
    {
        (begins, next, lastSign) = (now, now + chance.Range(0, 10f), now);
        double absence = Absences[chance.Range(0, Absences.Length)];
        leaves = now + chance.Range(0, (float)Span);
        (returns, ends) = (leaves + absence, now + Span + absence);
        float strength = MathF.Pow(10, chance.Range(0, Strongest));
        foreach (var role in (StatModifier.Type[])[StatModifier.Type.AttackerAttackDamageIncrease, StatModifier.Type.DefenderAttackDamageIncrease, StatModifier.Type.SupporterAttackDamageIncrease])
            luck.Add(new(role, strength));
        foreach (var bonus in luck) GlobalStatManager.Instance.ApplyStat(bonus);
        Windows.OnAnyPopUpOpen += window => Tell("the window " + window.GameObject.Name);
        Tell($"a team {strength} times as strong, after {Player.Prestige} prestiges");
    }

    void Tell(string what) => story.Add($"{now:0.0} s: {what}, {Describe()}");

    static string Describe()
    {
        string holders = string.Join('+', Enum.GetValues<ScreenHolder>().Where(ScreenHold.Instance.IsHeldBy));
        return $"at stage {Player.Stage} in {Flow.CurrentGameScene}{(Flow.IsInPrestige ? " with a prestige" : "")}{(Flow.IsPause ? ", paused" : "")}, "
            + $"screen held by {(holders == "" ? "nobody" : holders)}, window {Windows.GetFirstPopUp(true)?.GameObject.Name ?? "none"}";
    }

    /// Often one right after the other.
    void Disturb()
    {
        calmSince = now;
        if (now < next) return;
        next = now + (chance.Value < 0.6f ? chance.Range(0, 1f) : chance.Range(1, 10f));
        if (happenings.Begin(!IsNobodyThere) is { } what) Tell(what);
    }

    void WatchPrestige()
    {
        if (!Flow.IsInPrestige || !ScreenHold.Instance.IsHeldBy(ScreenHolder.Prestige) || Windows.GetFirstPopUp() is not { GameObject.ActiveSelf: true } window || window == intruder) return;
        intruder = window;
        if (!OfPrestige.Contains(window.GameObject.Name)) Log.Error("A window lies over the prestige: " + Describe());
    }

    /// Only a prestige may wait, for the choice of a team.
    void WatchBattle()
    {
        lastSign = now;
        if (Input.IdleSeconds < Noticed || Flow.IsInPrestige || !Flow.IsPause && MonstersManager.Instance.MonsterCount > 0) lastFight = now;
        if (now - lastFight < LongestLull) return;
        lastFight = now;
        Log.Error("The heroes don't fight on while nobody is there: " + Describe());
    }

    /// Whatever is under way, a tap must soon lead to something.
    void WatchTaps()
    {
        if (rail != OrbsRailUIView.Instance) (rail = OrbsRailUIView.Instance).OnOrbChainActivated += (_, _) => lastSign = now;
        var state = (network.Calls, Windows.GetFirstPopUp(), TutorialManager.Instance.AsksForTapAt != null, DialogManager.Instance.AsksForTapAt != null,
            UIManager.Instance.heroSelectionUI.ListItems.Count(static t => t.IsSelected));
        if (!state.Equals(lastState) || Windows.GetFirstPopUp() is IAsksForTap) (lastState, lastSign) = (state, now);
        if (now - lastSign < Deafness) return;
        lastSign = now;
        Log.Error($"No tap has counted for {Deafness} s: " + Describe());
    }

    void AwaitCalm()
    {
        if (happenings.AreUnfair) happenings.PutRight();
        bool isFree = Flow is { CurrentGameScene: GameManager.GameScene.Battle, IsPause: false } && !TutorialManager.Instance.IsTutorialRunning
            && !UIManager.Instance.blockInputOverlay.ActiveSelf && Clock.Scale == 1;
        if (isFree) freeAt = now;
        // Nor is an answer on its way.
        if (!isFree || !UIManager.IsScreenQuiet || !network.HasAnswered || network.Calls != calls) (calmSince, calls) = (now, network.Calls);
        bool isCalm = now > calmSince + 1;
        if (isCalm)
        {
            // What still flies is the player's, and may lead to a request.
            Pending.Settle();
            // An event that has opened is joined within a minute, or when the game is opened again.
            EventsManager.Instance.CheckEventTime();
            isCalm = network.Calls == calls;
        }
        IsOver = isCalm || now > ends + Patience;
        if (!IsOver) return;
        if (isCalm)
        {
            CompareGoods();
            foreach (var bonus in luck) GlobalStatManager.Instance.RemoveStat(bonus);
            Strength = new();
        }
        // Otherwise he had much to look at.
        else if (now > freeAt + LongestHold) Log.Error("Somebody still holds the game: " + Describe());
    }

    void CompareGoods()
    {
        server.WaitIdle();
        JsonObject records = [];
        server.Server.Store.Change(AccountManager.UserId, player =>
        {
            new PlayerRecords(new(server.Server, player)).AddTo(records);
            return 0;
        });
        foreach (var (record, fields) in new (string, string[])[]
        {
            ("player", ["gems", "souls", "maskDust", "prestige", "chestPoints"]), ("heroes", ["unlockSkins", "unlockMaskSkins"]),
            ("masks", ["data"]), ("runes", ["data", "masteryExp"]), ("pets", ["data"]), ("artifacts", ["data"]), ("shop", ["vipLevel", "vipPoints"]),
            ("events", EventsManager.Instance.CheckIsEventActive(EventCode.PickUpShop) ? ["eventCurrency"] : []),
        })
        {
            var own = ServerManager.Instance.handlers[record].GetSaveData()!;
            // As the player sees it.
            if (record == "events") own["eventCurrency"] = EventsManager.Instance.EventCurrency;
            // One is a lesson's, for the first relic. Without a connection that waits.
            if (record == "player" && TutorialManager.Instance.TutorialArcana) own["souls"] = Player.Souls - 1;
            foreach (string field in fields)
                if (records[record]![field] is var known && !JsonNode.DeepEquals(known, own[field]))
                    Log.Error($"The server's {record}.{field} differ from the game's: {known?.ToJsonString()} and {own[field]?.ToJsonString()}");
        }
    }
}
