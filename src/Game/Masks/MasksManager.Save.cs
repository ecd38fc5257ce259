/*
 * Writes all masks, hidden ones included, and merges what the server sends into those in memory.
 * Known masks take the new record in place, so heroes and screens keep their objects; others are
 * added or removed.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class MasksManager : IServerSaveDataHandler
{
    public const string SAVEKEY_SERVER = "masks";

    public JsonNode? GetSaveData() => WireJson.ToNode(new MasksServerSaveData
    {
        owned = [.. allMasks.Select(static m => m.MaskId)],
        data = allMasks.ToDictionary(static m => m.MaskId, static m => m.GetSaveData()),
        nextId = NextMaskId,
    });

    /// Masks that the server doesn't list are gone.
    public void LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        // Without both the list of ids and the records nothing changes, and `OnDataLoaded` isn't
        // raised.
        if (saveDataObject.To<MasksServerSaveData>() is not { owned: { } owned, data: { } data } saved) return;
        foreach (long id in owned)
        {
            if (!data.TryGetValue(id, out var record)) continue;
            if (GetMaskDataByMaskId(id) is { } known) known.LoadSaveData(record);
            else if (maskDataByHero.ContainsKey(record.heroId)) AddMask(new(id, record));
            else Log.Warning($"Mask {id} belongs to a hero {record.heroId} that doesn't exist");
        }
        // Backwards, because `RemoveMask` shortens the list during the loop.
        for (int i = allMasks.Count - 1; i >= 0; i--) if (!owned.Contains(allMasks[i].MaskId)) RemoveMask(allMasks[i]);
        NextMaskId = saved.nextId;
        OnDataLoaded.Raise();
    }
}
