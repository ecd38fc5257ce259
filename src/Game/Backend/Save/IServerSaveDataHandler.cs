using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// A record that the server keeps. The game stores the last known one, so that it can start without the server.
public interface IServerSaveDataHandler
{
    JsonNode? GetSaveData();
    void LoadSaveData(int versionNumber, JsonNode saveDataObject);
}
