using System.Globalization;

namespace Trovanites.Game;

public sealed partial class EventTournamentManager : MonoSingleton<EventTournamentManager>
{
    /// Every device shows the same name for the same player.
    public static string GetAnonymousName(string userId)
    {
        int hash = HashOf(userId), value = hash < 0 ? unchecked(-hash) : hash;
        string digits = value.ToString(CultureInfo.InvariantCulture);
        return "Trovanite" + (digits.Length < 6 ? value.ToString("D5", CultureInfo.InvariantCulture) : digits[..5]);
    }

    /// The runtime's own hash changes with every start.
    static int HashOf(string text)
    {
        int even = 5381, odd = 5381;
        for (int i = 0; i < text.Length && text[i] != 0; i += 2)
        {
            even = unchecked(even * 33) ^ text[i];
            if (i + 1 == text.Length || text[i + 1] == 0) break;
            odd = unchecked(odd * 33) ^ text[i + 1];
        }
        return unchecked(even + odd * 1566083941);
    }
}
