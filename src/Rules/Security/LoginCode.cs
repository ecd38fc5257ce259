using System.Security.Cryptography;
using System.Text;

namespace Trovanites.Rules;

/// What a login provider hands out to prove that a login id is the user's own.
public static class LoginCode
{
    /// The type with which the installation itself vouches for one of its users.
    public const string Owner = "owner";

    public static string Sign(string installationKey, string authType, string id) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes("login code " + installationKey), Encoding.UTF8.GetBytes($"{authType}:{id}")));

    public static bool IsValid(string installationKey, string authType, string id, string? code) =>
        code != null && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(Sign(installationKey, authType, id)), Encoding.UTF8.GetBytes(code));
}
