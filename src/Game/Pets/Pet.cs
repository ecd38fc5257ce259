namespace Trovanites.Game;

/// One owned kind of pet. Worn or not, it strengthens the team a little; worn ones also bring orbs.
public sealed partial class Pet : IOrbOwner
{
    public const int MaxLevel = PET_MAX_LEVEL;

    StatModifier? passive;

    public PetSettings Settings { get; }
    public PetSkill ActiveSkill { get; }
    public int Level { get; private set; }
    /// What it adds to the sum of its passive type.
    public float PassiveAmount { get; private set; }
    /// One of its orbs is on the rail or its skill still runs.
    public bool IsOrbSpawned { get; set; }
    /// Not looked at since it came, or since it grew.
    public bool IsNew { get; set; }
    public bool IsUpgrade { get; set; }

    public Pet(PetSettings settings, int level)
    {
        (Settings, Level) = (settings, level);
        PassiveAmount = CurrentAmount;
        ActiveSkill = settings.NewSkill;
        ActiveSkill.Upgrade(this);
    }

    public int PetId => Settings.Id;
    public string Name => Settings.Name;
    public string SkillDesc => ActiveSkill.SkillDescription(Settings.SkillFormat, Level);
    public PetStatType statType => Settings.StatType;
    public Sprite? Sprite => Settings.Sprite;
    public Sprite? ActiveSkillSprite => Settings.ActiveSkillSprite;

    public StatModifier GetPassive() => passive ??= new(Settings.Passive, FormulaCalculations.CalculatePetPassiveStatAmount(Settings.BaseAmount, Level));
    float CurrentAmount => GetPassive().Amount * BonusFactor;
    /// Multiplies all passive amounts. Some relics raise it.
    public static float BonusFactor => (float)GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.PetBonusIncrease);

    public void Upgrade(int levels)
    {
        Level = FormulaCalculations.CalculatePetLevel(Level, levels);
        UpdateStats();
    }

    public void UpdateStats()
    {
        RecalculateStats();
        ActiveSkill.Upgrade(this);
    }

    public void RecalculateStats()
    {
        passive = null;
        float old = PassiveAmount;
        PassiveAmount = CurrentAmount;
        PetsManager.Instance.AllPassivesChanges(Settings.Passive, PassiveAmount - old);
    }

    public PetsServerSaveData.Pet GetSaveData() => new() { level = Level };

    public void LoadSaveData(PetsServerSaveData.Pet data)
    {
        Level = data.level;
        UpdateStats();
    }

    public Sprite? OrbSprite => Settings.OrbSprite;
    public Color OrbTint => Color.White;
    public bool CanActivateOrb => true;
    public bool CanChain => false;
    public int MaxChainLength => 1;
    public Color OrbChainColor => Palette.Of(statType);
    public bool CanConvertSpecial => false;
    public double PowerAdjacentOrbStat => 0;
    public AudioItem OrbClickAudio => AudioItem.SFX_WISP_ORB_CLICK;
    public void ActivateOrbChain(OrbChain.Data data) => ActivateSkill();
    /// A pet's orbs never change.
    public event Action? OnOrbStateChanged { add { } remove { } }

    /// Its figure sends the skill off.
    public void ActivateSkill()
    {
        PetsManager.PlayActivateSkillEffect(this);
        AnalyticsManager.TrackDesignEvent("Wisp:Skill:" + Settings.StringTableKey);
    }
}
