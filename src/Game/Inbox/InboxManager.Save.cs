/*
 * Splits the inbox over two saves: messages with their claimed state go to the server data, ids of
 * read ones to the local data. The two may load in either order, as `AddNew` consults the loaded
 * ids and the local load marks messages already listed.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class InboxManager : IServerSaveDataHandler, ILocalSaveDataHandler
{
    public const string SAVE_KEY = "inbox";

    internal sealed class InboxLocalSaveData
    {
        public HashSet<string> readMessagesId = [];
    }

    HashSet<string> loadedReadMessagesIdList = [];

    JsonNode? IServerSaveDataHandler.GetSaveData() => WireJson.ToNode(new InboxServerSaveData { messages = [.. AllMessages.Select(static m => m.GetSaveData())] });
    /// <summary>
    /// Merges: ids already known are skipped, and their messages keep their state.
    /// </summary>
    void IServerSaveDataHandler.LoadSaveData(int versionNumber, JsonNode token) => AddNew(token.To<InboxServerSaveData>()!);

    JsonNode? ILocalSaveDataHandler.GetSaveData() =>
        WireJson.ToNode(new InboxLocalSaveData { readMessagesId = [.. AllMessages.Where(static m => m.IsRead).Select(static m => m.MessageId)] });

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        loadedReadMessagesIdList = saveDataObject.To<InboxLocalSaveData>()!.readMessagesId;
        // With `|=` a message read before this load stays read.
        foreach (var message in AllMessages) message.IsRead |= loadedReadMessagesIdList.Contains(message.MessageId);
    }

    void ILocalSaveDataHandler.ClearSaveData() { }
}
