/*
 * Turns the owned relics into the server's record and back. Saving writes their ids in the order
 * of owned, with the state of each beside them. Loading first sets the state of the relics, then
 * rebuilds owned from what they now say of themselves, and last checks the sets and counts anew,
 * so that bonuses and listeners follow.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class ArtifactsManager : IServerSaveDataHandler
{
    public const string SAVEKEY_SERVER = "artifacts";

    JsonNode? IServerSaveDataHandler.GetSaveData() => WireJson.ToNode(new ArtifactsServerSaveData
    {
        owned = [.. owned.Select(static a => a.Id)],
        data = owned.ToDictionary(static a => a.Id, static a => a.GetSaveData()),
    });

    /// What the server doesn't list isn't owned. What its record leaves out stays as it is.
    void IServerSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<ArtifactsServerSaveData>()!;
        foreach (var artifact in allArtifacts)
        {
            if (saved.owned?.Contains(artifact.Id) == false) artifact.LoadSaveData(null);
            else if (saved.data?.GetValueOrDefault(artifact.Id) is { } state) artifact.LoadSaveData(state);
        }
        var inOrder = saved.owned?.Select(GetArtifactById).OfType<Artifact>() ?? owned;
        // Listed relics lead in the server's order, and unknown ids drop out. Without a list the
        // present order holds, and relics that became owned through their data follow. The array
        // must be filled before Clear, as the query may read owned itself.
        Artifact[] ownedNow = [.. inOrder.Concat(allArtifacts).Distinct().Where(static a => a.IsOwned)];
        owned.Clear();
        owned.AddRange(ownedNow);
        foreach (var set in allArtifactSets) set.CheckIsSetComplete();
        CountOwned();
    }
}
