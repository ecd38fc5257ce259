/*
 * Runs a hero's talent tree: points, levels and the links that open one talent after another.
 * BuildTalents makes the talents from the settings. UpgradePassiveSkill moves a point into one and
 * lets CheckNextPassiveSkill open its follower, and the reset methods give the points back.
 * Loading uses the same check to rebuild the links. The max chain talent stands beside the tree
 * and rises with the total of points without using them up.
 */
namespace Trovanites.Game;

/// Odd ids form the left branch of the tree, even ones the right; the last joins them.
partial class HeroData
{
    const int INITIAL_CAPACITY = 10;

    /// <summary>
    /// Ids must run from 1 without gaps, because CheckNextPassiveSkill takes the count as the last
    /// id.
    /// </summary>
    readonly Dictionary<int, PassiveSkill> _passiveSkillById = new(INITIAL_CAPACITY);
    readonly Dictionary<PassiveSkillSettings, PassiveSkill> _passiveSkillBySettings = new(INITIAL_CAPACITY);

    public List<PassiveSkill> AllPassiveSkillData { get; } = new(INITIAL_CAPACITY);
    public MaxChainPassiveSkill MaxChainPassiveSkillData { get; private set; } = null!;
    /// Not spent yet.
    public int PassiveSkillPoints { get => saved.passiveSkillPoints; private set => saved.passiveSkillPoints = value; }
    public int SpentPassiveSkillPoints { get; private set; }
    /// <summary>
    /// Spending and resetting only shift points between the two, so the total and the locks that
    /// hang on it stay put.
    /// </summary>
    public int TotalSkillPoint => PassiveSkillPoints + SpentPassiveSkillPoints;
    /// Points go on coming when all talents are at their last level.
    public bool HasPointToSpend => PassiveSkillPoints > 0 && AllPassiveSkillData.Exists(static t => !t.IsLevelMaxed);
    /// Links of a branch that are open, the one into the last talent included.
    public int LeftConnectedPassiveSkillsCount { get; private set; }
    public int RightConnectedPassiveSkillsCount { get; private set; }
    /// True for the left branch, false for the right one alone, null while neither is.
    public bool? CompleteBranch =>
        LeftConnectedPassiveSkillsCount == AllPassiveSkillData.Count / 2 ? true : RightConnectedPassiveSkillsCount == AllPassiveSkillData.Count / 2 ? false : null;

    void BuildTalents()
    {
        foreach (var settings in HeroSettings.PassiveSkillSettings)
        {
            // Counted before the talent is added, so the first two start open.
            var talent = new PassiveSkill(settings, this) { IsConnected = AllPassiveSkillData.Count < 2 };
            AllPassiveSkillData.Add(talent);
            _passiveSkillById[settings.Id] = talent;
            _passiveSkillBySettings[settings] = talent;
        }
        MaxChainPassiveSkillData = new(HeroSettings.MaxChainPassiveSkillSettings, this);
    }

    public PassiveSkill? GetPassiveSkillBySettings(PassiveSkillSettings? settings) => settings == null ? null : _passiveSkillBySettings.GetValueOrDefault(settings);

    /// <summary>
    /// Only adds the points. Links and the max chain follow when CheckNextPassiveSkill and
    /// UpgradeMaxChainPassiveSkill are called next.
    /// </summary>
    public void IncreasePassiveSkillPoints(int value) => PassiveSkillPoints += value;

    public void UpgradePassiveSkill(int id)
    {
        if (!_passiveSkillById.TryGetValue(id, out var talent) || talent.IsLevelMaxed || PassiveSkillPoints < 1) return;
        PassiveSkillInternal change = talent;
        change.LevelInternal++;
        PassiveSkillPoints--;
        SpentPassiveSkillPoints++;
        // After the level and the points, as it reads both; the event comes last so that listeners
        // see the finished state.
        CheckNextPassiveSkill(id, false);
        change.InvokeOnLevelUp();
    }

    /// Opens the talent that follows, when it may be.
    public void CheckNextPassiveSkill(int currentId, bool isReset)
    {
        if (!_passiveSkillById.TryGetValue(currentId, out var current)) return;
        // Talents 1 and 2 begin the branches and stay open; others close until reached again.
        if (isReset) { current.IsConnected = currentId < 3; return; }
        int last = _passiveSkillById.Count;
        if (currentId == last) return;
        // In a tree of 9, 8 leads to 9 and 7 does too, by 7 + 2; other talents lead to the next in
        // their branch.
        int nextId = currentId == last - 1 ? last : currentId + 2;
        var next = _passiveSkillById[nextId];
        // A link already open isn't counted again when its talent gains more levels.
        if (next.IsConnected) return;
        bool isLeft = currentId % 2 == 1;
        if (nextId == last)
        {
            int opened = isLeft ? LeftConnectedPassiveSkillsCount : RightConnectedPassiveSkillsCount;
            // The last talent may stay closed while the other branch is unfinished, and each
            // further level of this one comes here again. The limit, 4 of 9, keeps its link from
            // counting twice.
            if (current.Level >= 1 && opened < last / 2 && !next.IsLock) CountLink(isLeft);
            // Opens only with both branches complete: 4 + 4 = 9 - 1.
            next.IsConnected = LeftConnectedPassiveSkillsCount + RightConnectedPassiveSkillsCount == last - 1 && !next.IsLock;
        }
        else
        {
            next.IsConnected = !next.IsLock && current.Level > 0;
            if (next.IsConnected) CountLink(isLeft);
        }
    }

    void CountLink(bool isLeft)
    {
        if (isLeft) LeftConnectedPassiveSkillsCount++;
        else RightConnectedPassiveSkillsCount++;
    }

    public void ResetPassiveSkill(int id)
    {
        if (!_passiveSkillById.TryGetValue(id, out var talent)) return;
        PassiveSkillInternal change = talent;
        int level = change.LevelInternal;
        change.LevelInternal = 0;
        // Gives back all levels: with 2 points left and 12 spent, a talent of level 5 makes it 7
        // and 7.
        PassiveSkillPoints += level;
        SpentPassiveSkillPoints -= level;
        CheckNextPassiveSkill(id, true);
        change.InvokeOnLevelUp();
    }

    public void ResetAllPassiveSkills()
    {
        // ResetPassiveSkill leaves the link counts alone, so they are cleared here; otherwise new
        // links would add to the old ones.
        LeftConnectedPassiveSkillsCount = RightConnectedPassiveSkillsCount = 0;
        foreach (var talent in AllPassiveSkillData) ResetPassiveSkill(talent.Id);
    }

    /// One level, when there are points enough for it.
    public void UpgradeMaxChainPassiveSkill()
    {
        var chain = MaxChainPassiveSkillData;
        // With entries 0, 20, 50 and 30 points in all, level 1 becomes 2 and then waits for 50. No
        // points are taken.
        if (chain.Level >= chain.MaxLevel || TotalSkillPoint < chain.NextSkillPoint) return;
        PassiveSkillInternal change = chain;
        change.LevelInternal++;
        change.InvokeOnLevelUp();
    }
}
