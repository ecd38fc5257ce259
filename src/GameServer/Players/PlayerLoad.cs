using System.Collections.Immutable;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer;

/// Brings server and game together when the game starts: each takes from the other what only that one knows.
sealed class PlayerLoad(Turn turn)
{
    static readonly ImmutableArray<int> EarlierMastery =
        [50, 130, 250, 400, 800, 900, 1000, 1100, 1230, 1380, 1560, 1780, 2040, 2350, 2720, 3150, 3650, 4200, 4800, 5500, 6300, 7200];

    PlayerRow Player => turn.Player;
    PlayerState State => turn.State;

    /// The records with the save to go on with, if the game's own is missing or older.
    public JsonObject Answer(string run)
    {
        GiveCurrencyToItsSeason();
        var sent = RunDocument.Read(run);
        // A game begun without the server names nobody. It is his if he came as far there as in his own.
        if (sent is { User: "" } && !IsBehindHisOwn(sent)) sent = sent with { User = State.User };
        bool isCurrent = sent != null && TryTakeIn(run, sent);
        var kept = isCurrent ? null : turn.NewestRun();
        // Without any save the game begins anew, and with it the road of milestones.
        if (!WaitsForNewerBuild) SettleWith((isCurrent ? sent : kept?.Document) ?? RunDocument.Read("{}")!);
        turn.SettleTheClock();
        if (Player.offensiveNameState == OffensiveNameState.PendingReview) Player.offensiveNameState = OffensiveNameState.None;

        return kept == null && sent != null && IsOthers(sent) ? FreshAnswer() : Records(kept?.Text);
    }

    public JsonObject FreshAnswer() => Records($$"""{"VERSION":{{turn.Content.Game.VersionCode}}}""");

    /// Before the game has sent its save. Whether that lacks something is seen to when it loads.
    public JsonObject Preview() => Records(turn.NewestRun()?.Text);

    JsonObject Records(string? run)
    {
        KeepMastery();
        int version = turn.Content.Game.VersionCode;
        var answer = new JsonObject { ["saveDataVersion"] = version, ["serverCurrentVersion"] = version };
        if (WaitsForNewerBuild) answer["isSaveNewer"] = true;
        new PlayerRecords(turn).AddTo(answer);
        if (run != null) answer["current"] = JsonNode.Parse(run);
        return answer;
    }

    /// The player has used a newer build here. What it saved waits for it.
    bool WaitsForNewerBuild => Player.runVersion > turn.Content.Game.VersionCode;

    bool IsBehindHisOwn(RunDocument run) => turn.NewestRun()?.Document is { } own && (run.Prestige, run.Stage).CompareTo((own.Prestige, own.Stage)) < 0;

    /// It names neither this user nor whom his own last save names, which may be nobody.
    bool IsOthers(RunDocument run) => run.User != State.User && run.User != (turn.NewestRun()?.Document.User ?? "");

    /// False for a save from before the last prestige that the server knows of, from another build or of another user.
    public bool TryTakeIn(string text, RunDocument run)
    {
        if (run.Version > turn.Content.Game.VersionCode || IsOthers(run)) return false;
        if (!WaitsForNewerBuild)
        {
            if (run.Prestige < Player.runPrestige || run.Version < Player.runVersion) return false;
            turn.KeepRun(text);
            (Player.runPrestige, Player.runVersion) = (run.Prestige, run.Version);
        }
        // After a loss the server's own count may lie behind.
        Player.prestige = Math.Max(Player.prestige, run.Prestige);
        Player.maxStage = Math.Max(Player.maxStage, run.Stage);
        int[] heroes = [.. run.UnlockedHeroes.Where(id => turn.Content.Heroes.Any(h => h.HeroId == id))];
        if (heroes.Length > 0) Player.unlockedHeroes = heroes;

        // Two things the game makes by itself.
        if (run.HasFirstPet && !State.Pets.Has(0)) State.Pets.Put(new() { id = 0, level = 1 });
        foreach (var hero in turn.Content.Heroes)
            if (run.WornMasks.Contains(hero.DefaultMaskId) && !State.Masks.Has(hero.DefaultMaskId)) State.Masks.Put(NewPlayer.DefaultMask(turn, hero));
        return true;
    }

    /// The game may have ended between a grant and its own save. It will then claim anew.
    void SettleWith(RunDocument run)
    {
        turn.TakeBackMilestones(run);
        turn.SettleRelics(run);
        turn.UndoWhatWasNotReceived(run);
    }

    /// Ranks of rune mastery took less experience in earlier builds. Whoever had reached one keeps it.
    void KeepMastery()
    {
        if (Player.keepsMastery) return;
        Player.keepsMastery = true;
        var runes = turn.Content.Runes;
        int rank = (runes with { RuneMasteryExpReq = EarlierMastery }).RankAt(Player.masteryExp);
        if (rank > 1) Player.masteryExp = Math.Max(Player.masteryExp, runes.RuneMasteryExpReq[rank - 2]);
    }

    /// Earlier builds kept one for all seasons. It is the last one's, whatever day the clock shows.
    void GiveCurrencyToItsSeason()
    {
        if (Player.eventCurrency == 0 || State.Events.All.Where(static e => EventList.CodeOf(e.id) == EventCode.PickUp).MaxBy(static e => e.joinDate) is not { } last) return;
        last.currency += Player.eventCurrency;
        Player.eventCurrency = 0;
    }
}
