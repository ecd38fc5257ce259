/*
 * Makes the saved game of an advanced player out of a seed. Create lets a robot play briefly in
 * the folder, then overwrites milestones and lessons, has the server give goods, raises the stage
 * and saves. The draws share one random source, so a draw added in between changes those after it
 * for the same seed.
 */
using System.Text.Json.Nodes;
using Trovanites.Game.Tests;

namespace Trovanites.Robot;

/// Somebody who has come far. Some lessons still lie before him.
static class Veteran
{
    static readonly int[] Goods = [0, 40, 2000];

    /// Leaves his game in the folder.
    public static void Create(string folder, int seed, DateTime date)
    {
        var chance = new RandomSource((ulong)seed);
        using var robot = new RobotGame(new(Minutes: 0.2, Seed: seed, Data: folder, Date: date));
        robot.Play();
        // The stage lies one past the last claimed milestone: a milestone at 98 gives 99.
        // Prestiges, at most three, are drawn only where the stage is high enough for that window.
        int road = chance.Range(3, MilestoneManager.Datas.Length), stage = MilestoneManager.Datas[road - 1].Stage + 1, prestiges = stage < PrestigePopUp.OpensAt ? 0 : chance.Range(0, 4);
        Load(MilestoneManager.Instance, new JsonObject { ["lastClaim"] = road, ["stage"] = stage });
        var lessons = new JsonObject();
        foreach (var lesson in typeof(TutorialLocalSaveData).GetFields()) lessons[lesson.Name] = chance.Value < 0.7f;
        (lessons["intro"], lessons["unlockHeroes"], lessons["fakeArcana"]) = (true, true, false);
        Load(TutorialManager.Instance, lessons);
        // Lessons that belong to claimed milestones count as learnt, whatever the lot above said.
        foreach (var passed in MilestoneManager.Datas[..road]) TutorialManager.Instance.MarkLesson(passed.RewardType, true);
        int goods = Goods[chance.Range(0, Goods.Length)];
        robot.Server.Give(gems: goods, dust: goods, souls: goods, tokens: chance.Range(0, 4), masks: chance.Range(0, 40), runes: chance.Range(0, 20),
            pets: chance.Range(0, 6), relics: chance.Range(0, 6), more: turn => (turn.Player.prestige, turn.Player.maxStage) = (prestiges, stage));
        PlayerManager.Instance.IncreaseStages(stage - PlayerManager.Instance.Stage, 0, 0, true);
        SaveSystem.Instance.IsSaveEnabled = true;
        GameManager.Instance.SaveGame(true);
    }

    static void Load(ILocalSaveDataHandler manager, JsonObject record) => manager.LoadSaveData(SaveSystem.Instance.CurrentSaveDataVersion, record);
}
