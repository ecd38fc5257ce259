namespace Trovanites.Rules;

/// A quest. `HeroId` -1 counts for every hero. In a hero's chain `ChainPlace` counts from 1, elsewhere it is 0.
public sealed record MissionData(int Id, MissionType MissionType, int HeroId, int Count, int UnlockStage, int QuestPoint, int Gem, int ChainPlace = 0, int ChainLength = 0)
{
    string Key => "QUEST_" + MissionType.ToString().ToUpperInvariant();

    public string Name =>
        ChainPlace == 0 ? RulesHost.Text(Key + "_TITLE", "game") : string.Format(RulesHost.Text("QUEST_CHAIN_TITLE", "game"), ChainPlace, ChainLength);

    /// `heroName`: of the quest's hero, if it has one.
    public string GetDesc(string? heroName) => string.Format(RulesHost.Text(Key + (HeroId < 0 ? "_DESC" : "_HERO_DESC"), "game"), Count, heroName);
}
