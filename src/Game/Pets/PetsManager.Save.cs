/*
 * Splits the state of the pets over two saves: ownership, pet records and the egg date go to the
 * server, while notification marks, worn slots and the orb counter stay local. The local load
 * looks pets up in AllPets and drops ids it doesn't find, so the server data must be loaded first.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class PetsManager : IServerSaveDataHandler, ILocalSaveDataHandler
{
    public const string SAVEKEY_SERVER = "pets", SAVEKEY_LOCAL = "PETS";

    internal sealed class PetsLocalSaveData
    {
        public sealed class Pet { public bool isNew, isUpgrade; }

        public Dictionary<int, Pet> petsNotification = [];
        /// By slot; -1 for an empty one.
        public int[] equipped = [];
        public int petSpawnOrbCount;
    }

    JsonNode? IServerSaveDataHandler.GetSaveData() => WireJson.ToNode(new PetsServerSaveData
    {
        owned = [.. AllPets.Keys],
        data = AllPets.ToDictionary(static p => p.Key, static p => p.Value.GetSaveData()),
        lastFreeCore = LastFreeCore,
    });

    void IServerSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<PetsServerSaveData>()!;
        foreach (int id in saved.owned ?? [])
        {
            // An id counts only if it has a record as well, and a kind that the content doesn't
            // know is passed over.
            if (saved.data?.GetValueOrDefault(id) is not { } record) continue;
            if (!AllPets.ContainsKey(id))
            {
                if (GetPetSettingByPetId(id) is not { } settings) continue;
                // Level 1 is only a start: the record is loaded into the pet right after. Pets
                // that are here already skip this, so their passive isn't added twice.
                AddPet(new(settings, 1));
            }
            AllPets[id].LoadSaveData(record);
        }
        // Must precede the recalculation, which reads it.
        LastFreeCore = saved.lastFreeCore;
        RecalculateFreeCoreCountAndTimer();
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(new PetsLocalSaveData
    {
        petsNotification = AllPets.ToDictionary(static p => p.Key, static p => new PetsLocalSaveData.Pet { isNew = p.Value.IsNew, isUpgrade = p.Value.IsUpgrade }),
        equipped = [.. equippedPets.Select(static p => p?.PetId ?? -1)],
        petSpawnOrbCount = OrbsRailUIView.Instance.SpawnPetOrbCounter,
    });

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<PetsLocalSaveData>()!;
        foreach (var (id, notes) in saved.petsNotification) if (AllPets.TryGetValue(id, out var pet)) (pet.IsNew, pet.IsUpgrade) = (notes.isNew, notes.isUpgrade);
        // Pets go into the first empty slot, not their saved one: -1 matches no pet, so [-1, 5, 7]
        // comes back as 5, 7 and an empty slot.
        foreach (int id in saved.equipped) if (AllPets.TryGetValue(id, out var pet)) EquipPet(pet, null);
        OrbsRailUIView.Instance.SetPetSpawnOrbCounter(saved.petSpawnOrbCount);
    }

    void ILocalSaveDataHandler.ClearSaveData() { }
}
