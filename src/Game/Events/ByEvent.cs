using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// What only the device knows of single events, by their ids. A clock that is wrong for a while leads to other events and back, and nothing is lost.
sealed class ByEvent<T> : OrderedDictionary<string, T> where T : new()
{
    const int Kept = 8;

    /// Of the present event of a kind.
    public T Of(EventCode code)
    {
        string id = IdOf(code);
        if (TryGetValue(id, out var known)) return known;
        if (Count >= Kept) RemoveAt(0);
        return this[id] = new();
    }

    /// Earlier builds kept one for all events of a kind, among the record's other values.
    public void TakeOver(EventCode code, JsonNode record)
    {
        if (Count == 0) this[IdOf(code)] = record.To<T>()!;
    }

    static string IdOf(EventCode code) => EventsManager.Instance.GetEvent(code)?.Id ?? code.ToString();
}
