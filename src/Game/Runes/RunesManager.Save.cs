/*
 * Saves and restores the runes in two places: the server's copy holds the owned ids, a record for
 * each rune and the mastery experience, the local one just that experience. Loading the server's
 * copy updates known runes in place, so that whoever holds such a rune keeps the same object, then
 * adds unknown ones and removes those not listed.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class RunesManager : IServerSaveDataHandler, ILocalSaveDataHandler
{
    public const string SAVEKEY_SERVER = "runes", SAVEKEY_LOCAL = "RUNES";

    internal sealed class RunesLocalSaveData { public int runeMasteryExp; }

    JsonNode? IServerSaveDataHandler.GetSaveData() => WireJson.ToNode(new RunesServerSaveData
    {
        owned = [.. allRunes.Select(static r => r.RuneId)],
        data = allRunes.ToDictionary(static r => r.RuneId, static r => r.GetSaveData()),
        masteryExp = RuneMasteryExp,
    });

    /// Runes that the server doesn't list are gone.
    void IServerSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        // Without both the ids and the records nothing is touched, so an incomplete copy removes
        // no runes.
        if (saveDataObject.To<RunesServerSaveData>() is not { owned: { } owned, data: { } data } saved) return;
        foreach (long id in owned)
        {
            if (!data.TryGetValue(id, out var record)) continue;
            if (GetRuneDataById(id) is { } known)
            {
                known.LoadSaveData(record);
                // The level is new already, but a modifier made earlier keeps its old amount until
                // this recalculation, so `Change` can pass both amounts to the wearer.
                Change(known, known.RecalculateStats);
            }
            else AddRune(GetNewRuneData(id, record.color, record.shape, record.level));
        }
        // Loops over a copy, because `RemoveRune` changes `allRunes`.
        foreach (var rune in allRunes.ToArray()) if (!owned.Contains(rune.RuneId)) RemoveRune(rune);
        RuneMasteryExp = saved.masteryExp;
        OnDataLoaded.Raise();
        // Known runes took their levels without `Reach`, so the best one is checked here; `Max`
        // would throw on an empty list.
        if (allRunes.Count > 0) Reach(allRunes.Max(static r => r.Level));
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(new RunesLocalSaveData { runeMasteryExp = RuneMasteryExp });
    /// The server may know of a later fuse.
    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject) => RuneMasteryExp = Math.Max(RuneMasteryExp, saveDataObject.To<RunesLocalSaveData>()!.runeMasteryExp);
    void ILocalSaveDataHandler.ClearSaveData() { }
}
