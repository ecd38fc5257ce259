namespace Trovanites.Game;

/// Strengthens the team with every step that the player buys. Each level from the second on brings a choice between two talents.
public sealed partial class God
{
    const int TalentsPerTier = 2, StepsPerLevel = GOD_MAX_EXP + 1;

    readonly StatModifier statModifier;
    GodsManager.GodsLocalSaveData.God saved = new();

    public GodSettings Settings { get; }
    public GodEvolutionSkill[] EvolutionSkills { get; }

    /// A step was bought, or something else changed its share.
    public event Action? OnUpdated;

    public God(GodSettings settings)
    {
        Settings = settings;
        statModifier = new(settings.StatModifierType, 0);
        EvolutionSkills = [.. settings.EvolutionSkills.Select(static s => SkillFactory.Sample<GodEvolutionSkill>(s.Skill, s.Fields))];
    }

    /// 0 until it is bought.
    public int Level => saved.level;
    /// Steps bought within the level.
    public int Exp => saved.exp;
    public bool IsLevelMaxed => Level >= GOD_MAX_LEVEL;
    int Steps => Level < 1 ? 0 : StepsPerLevel * (Level - 1) + Exp + 1;

    /// By tier; -1 while nothing is chosen.
    public IReadOnlyList<int> TalentUnlock => saved.talents;
    public int OpenTiers => Math.Max(0, Level - GOD_START_UNLOCK_TALENT_LEVEL + 1);
    /// The first open tier without a choice, or -1.
    public int WaitingTier => Array.IndexOf(saved.talents, -1, 0, OpenTiers);
    public bool NewTalentIsUnlocked => WaitingTier >= 0;

    public float CurrentStatAmount => Steps * Settings.StatAmountPerLevel * GetBonusMultiplier();

    static float Global(StatModifier.Type type) => (float)GlobalStatManager.Instance.GetStatAmount(type);

    public float GetBonusMultiplier() => Global(StatModifier.Type.GodBonusIncrease) * Global(Settings.GodType switch
    {
        GodType.DESTRUCTION => StatModifier.Type.GodDestructionBonusIncrease,
        GodType.WEALTH => StatModifier.Type.GodWealthBonusIncrease,
        GodType.HEALTH => StatModifier.Type.GodHealthBonusIncrease,
        _ => StatModifier.Type.GodLuckBonusIncrease,
    });

    public void Init() => GlobalStatManager.Instance.ApplyStat(statModifier);

    public void RecalculateStats()
    {
        statModifier.UpdateAmount(CurrentStatAmount);
        OnUpdated.Raise();
    }

    /// Of the next step, or of all steps to the next level.
    public BigFloat CostOf(bool toNextLevel) => CostAt(Level, Exp, toNextLevel);

    public BigFloat CostAt(int level, int exp, bool toNextLevel)
    {
        var full = BigFloat.ZERO;
        if (level < 1) full = Settings.BaseCost;
        else
            for (int last = toNextLevel ? GOD_MAX_EXP : exp; exp <= last; exp++) full += FormulaCalculations.CalculateGodCost(level, exp, Settings.BaseCost, Settings.CostMultiplier);
        return full * new BigFloat(GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.UpgradeCostDecrease));
    }

    /// False when the gold doesn't reach.
    public bool Buy(bool toNextLevel)
    {
        var price = CostOf(toNextLevel);
        if (IsLevelMaxed || PlayerManager.Instance.Gold < price) return false;
        if (toNextLevel) LevelUp(1);
        else Upgrade();
        PlayerManager.Instance.AddGold(-price);
        return true;
    }

    /// One step. The one after the last of a level brings the next level.
    public void Upgrade()
    {
        if (Level < 1 || Exp >= GOD_MAX_EXP) LevelUp(1);
        else
        {
            saved.exp++;
            RecalculateStats();
        }
    }

    public void LevelUp(int levels)
    {
        (saved.exp, saved.level) = (0, Level + levels);
        RecalculateStats();
    }

    /// It stays until the next prestige; the other one of its tier is lost for so long.
    public void AddTalent(int newTalentIndex)
    {
        saved.talents[newTalentIndex / TalentsPerTier] = newTalentIndex;
        var skill = EvolutionSkills[newTalentIndex];
        skill.Activate();
        AnalyticsManager.TrackGodBlessingsChosen(Settings.GodType.ToString(), newTalentIndex, skill.AnalyticName);
        OnUpdated.Raise();
    }

    public void PrestigeReset() => LoadSaveData(new());

    internal GodsManager.GodsLocalSaveData.God GetSaveData() => saved;

    /// What no god can have becomes the nearest that it can.
    internal void LoadSaveData(GodsManager.GodsLocalSaveData.God record)
    {
        int level = Math.Clamp(record.level, 0, GOD_MAX_LEVEL);
        saved = new() { level = level, exp = level is 0 or GOD_MAX_LEVEL ? 0 : Math.Clamp(record.exp, 0, GOD_MAX_EXP) };
        for (int tier = 0; tier < Math.Min(OpenTiers, record.talents.Length); tier++)
            if (record.talents[tier] / TalentsPerTier == tier && record.talents[tier] >= 0) saved.talents[tier] = record.talents[tier];
        for (int i = 0; i < EvolutionSkills.Length; i++)
        {
            if (saved.talents.Contains(i)) EvolutionSkills[i].Activate();
            else EvolutionSkills[i].Deactivate();
        }
        RecalculateStats();
    }
}
