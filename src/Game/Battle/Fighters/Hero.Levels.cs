namespace Trovanites.Game;

partial class Hero
{
    /// Far beyond all that gold buys. Of a higher one the steps could never be counted.
    const int HighestLevel = 9999;

    public int Level { get; set; } = 1;
    /// Steps bought within the level.
    public int Exp { get; set; }

    /// The next level brings a talent point.
    public bool CanGetSkillPoint => Data.TotalSkillPoint < Level;

    /// Of the next step, or of all steps to the next level.
    public BigFloat CostOf(bool toNextLevel) => CostAt(Level, Exp, toNextLevel);

    public static BigFloat CostAt(int level, int exp, bool toNextLevel) =>
        (toNextLevel ? FormulaCalculations.CalculateHeroLevelCost(level, exp) : FormulaCalculations.CalculateHeroCost(level, exp))
            * new BigFloat(GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.UpgradeCostDecrease));

    /// False when the gold doesn't reach.
    public bool Buy(bool toNextLevel)
    {
        var price = CostOf(toNextLevel);
        if (PlayerManager.Instance.Gold < price) return false;
        if (toNextLevel) LevelUp(1, false);
        else Upgrade();
        PlayerManager.Instance.AddGold(-price);
        return true;
    }

    /// One step. The last one of a level raises it.
    public void Upgrade()
    {
        if (Exp < FormulaCalculations.GetExpRequirement(Level))
        {
            Exp++;
            RecalculateStats();
            UpdateHealthBar(true);
        }
        else LevelUp(1, false);
        OnHeroUpgraded.Raise();
    }

    /// Each level brings a talent point, unless the hero has had as many as he has levels.
    public void LevelUp(int levels, bool isUnlock)
    {
        if (CanGetSkillPoint) for (int i = 0; i < levels; i++) GainSkillPoint(isUnlock);
        Exp = 0;
        Level += levels;
        RecalculateStats();
        UpdateHealthBar(true);
    }

    void GainSkillPoint(bool isUnlock)
    {
        Data.IncreasePassiveSkillPoints(1);
        if (!heroSettings.MaxChainPassiveSkillSettings.SpentSkillPointsProgress.AsSpan()[1..].Contains(Data.TotalSkillPoint)) return;
        Data.UpgradeMaxChainPassiveSkill();
        if (!isUnlock) OnChainGrown.Raise(this);
    }

    public HeroesLocalSaveData.Hero GetSaveData() => new()
    {
        heroId = heroSettings.HeroId,
        level = Level,
        exp = Exp,
        // Of a new team that hasn't fought yet nobody is hurt.
        health = CurrentState == State.Inactive ? MaxHealth : CurrentHealth,
        shield = CurrentShield,
        // Its charge shows full until it ends.
        ultimate = IsUltiActive ? 0 : UltimateCharge,
    };

    /// Health and shield wait for the next activation: what masks and relics add comes later.
    public void LoadSaveData(HeroesLocalSaveData.Hero saved)
    {
        Level = Math.Clamp(saved.level, 1, HighestLevel);
        Exp = Math.Clamp(saved.exp, 0, FormulaCalculations.GetExpRequirement(Level));
        RecalculateStats();
        UltimateCharge = saved.ultimate;
        isLoadSaveData = true;
        (saveHealth, saveShield) = (saved.health, saved.shield);
    }
}
