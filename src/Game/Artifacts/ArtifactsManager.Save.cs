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

    /// What the server doesn't list isn't owned.
    void IServerSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<ArtifactsServerSaveData>()!;
        owned.Clear();
        foreach (int id in (saved.owned ?? []).Distinct())
            if (GetArtifactById(id) is { } artifact && saved.data?.GetValueOrDefault(id) is { upgrades: >= 0 }) owned.Add(artifact);
        foreach (var artifact in allArtifacts) artifact.LoadSaveData(owned.Contains(artifact) ? saved.data![artifact.Id] : null);
        foreach (var set in allArtifactSets) set.CheckIsSetComplete();
        CountOwned();
    }
}
