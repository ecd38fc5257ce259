namespace Trovanites.Game;

partial class ArtifactsManager
{
    /// A relic. Souls raise it step by step; six steps make a level.
    public sealed partial class Artifact(ArtifactData artifactData, ArtifactSet parentSet)
    {
        const int NotOwned = -1;

        int _upgrades = NotOwned;
        long _soulsUsed;
        /// What it adds now; none while it isn't owned.
        StatModifier? appliedAbilityStat;

        /// After every change of its level or owner.
        public event Action? OnUpdated;

        public ArtifactSet ParentSet => parentSet;
        public int Id => artifactData.Id;
        public string Name => artifactData.Name;
        public string Description => artifactData.Description;
        public Sprite? Icon => Art.Sprite($"relics/{Id}");
        public bool IsSpecial => artifactData.IsSpecial;
        public int MaxLevel => artifactData.MaxLevel;
        public bool IsOwned => _upgrades > NotOwned;
        /// Bought and not yet shown in the list.
        public bool IsNew { get; set; }

        /// Steps since the purchase.
        public int Upgrades => _upgrades;
        public long SoulsUsed => _soulsUsed;
        public int Level => IsOwned ? ArtifactData.LevelAt(_upgrades) : 0;
        public int Exp => _upgrades % ArtifactData.StepsPerLevel;
        public bool IsLevelMaxed => MaxLevel != 0 && Level >= MaxLevel;

        AbilityBonusData Ability => artifactData.AbilityBonusList[0];
        AbilityBonusData Bonus => artifactData.AbilityBonusList[^1];
        public StatModifier.Type AbilityType => Ability.StatModifier;
        public StatModifier.Type BonusType => Bonus.StatModifier;

        /// Ability and bonus, the latter without the factor of all relics.
        public StatModifier[] GetStats() => IsOwned ? StatsAt(Level, Exp) : [];
        /// A level and a step further on. For one that isn't owned: what it will give then.
        public StatModifier[] GetNextLevelStats() => StatsAt(Level + 1, Math.Min(Exp + 1, FormulaCalculations.GetExpRequirement(Level + 1)));
        StatModifier[] StatsAt(int level, int exp) => [.. artifactData.AbilityBonusList.Select(a => new StatModifier(a.StatModifier, a.AmountAt(level, exp)))];
        StatModifier[] ShownStats => IsOwned ? GetStats() : GetNextLevelStats();

        public string AbilityDescription(Color statsColor, Color lineColor) => ShownStats[0].GetDescription(statsColor, lineColor);
        public string BonusDescription(Color statsColor, Color lineColor) => ShownStats[^1].GetDescription(statsColor, lineColor, BonusFactor);
        /// With places for two numbers.
        public string LongAbilityDescription => artifactData.AbilityDescription;
        public string AbilityPerLevel => Ability.GetStatAmountPerLevelDisplay();
        public float BonusPerStep => Bonus.StatAmountPerExp * BonusFactor;

        public void Track(string what) => AnalyticsManager.TrackDesignEvent($"Relic:{AbilityType}:{what}");

        internal void Unlock()
        {
            SetState(0, 0);
            IsNew = true;
        }

        internal void Sell() => SetState(NotOwned, 0);

        internal ArtifactsServerSaveData.Artifact GetSaveData() => new() { upgrades = _upgrades, spent = _soulsUsed };
        internal void LoadSaveData(ArtifactsServerSaveData.Artifact? data) => SetState(Math.Max(data?.upgrades ?? NotOwned, NotOwned), data?.spent ?? 0);

        /// As the server knows it.
        void SetState(int upgrades, long soulsUsed)
        {
            ForgetUpgrade();
            (_upgrades, serverUpgradeStartLevel, _soulsUsed) = (upgrades, upgrades, soulsUsed);
            ReapplyStats();
        }

        void ReapplyStats()
        {
            if (appliedAbilityStat != null) GlobalStatManager.Instance.RemoveStat(appliedAbilityStat);
            appliedAbilityStat = IsOwned ? GetStats()[0] : null;
            if (appliedAbilityStat != null) GlobalStatManager.Instance.ApplyStat(appliedAbilityStat);
            OnUpdated.Raise();
        }
    }
}
