/*
 * Writes the heroes into two saves and reads them back. The local save holds the team in battle, a
 * record for each hero and the slot machine buffs; the server's holds just the unlocked costumes
 * and mask skins. A local load first puts the team in its places, then fills the records, and adds
 * buffs and mask set stats last, because these need both. A hero id that nobody has is skipped, so
 * it doesn't stop the load.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class HeroesManager : ILocalSaveDataHandler, IServerSaveDataHandler
{
    /// Builds up to this one gave the hen's runes other shapes.
    const int VERSION_WITH_OTHER_HEN_RUNES = 147;

    JsonNode? ILocalSaveDataHandler.GetSaveData()
    {
        var data = new HeroesLocalSaveData { heroDatas = [.. AllHeroDatas.Select(static d => d.GetSaveData())] };
        for (int i = 0; i < TEAM_SIZE; i++)
        {
            data.heroes[i] = heroes.HasIndex(i) ? heroes[i]?.GetSaveData() : null;
            // The modifier is a factor but the save holds the gain: 1.5 is written as 0.5, and
            // RegisterSlotMachineBuff adds the 1 again. A 0 means that the place has no buff.
            data.slotBuffsAmount[i] = SlotMachineBuffs[i] is { } buff ? buff.Amount - 1 : 0;
        }
        return WireJson.ToNode(data);
    }

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<HeroesLocalSaveData>()!;
        // Take drops places beyond the team's size and OfType drops the empty ones, so LoadTeam
        // sees no null.
        LoadTeam(saved.heroes.Take(TEAM_SIZE).OfType<HeroesLocalSaveData.Hero>());
        foreach (var record in saved.heroDatas)
        {
            if (GetHeroDataByHeroId(record.heroId) is { } data) LoadRecord(data, record, versionNumber);
            else Log.Warning($"The save holds a hero {record.heroId} that doesn't exist");
        }
        // Comes after LoadTeam so that the buff finds the hero in its place. Registering adds to a
        // buff that is already there, so the places are expected to have none.
        for (int i = 0; i < saved.slotBuffsAmount.Length; i++) if (saved.slotBuffsAmount[i] > 0) RegisterSlotMachineBuff(i, saved.slotBuffsAmount[i]);
        foreach (var hero in heroes) hero?.InitMaskSetStats();
        // Has to follow the records, which hold what each mask set contains, and the team, which
        // decides who counts as an outsider.
        AddMaskSetStatsOfOthers();
        // The claimed reward gives the dog skin 1; the check on UnlockSkinIndex keeps it from
        // being added twice.
        if (PlayerManager.Instance.IsPreregistrationRewardClaimed && GetHeroDataByHeroId(HeroSettings.Dog) is { } dog && !dog.UnlockSkinIndex.Contains(1))
            dog.LoadCostumeSkins(new() { heroId = HeroSettings.Dog, costumeIndex = [1] });
        HeroBirthdayBuffChecking();
    }

    /// Without one who can't be read the others close ranks.
    void LoadTeam(IEnumerable<HeroesLocalSaveData.Hero> saved)
    {
        var team = new List<HeroData>();
        foreach (var hero in saved)
        {
            if (GetHeroDataByHeroId(hero.heroId) is not { } data) Log.Warning($"The saved team holds a hero {hero.heroId} that doesn't exist");
            else if (team.Contains(data)) Log.Warning($"The saved team holds hero {hero.heroId} twice");
            else
            {
                LoadTeamHero(team.Count, data, hero);
                team.Add(data);
            }
        }
    }

    void LoadTeamHero(int slot, HeroData data, HeroesLocalSaveData.Hero saved)
    {
        var hero = heroes.ElementAtOrDefault(slot);
        // A hero who already stands in his place is kept and only takes the saved state. Otherwise
        // the one there is deselected before the new one is selected. With A in place 0 and a save
        // of B, A: A leaves for B, then is created anew in place 1 and selected again.
        if (hero?.Data != data)
        {
            if (hero != null)
            {
                hero.Data.HeroStatus = HeroStatus.Deselected;
                RemoveHero(hero);
            }
            hero = AddHero(data, slot);
            data.HeroStatus = HeroStatus.Selected;
        }
        hero.LoadSaveData(saved);
    }

    static void LoadRecord(HeroData data, HeroesLocalSaveData.HeroData saved, int versionNumber)
    {
        data.LoadSaveData(saved, versionNumber);
        // Must come after LoadSaveData, which would fill the ids again, and before the next line,
        // which would name the hero as wearer of runes that he has just lost. The version 147
        // itself is still included.
        if (versionNumber <= VERSION_WITH_OTHER_HEN_RUNES && data.HeroSettings.HeroId == 0) Array.Clear(data.EquippedRuneIds);
        foreach (long id in data.EquippedRuneIds) if (id > 0) RunesManager.Instance.GetRuneDataById(id)?.EquippedHero = data;
        if (!data.IsUnlocked) HideDefaultMask(data, true);
    }

    void ILocalSaveDataHandler.ClearSaveData() { }

    /// <summary>
    /// Heroes without any unlocked skin get no entry, which keeps the save short.
    /// </summary>
    JsonNode? IServerSaveDataHandler.GetSaveData() => WireJson.ToNode(new HeroesServerSaveData
    {
        unlockSkins = [.. AllHeroDatas.Where(static d => d.UnlockSkinIndex.Count > 0)
            .Select(static d => new HeroesServerSaveData.UnlockedSkin { heroId = d.HeroSettings.HeroId, costumeIndex = [.. d.UnlockSkinIndex] })],
        unlockMaskSkins = [.. AllHeroDatas.Where(static d => d.UnlockCosmeticMaskIndex.Count > 0)
            .Select(static d => new HeroesServerSaveData.UnlockedMaskSkin { heroId = d.HeroSettings.HeroId, maskIndex = [.. d.UnlockCosmeticMaskIndex] })],
    });

    void IServerSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<HeroesServerSaveData>()!;
        // A save without one of the lists is read as if the list were empty.
        foreach (var record in saved.unlockSkins ?? []) GetHeroDataByHeroId(record.heroId)?.LoadCostumeSkins(record);
        foreach (var record in saved.unlockMaskSkins ?? []) GetHeroDataByHeroId(record.heroId)?.LoadMaskSkins(record);
    }
}
