/*
 * Draws a number at each call of Begin and brings about the matching event through the game's
 * managers, the host or the network. Most of it happens at once, but a prestige is only wished for
 * and starts when BeginsPrestige finds the player free. Disturbances of clock and network last
 * beyond the call: AreUnfair reports them and PutRight ends them.
 */
using Trovanites.Engine;

namespace Trovanites.Robot;

/// Everything that begins, opens or pays by itself, whenever it is asked to.
sealed class Happenings(RandomSource chance, HeadlessHost host, SlowNetwork network)
{
    static readonly MonsterType[] Bosses = [MonsterType.Void, MonsterType.Jester, MonsterType.Boss, MonsterType.MiniBoss];
    static readonly float[] Absences = [1, 20, 110, 130, 3600, 30000, 90000, 400000];
    const float SlowestAnswer = 8, LongestOutage = 20, LargestClockError = 100;

    /// <summary>
    /// How far the host's clock is currently shifted from its proper time. SetClock needs it to
    /// replace one shift by another.
    /// </summary>
    TimeSpan clockError;
    bool wantsPrestige;

    static PlayerManager Player => PlayerManager.Instance;
    static GameManager Flow => GameManager.Instance;
    static bool IsBattle => Flow is { CurrentGameScene: GameManager.GameScene.Battle, IsInPrestige: false, IsPause: false };

    /// Nothing keeps the player from its button.
    static bool CanPrestige => Flow is { CurrentGameScene: GameManager.GameScene.Battle, IsInPrestige: false } && Player.Stage >= PrestigePopUp.OpensAt && !LessonPlayer.IsBusy
        && !UIManager.Instance.blockInputOverlay.ActiveSelf && !OrbsRailUIView.Instance.IsExpanded && !PopUpManager.Instance.HasPopStack();

    /// <summary>
    /// True while the network is down or slow, or the clock is wrong.
    /// </summary>
    public bool AreUnfair => network.IsDown || network.Delay > 0 || clockError != default;

    /// What has begun, or null if it couldn't now. Some of it needs somebody at the computer.
    public string? Begin(bool isSomebodyThere)
    {
        // Sixteen equally likely numbers; an event with two of them comes twice as often. When a
        // condition fails, the number falls through to the default and gives null, and nothing
        // else is tried in its place.
        switch (chance.Range(0, 16))
        {
            case 0 when IsBattle && MilestoneManager.Instance.LastClaim < MilestoneManager.Datas.Length:
                // Goes to the stage before the milestone first, then wins one more by itself. From
                // stage 42 to a milestone at 50 that makes 7 and then 1. Somebody already past it
                // gets 0 and then 1.
                WinStages(Math.Max(0, MilestoneManager.Datas[MilestoneManager.Instance.LastClaim].Stage - 1 - Player.Stage));
                WinStages(1);
                return "the next milestone";
            case 1 or 2 when IsBattle:
                var boss = Bosses[chance.Range(0, Bosses.Length)];
                MonstersManager.Instance.SetSaveMonster(boss);
                Player.IncreaseWaves(Player.TotalWaves, 0, 0, false);
                return $"the last wave before a {boss}";
            case 3 or 4:
                OrbsRailUIView.Instance.AddTeamBurstChargeWithEffect(OrbsRailUIView.MAX_TEAM_BURST_CHARGE);
                return "a full gauge";
            case 5 when EventsManager.Instance.OrbFeverNextAvailableTime != null:
                EventsManager.Instance.SetOrbFeverNextAvailableTime(true);
                return "the next orb fever";
            case 6 or 7 when isSomebodyThere:
                // Only noted here. The wish stays until BeginsPrestige can fulfil it, and drawing
                // it again meanwhile changes nothing.
                wantsPrestige = true;
                return "the wish for a prestige";
            case 8:
                FairyManager.Instance.SpawnFairies(chance.Range(1, 4));
                return "fairies";
            case 9:
                FairyManager.Instance.SetEventTraderActive(false);
                return "the season's trader";
            case 10:
                foreach (var hero in HeroesManager.Instance.Heroes) hero.UltimateCharge = hero.UltimateCost;
                return "all ultimates";
            case 11 or 12 when isSomebodyThere:
                float absence = Absences[chance.Range(0, Absences.Length)];
                // Pause and return follow each other at once; the absence is only a number given
                // to the engine, so no real time passes.
                GameEngine.Current.SetPaused(true);
                GameEngine.Current.SetPaused(false, absence);
                return $"{absence} s away";
            case 13 when isSomebodyThere:
                var codes = CurrentGame.Content.Server.Grants.GiftCodes;
                host.Links.Enqueue("trovanites://gift/" + codes[chance.Range(0, codes.Length)].Code);
                return "a gift link";
            case 14:
                // Half of the draws set the delay back to 0, so this case can also end an earlier
                // slowness. An outage is drawn separately and can come on top; the text then names
                // only the outage.
                network.Delay = chance.Value < 0.5f ? chance.Range(0.1f, SlowestAnswer) : 0;
                if (chance.Value < 0.3f) network.FailFor(chance.Range(1, LongestOutage));
                return network.IsDown ? "no network" : $"answers after {network.Delay:0.0} s";
            case 15 when isSomebodyThere:
                SetClock(TimeSpan.FromHours(chance.Range(-LargestClockError, LargestClockError)));
                return $"a clock that is {clockError.TotalHours:0} hours ahead";
            default: return null;
        }
    }

    static void WinStages(int stages)
    {
        Player.IncreaseStages(stages, 0, 0, true);
        // Saves after each gain, also when the number of stages was 0.
        Flow.SaveGame(true);
    }

    /// As soon as the player can. True when it begins.
    public bool BeginsPrestige()
    {
        // An unfulfilled wish is kept, so this can be called again and again until nothing is in
        // the way.
        if (!wantsPrestige || !CanPrestige) return false;
        wantsPrestige = false;
        // The super prestige comes in a fifth of the cases, and only for somebody who has had a
        // prestige before and owns enough gems.
        Flow.Prestige(chance.Value < 0.2f && Player.Prestige > 0 && Player.Gem >= SUPER_PRESTIGE_COST, 1);
        return true;
    }

    void SetClock(TimeSpan error)
    {
        // Moves the clock by the difference, so that errors don't add up. From 10 hours ahead to 5
        // hours behind it goes back by 15, and an error of zero restores the proper time while
        // keeping what has passed since.
        host.UtcNow += error - clockError;
        clockError = error;
    }

    /// Clock and network are as they should be.
    public void PutRight()
    {
        network.Mend();
        // The wish for a prestige isn't touched.
        if (clockError != default) SetClock(default);
    }
}
