using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// A part of the local save.
public interface ILocalSaveDataHandler
{
    JsonNode? GetSaveData();
    void LoadSaveData(int versionNumber, JsonNode saveDataObject);
    void ClearSaveData();
}
