/*
 * Brings new orbs onto the rail, either by the countdown in TickSpawning or in batches through
 * SpawnOrbsWithDelay. Both go through SpawnOrb, which checks for room, and SpawnOrbInternal, which
 * picks a pet's or a hero's orb, sets it down at its starting slot and appends it to orbsList;
 * from there MoveOrbs carries it forward. The two ways share thrownOrbs, which keeps room for
 * batches, and specificHeroOrb, the hero promised the next orb.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

partial class OrbsRailUIView
{
    const float BatchStep = 0.2f;
    const int FewestOrbsToPet = 85, MostOrbsToPet = 115, FewerForEachPet = 15;

    Image spawnCountdownBarImage = null!;
    float spawnInterval, spawnCountdown, orbSpawnSpeedIncrease = 1, spawnExtraOrbChance;
    /// `waitingOrbs`: of batches that have begun. `thrownOrbs`: of all batches, and still on their way.
    int maxOrbs, nextPetOrbCounter, waitingOrbs, thrownOrbs;
    Hero? specificHeroOrb;

    public bool IsSpawningOrbs { get; private set; }
    /// Orbs since the last pet's one.
    public int SpawnPetOrbCounter { get; private set; }

    public void ToggleOrbSpawn(bool on) => IsSpawningOrbs = on;
    /// The next hero orb is his.
    public void SetSpecificHeroOrb(Hero hero) => specificHeroOrb = hero;
    public void SetPetSpawnOrbCounter(int num) => SpawnPetOrbCounter = num;
    public void InitPetOrbs(Pet pet, Pet? replacePet) { }
    public void InitHeroOrbs(Hero hero) { }

    void LoadSpawning()
    {
        spawnCountdown = spawnInterval;
        // Both stats are read once here, since the event only reports later changes.
        OnGlobalStatsUpdated(Stat.OrbSpawnSpeedIncrease);
        OnGlobalStatsUpdated(Stat.SpawnExtraOrbChance);
        GlobalStatManager.Instance.OnStatsUpdated += OnGlobalStatsUpdated;
    }

    void OnGlobalStatsUpdated(Stat type)
    {
        if (type == Stat.OrbSpawnSpeedIncrease) orbSpawnSpeedIncrease = (float)GlobalStatManager.Instance.GetStatAmount(type);
        else if (type == Stat.SpawnExtraOrbChance) spawnExtraOrbChance = (float)GlobalStatManager.Instance.GetStatAmount(type);
    }

    /// A full rail keeps the countdown at its end, so the next orb comes as soon as there is room. Those that are thrown have it first.
    void TickSpawning(float delta)
    {
        if (spawnCountdown > 0) spawnCountdown -= delta;
        if (spawnCountdown <= 0 && orbsList.Count + thrownOrbs < Capacity)
        {
            SpawnOrb(false, OrbSpecialType.None, 0);
            // The extra orb goes through the batch path, so it follows on its own instead of
            // landing on top of this one.
            if (IsSpawningOrbs && RandomEx.Chance01(spawnExtraOrbChance) && orbsList.Count < Capacity) SpawnOrbsWithDelay(1, OrbSpecialType.None, 0);
            // The stat is a factor on the interval, so a smaller value means faster orbs: 2
            // seconds at 0.8 make 1.6. The countdown starts again even if SpawnOrb gave nothing,
            // as when spawning is off.
            spawnCountdown = spawnInterval * orbSpawnSpeedIncrease;
        }
    }

    /// <summary>
    /// Shows the share of the wait that is over: with 0.4 of 1.6 seconds left the bar stands at
    /// 0.75.
    /// </summary>
    void ShowCountdown() => spawnCountdownBarImage.FillAmount = IsSpawningOrbs ? 1 - spawnCountdown / (spawnInterval * orbSpawnSpeedIncrease) : 0;

    /// None when the rail has no room, spawning is off, or there is no team yet after a prestige.
    public Orb? SpawnOrb(bool ignoreIsSpawning, OrbSpecialType type, float extraSpecialChance)
    {
        if (!IsSpawningOrbs && !ignoreIsSpawning || orbsList.Count >= Capacity || HeroesManager.Instance.Heroes.Count == 0) return null;
        // On the expanded rail the extra chance for special orbs is not passed on.
        var orb = IsExpanded ? SpawnOrbInternal(MAX_POSSIBLE_ORBS, type, 0) : SpawnOrbInternal(maxOrbs + 1, type, extraSpecialChance);
        AudioManager.Instance.PlayAudio(AudioItem.SFX_ORB_START);
        return orb;
    }

    Orb SpawnOrbInternal(int spawnPositionIndex, OrbSpecialType type, float extraSpecialChance)
    {
        var orb = PetWhoseTurnItIs(type) is { } pet ? MakePetOrb(pet) : MakeHeroOrb(type, extraSpecialChance);
        Place(orb, spawnPositionIndex);
        // The slot where the orb will rest. Place has set CurrentPositionIndex to the starting
        // slot, and MoveOrbs closes the distance between them.
        orb.PositionIndex = orbsList.Count;
        orbsList.Add(orb);
        if (orb.Special != OrbSpecialType.None) OnSpecialOrbSpawned.Raise(orb);
        // This also counts a pet's own orb, so after MakePetOrb has set the counter to 0 it stands
        // at 1.
        if (PetsManager.Instance.EquipPetCount > 0) SpawnPetOrbCounter++;
        return orb;
    }

    void Place(Orb orb, int slot)
    {
        orb.Transform.LocalPosition = CalculateOrbViewPosition(slot);
        orb.Transform.LocalScale = Vector3.One;
        orb.CurrentPositionIndex = slot;
        orb.GameObject.SetActive(true);
    }

    Pet? PetWhoseTurnItIs(OrbSpecialType type)
    {
        var pets = PetsManager.Instance;
        // Each equipped pet shortens the wait by 15 orbs: with 100 drawn and 3 pets, a pet's turn
        // comes at 55. An orb asked for as special is left to the heroes.
        if (type != OrbSpecialType.None || SpawnPetOrbCounter < nextPetOrbCounter - FewerForEachPet * pets.EquipPetCount) return null;
        int place = pets.GetPetsActiveSkill();
        // If no equipped pet is at that place, the orb goes to a hero and the counter runs on, so
        // the next orb asks again.
        return pets.equippedPets.HasIndex(place) ? pets.equippedPets[place] : null;
    }

    Orb MakePetOrb(Pet pet)
    {
        var orb = orbPool.GetObject();
        orb.Init(pet);
        orb.Special = OrbSpecialType.None;
        pet.IsOrbSpawned = true;
        // The + 1 lets MostOrbsToPet itself be drawn.
        nextPetOrbCounter = GameRandom.Range(FewestOrbsToPet, MostOrbsToPet + 1);
        SpawnPetOrbCounter = 0;
        OnPetOrbSpawned.Raise(orb);
        return orb;
    }

    Orb MakeHeroOrb(OrbSpecialType type, float extraSpecialChance)
    {
        var heroes = HeroesManager.Instance.Heroes;
        var hero = specificHeroOrb ?? (DebugTools.SpawnOneTypeOfOrbOnly ? heroes[0] : RandomEx.Choice(heroes));
        // A promise holds for one orb only.
        specificHeroOrb = null;
        var orb = orbPool.GetObject();
        orb.Init(hero);
        if (type == OrbSpecialType.None)
        {
            if (RandomEx.Chance01(hero.PowerOrbChance + extraSpecialChance)) type = OrbSpecialType.Power;
            // Rolled after power and written over it, so soul wins when both succeed: at 0.1 each,
            // 10% become soul and 9% power. A type given by the caller skips both rolls.
            if (RandomEx.Chance01(hero.SoulOrbChance + extraSpecialChance)) type = OrbSpecialType.Soul;
        }
        orb.Special = type;
        return orb;
    }

    /// One after another; the first is for whom one was promised. What finds the rail full is lost.
    public void SpawnOrbsWithDelay(int count, OrbSpecialType type, float extraSpecialChance)
    {
        // The promise is taken out of the field right away, so an orb that spawns before this
        // batch starts can't use it up.
        var first = specificHeroOrb;
        specificHeroOrb = null;
        // Counted from the call on, before the delay, so TickSpawning leaves room for the whole
        // batch.
        thrownOrbs += count;
        // Waits until the batches already running are through: 3 waiting orbs make 0.6 seconds.
        Tweens.After(waitingOrbs * BatchStep, () =>
        {
            waitingOrbs += count;
            // Puts the batch's promise back for its first orb. Without one, a promise made in the
            // meantime stays.
            specificHeroOrb = first ?? specificHeroOrb;
            StartRoutine(SpawnBatch(count, type, extraSpecialChance));
        }).Id(this);
    }

    IEnumerator<Wait> SpawnBatch(int count, OrbSpecialType type, float extraSpecialChance)
    {
        for (int i = 0; i < count; i++)
        {
            // Taken off before the spawn, as the orb now counts in orbsList or is lost.
            // waitingOrbs drops only after the pause, so a batch that asks in between still keeps
            // its distance.
            thrownOrbs--;
            SpawnOrb(true, type, extraSpecialChance);
            yield return Wait.Seconds(BatchStep);
            waitingOrbs--;
        }
    }
}
