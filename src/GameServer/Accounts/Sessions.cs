using System.Security.Cryptography;
using System.Text;

namespace Trovanites.GameServer;

/// A session token is the user's id, a random part and this installation's signature. The database keeps only its hash.
sealed class Sessions(Database database, string key)
{
    const string Ended = "";

    public string Begin(string user)
    {
        string issued = $"{user}.{RandomNumberGenerator.GetHexString(32, lowercase: true)}", token = $"{issued}.{LoginCode.Sign(key, "session", issued)}";
        database.Execute("UPDATE user SET session = $0 WHERE id = $1", Hash(token), user);
        return token;
    }

    public void End(string user) => database.Execute("UPDATE user SET session = $0 WHERE id = $1", Ended, user);

    /// Whose session it is. After a loss of data the server may not know a user or his session any more; then a token that it signed counts.
    public string? Find(string? token)
    {
        if (token?.Split('.') is not [var user, var random, var signature]) return null;
        string? known = (string?)database.Scalar("SELECT coalesce(session, 'unknown') FROM user WHERE id = $0", user);
        if (known == Hash(token)) return user;
        if (known is not (null or "unknown") || !LoginCode.IsValid(key, "session", $"{user}.{random}", signature)) return null;
        database.Execute("INSERT INTO user (id, session) VALUES ($0, $1) ON CONFLICT (id) DO UPDATE SET session = $1", user, Hash(token));
        return user;
    }

    static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
