/*
 * Closes the game at awkward moments, opens it again from the same folder and compares the run
 * with what it was. Reopen replaces `game`, and the static managers then belong to the new one, so
 * whatever is to be compared must be read before. Other tests go round the closing: they put a
 * save or a single record straight into the loading code, to try changed values and old versions,
 * or restart from within the game.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

/// The run goes on where it was, whenever the game was closed.
public sealed class RunSaveTests : RestartTest
{
    static PlayerManager Player => TestGame.Player;
    static GameManager Flow => TestGame.Flow;

    public RunSaveTests() => game = TestGame.Started(folder: folder);

    /// <summary>
    /// The argument is evaluated first, so the old game is closed before the new one opens the
    /// folder; what Close returns is handed on to it.
    /// </summary>
    void Reopen() => game = TestGame.Returned(folder, game.Close());

    /// Changed, they would lead into a prestige or to somebody else, or be paid out; or they follow from others.
    static readonly string[] Fixed =
    [
        "prestige", "transcendSouls", "slotIndex", "iapSlotIndex", "waveType", "monsterType", "userId", "tokenDeeplink", "inventoryEventCurrency", "nextMaskId", "lastClaim", "passedStage", "isLock", "newQuests",
    ];

    /// <summary>
    /// Changes each value according to its kind, so that one which loading ignores is found out:
    /// flags flip, numbers rise by 1, dates go back an hour, an unset date gets a fixed one, and
    /// texts stay. The fixed names are asked first, which keeps whole records and lists under them
    /// as they are. Copies are needed because a JsonNode can have only one parent.
    /// </summary>
    static JsonNode? Other(string name, JsonNode? value) => value switch
    {
        _ when Fixed.Contains(name) => value?.DeepClone(),
        JsonObject record => new JsonObject(record.Select(static v => KeyValuePair.Create(v.Key, Other(v.Key, v.Value)))),
        JsonArray list => new JsonArray([.. list.Select(v => Other(name, v))]),
        JsonValue known when known.TryGetValue(out bool isTrue) => !isTrue,
        JsonValue known when known.TryGetValue(out DateTime date) => date == default ? new(2026, 1, 5, 10, 0, 0, DateTimeKind.Utc) : date.AddHours(-1),
        JsonValue known when known.TryGetValue(out double number) => number + 1,
        _ => value?.DeepClone(),
    };

    [Fact]
    public void Every_value_of_a_save_is_read()
    {
        Reopen();
        var save = SavedValues.NewSave;
        string[] parts = ["STAT", "shop", "eventTournament", "ANALYTICS", "ADS", "PLAYER", "events", "RUNES", "MIDAS", "PERKS", "milestone", "POWERUP", "MISSION", "inbox"];
        foreach (string part in parts) save[part] = Other(part, save[part]);
        // Saving is turned off first, or closing the game could write its own values over the
        // changed save.
        SaveSystem.Instance.IsSaveEnabled = false;
        SaveSystem.Instance.SetSaveData(save.ToJsonString());
        Reopen();
        // What remains is in the changed save but not in the one made after loading it. A value
        // that wasn't read would come back different and be named here.
        Assert.Equal([], SavedValues.Of(save, parts).Except(SavedValues.Of(SavedValues.NewSave, parts)));
    }

    [Fact]
    public void A_boss_comes_back_of_the_same_kind()
    {
        Player.IncreaseStages(3, 0, 0, true);
        for (int i = 0; i < 3; i++) game.Clear();
        int wave = Player.CurrentWave;
        Reopen();
        Assert.Equal((4, wave, GameManager.WaveType.Normal), (Player.Stage, Player.CurrentWave, Flow.CurrentWaveType));

        // Closed during the fight, the game returns in a normal wave 10. Only SaveMonsterType
        // remembers the mini-boss, and from it he is made again when he is reached.
        game.PlayTo(GameManager.WaveType.MiniBoss);
        Reopen();
        Assert.Equal((10, GameManager.WaveType.Normal, MonsterType.MiniBoss), (Player.CurrentWave, Flow.CurrentWaveType, TestGame.Enemies.SaveMonsterType));

        // Limbo does outlast a restart. A wave cleared there moves neither stage nor wave, and
        // FightBoss must still bring the mini-boss who was left.
        game.PlayTo(GameManager.WaveType.MiniBoss);
        Flow.LeaveBoss();
        Reopen();
        Assert.Equal(GameManager.WaveType.Limbo, Flow.CurrentWaveType);
        game.Clear();
        Assert.Equal((4, 10), (Player.Stage, Player.CurrentWave));
        Flow.FightBoss();
        Assert.Equal(MonsterType.MiniBoss, TestGame.Enemies.Monsters.Single().Type);
    }

    /// The jester of somebody who has been at stage 100 waits at 85.
    [Theory]
    [InlineData(0, 7, "species-fish")]
    [InlineData(1, 60, "species-")]
    [InlineData(1, 82, "jester")]
    public void The_coming_boss_alone_is_shown(int prestige, int stage, string picture)
    {
        // Given to the server before the reopening, so that the new game starts with it. At 82 the
        // jester at 85 is the coming boss; at 60 he is still too far off.
        if (prestige > 0) game.Server.Give(more: turn => (turn.Player.prestige, turn.Player.maxStage) = (prestige, 100));
        Player.IncreaseStages(stage - 1, 0, 0, true);
        Reopen();
        game.Run(2);
        var hud = HUDUIManager.Instance;
        // An icon scaled to 0 can't be seen although its objects may be active, so it is left out.
        // Exactly one active image must remain, or Single throws.
        var shown = new[] { hud.StageIcon, hud.JesterStageIcon }.Where(static i => i.LocalScale.X > 0).SelectMany(static i => i.All<Image>());
        Assert.Contains(picture, shown.Single(static i => i.GameObject.ActiveInHierarchy).Sprite!.Name);
    }

    [Fact]
    public void A_reward_that_was_not_taken_is_offered_again()
    {
        ((ILocalSaveDataHandler)MilestoneManager.Instance).LoadSaveData(0, JsonNode.Parse("""{"lastClaim":0}""")!);
        Player.IncreaseStages(1, 0, 0, true);
        Reopen();
        game.RunUntil(static () => MilestoneManager.Instance.IsClaiming);
    }

    [Theory]
    [InlineData(0.2)]
    [InlineData(0.9)]
    [InlineData(1.8)]
    [InlineData(4)]
    public void Gold_of_the_last_kill_is_never_lost(double seconds)
    {
        Player.IncreaseStages(5, 0, 0, true);
        game.Clear();
        game.Run(5);
        // Read before the kill: afterwards part of the gold may already be with the player, and
        // the wave's total may belong to the next wave. Whatever the delay, the sum must be there
        // after the reopening.
        var (gold, worth) = (Player.Gold, TestGame.Enemies.CurrentWaveTotalGold);
        game.Clear();
        Flow.TogglePause(true);
        game.Run(seconds);
        Reopen();
        Assert.Equal((gold + worth).ToDouble(), Player.Gold.ToDouble(), 0.5);
    }

    [Fact]
    public void A_window_closed_while_minimised_saves_too()
    {
        Player.IncreaseStages(5, 0, 0, true);
        double gold = (Player.Gold + TestGame.Enemies.CurrentWaveTotalGold).ToDouble();
        game.Clear();
        game.Run(1);
        game.Engine.SetPaused(true);
        Reopen();
        Assert.Equal(gold, Player.Gold.ToDouble(), 0.5);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_restart_goes_on_from_the_save_or_from_the_server(bool clears)
    {
        // Stage 1 + 5 = 6 is saved with true and reaches the server; 6 + 2 = 8 is saved with false
        // and stays in the local save. Hence 6 when the restart clears, and 8 when it doesn't.
        Player.IncreaseStages(5, 0, 0, true);
        Flow.SaveGame(true);
        game.Run(1);
        Player.IncreaseStages(2, 0, 0, true);
        Flow.SaveGame(false);
        game.PlayTo(GameManager.WaveType.MiniBoss);
        Flow.LeaveBoss();
        game.Run(1);
        // The run has just gone into limbo. With Normal written over it the restart begins in an
        // ordinary wave, which is why the main music is expected below.
        Player.SavedWaveType = GameManager.WaveType.Normal;
        Flow.SaveGame(false);
        // Slowed time, a looping sound and a prestige just begun are all under way when the
        // restart comes, and none of them may outlive it.
        GameViewManager.Instance.PlayUltimateOverlayAndSlowTime(2, 0, 0);
        AudioManager.Instance.PlayAudio(AudioItem.SFX_ASTRAL_LOOP);
        Flow.Prestige(false, 1);
        game.Step();
        RestartManager.RestartFromLoading(clears);
        game.Step(3);
        game.AwaitBattle();
        Assert.Equal((clears ? 6 : 8, 1f), (Player.Stage, Clock.Scale));
        game.Run(2);
        Assert.Equal((1f, 0f), (Mixer.Group("music/main").Volume, Mixer.Group("music/limbo").Volume));
        // Both pieces of music keep looping, limbo at volume 0. A third name here would be the
        // loop started before the restart.
        Assert.Equal(["BGM_LIMBO - BGM_LIMBO", "BGM_MAIN - BGM_MAIN"], AudioManager.Instance.All<AudioSource>().Where(static s => s.IsPlaying && s.Loop).Select(static s => s.GameObject.Name).Order());
    }

    /// <summary>
    /// The record is alike and its version decides what holds. At 139 ground 4 becomes 1 and both
    /// slots count as shown; at 150 ground and slot 2 are kept, but not the bought slot 3; at 204
    /// all three are. A saved -2 makes the indices -2 and -1, and both end as AllSlotsShown.
    /// </summary>
    [Theory]
    [InlineData(139, 1, PlayerManager.AllSlotsShown, PlayerManager.AllSlotsShown)]
    [InlineData(150, 4, 2, PlayerManager.AllSlotsShown)]
    [InlineData(204, 4, 2, 3)]
    // Places that no machine has would hold the player at his.
    [InlineData(204, 4, PlayerManager.AllSlotsShown, PlayerManager.AllSlotsShown, -2)]
    public void Old_saves_bring_what_still_holds(int version, int ground, int slots, int bought, int saved = 2)
    {
        var record = JsonNode.Parse($$"""{"stage":9,"wave":3,"saveBg":4,"slotIndex":{{saved}},"iapSlotIndex":{{saved + 1}}}""")!;
        // Stage 9 is loaded, not reached, so nobody may be told of a next stage.
        int told = 0;
        Player.OnEnterNextStage += () => told++;
        ((ILocalSaveDataHandler)Player).LoadSaveData(version, record);
        Assert.Equal((9, 3, ground, slots, bought, 0), (Player.Stage, Player.CurrentWave, Player.SavedBGIndex, Player.PrestigeSlotIndex, Player.IapSlotIndex, told));
    }

    /// <summary>
    /// The record carries 500 + 120 = 620 in its souls, so those still owed aren't lost if only the
    /// record survives. A null for the slots must leave the very list the player already has.
    /// </summary>
    [Fact]
    public void The_servers_record_holds_back_the_souls_of_a_prestige()
    {
        (Player.Souls, Player.TranscendingSouls) = (500, 120);
        var handler = (IServerSaveDataHandler)Player;
        var record = handler.GetSaveData()!;
        Assert.Equal(620, (int)record["souls"]!);
        record["slotDatas"] = null;
        var kept = Player.PrestigeSlotDatas;
        handler.LoadSaveData(320, record);
        Assert.Equal((620, true), (Player.Souls, ReferenceEquals(kept, Player.PrestigeSlotDatas)));
        Player.TranscendingSouls = 0;
    }
}
