/*
 * Lets SaveSystem collect, restore or clear one manager's part of the save.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

public interface ILocalSaveDataHandler
{
    JsonNode? GetSaveData();
    void LoadSaveData(int versionNumber, JsonNode saveDataObject);
    void ClearSaveData();
}
