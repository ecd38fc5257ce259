using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class GameManager
{
    /// An entry of older saves that is kept as it is.
    sealed class ClientVersionHandler : ILocalSaveDataHandler
    {
        public const string SAVEKEY = "CLIENT_VERSION";
        JsonNode clientVersionData = 0;

        public JsonNode? GetSaveData() => clientVersionData.DeepClone();
        public void LoadSaveData(int versionNumber, JsonNode saveDataObject) => clientVersionData = saveDataObject.DeepClone();
        public void ClearSaveData() { }
    }
}
