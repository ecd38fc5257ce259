namespace Trovanites.Game;

/// Every pet of the player, the three that are worn, and the sums of what all of them give.
public sealed partial class PetsManager : MonoSingleton<PetsManager>
{
    const int Slots = 3;

    /// By family.
    public static readonly StatModifier.Type[] PassiveTypes =
        [StatModifier.Type.GlobalAttackDamageIncrease, StatModifier.Type.GlobalMaxHealthIncrease, StatModifier.Type.MonsterGoldIncrease];

    readonly Dictionary<StatModifier.Type, StatModifier> allPassivesModifiers = [];

    /// By the number of their kind.
    public Dictionary<int, Pet> AllPets { get; } = [];
    public Pet?[] equippedPets { get; } = new Pet?[Slots];
    public List<Pet> unequipPets { get; } = [];
    public static IReadOnlyList<PetSettings> AllPetSettings => Content.Pets;
    public IEnumerable<int> UnownedPetsId => AllPetSettings.Select(static p => p.Id).Where(id => !AllPets.ContainsKey(id));
    /// One that throws orbs onto the rail is still to do so.
    public bool BringsOrbs => Array.Exists(equippedPets, static p => p is { IsOrbSpawned: true, ActiveSkill: SpawnOrbPetSkill });
    public int EquipPetCount => equippedPets.Count(static p => p != null);
    public Dictionary<StatModifier.Type, float> AllPassives { get; } = PassiveTypes.ToDictionary(static t => t, static _ => 0f);

    public event Action? OnNewPetObtained, OnCoreUpdated, OnStatsRecalculated, OnEquipPet;
    /// The player has met his first pet: from then on he knows those that he owns.
    public event Action? OnTutorialPetAdded;

    public void Load()
    {
        foreach (var type in PassiveTypes)
        {
            allPassivesModifiers[type] = new(type, 0);
            GlobalStatManager.Instance.ApplyStat(allPassivesModifiers[type]);
        }
        StartCores();
        GlobalStatManager.Instance.OnStatsUpdated += GlobalStatManager_OnStatsUpdated;
        ServerManager.Instance.RegisterDataHandler(SAVEKEY_SERVER, this);
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_LOCAL, this);
    }

    protected override void OnDestroyed()
    {
        GlobalStatManager.Living?.OnStatsUpdated -= GlobalStatManager_OnStatsUpdated;
        PlayerManager.Living?.OnStageUpdated -= CheckPetUpdate;
        base.OnDestroyed();
    }

    void GlobalStatManager_OnStatsUpdated(StatModifier.Type type)
    {
        switch (type)
        {
            case StatModifier.Type.PetBonusIncrease:
                foreach (var pet in AllPets.Values) pet.RecalculateStats();
                OnStatsRecalculated.Raise();
                break;
            case StatModifier.Type.FreePetCoreCooldownReduction:
                RecalculateFreeCoreCountAndTimer();
                break;
        }
    }

    public void AllPassivesChanges(StatModifier.Type type, float amount)
    {
        AllPassives[type] += amount;
        allPassivesModifiers[type].UpdateAmount(AllPassives[type]);
    }

    public static PetSettings? GetPetSettingByPetId(int id) => AllPetSettings.FirstOrDefault(p => p.Id == id);

    /// True when this kind is new; else the pet has grown.
    public bool AddPetFromServerReturnData(PetReturnData record)
    {
        StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.PetsHatchedL, 1L);
        OnNewPetObtained.Raise();
        if (AllPets.TryGetValue(record.id, out var known))
        {
            known.Upgrade(record.level);
            known.IsUpgrade = true;
            return false;
        }
        if (GetPetSettingByPetId(record.id) is not { } settings) return false;
        AddPet(new(settings, record.level) { IsNew = true });
        return true;
    }

    void AddPet(Pet pet)
    {
        AllPets[pet.PetId] = pet;
        AllPassivesChanges(pet.Settings.Passive, pet.PassiveAmount);
        TakeOff(pet);
    }

    void TakeOff(Pet pet)
    {
        unequipPets.Add(pet);
        unequipPets.Sort(static (a, b) => (a.statType, a.PetId).CompareTo((b.statType, b.PetId)));
    }

    /// Into the place of `replacePet`, or the first empty one. Without `pet` that place becomes empty.
    public void EquipPet(Pet? pet, Pet? replacePet)
    {
        int slot = Array.IndexOf(equippedPets, replacePet);
        if (slot < 0 || pet != null && equippedPets.Contains(pet)) return;
        equippedPets[slot] = pet;
        if (replacePet != null) TakeOff(replacePet);
        if (pet != null)
        {
            unequipPets.Remove(pet);
            OrbsRailUIView.Instance.InitPetOrbs(pet, replacePet);
        }
        SetPetInGameScene(pet, replacePet);
        OnEquipPet.Raise();
    }

    /// The place of a random equipped pet that may have an orb now, or -1.
    public int GetPetsActiveSkill()
    {
        int[] free = [.. Enumerable.Range(0, Slots).Where(i => equippedPets[i] is { IsOrbSpawned: false })];
        return free.Length > 0 ? RandomEx.Choice(free) : -1;
    }

    static List<PetInGame> petsInGame => GameViewManager.Instance.petInGames;

    /// Its figure in the battle.
    public static PetInGame? GetPetInGame(Pet pet) => petsInGame.Find(f => f.AssignedPet == pet);

    /// The figure that becomes free shows the new one.
    static void SetPetInGameScene(Pet? pet, Pet? replacePet)
    {
        if (replacePet != null && GetPetInGame(replacePet) is { } old)
        {
            old.CompleteSkillTrigger();
            old.AssignPet(null);
            old.StopEffect();
            old.GameObject.SetActive(false);
        }
        if (pet == null || petsInGame.Find(static f => f.AssignedPet == null) is not { } free) return;
        free.AssignPet(pet);
        free.GameObject.SetActive(true);
        free.PlayEffect();
    }

    /// One that was taken off while its orb flew does nothing.
    public static void PlayActivateSkillEffect(Pet pet)
    {
        if (GetPetInGame(pet) is { } figure) figure.PlayActivateSkillEffect();
        else pet.IsOrbSpawned = false;
    }
}
