/*
 * Turns a password into salt and derived key, both in hex with a dot between, and checks one by
 * deriving again with the stored salt. Iterations and Size aren't stored, so changing either makes
 * existing hashes fail.
 */
using System.Security.Cryptography;

namespace Trovanites.GameServer;

/// Salted and slow to guess.
static class Passwords
{
    const int Iterations = 600_000, Size = 32;

    public static string Hash(string password)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(16);
        return $"{Convert.ToHexString(salt)}.{Convert.ToHexString(Derive(password, salt))}";
    }

    /// <summary>
    /// False without a stored hash, as for users who have only linked logins.
    /// </summary>
    public static bool IsRight(string password, string? stored) =>
        stored?.Split('.') is [var salt, var hash] && CryptographicOperations.FixedTimeEquals(Derive(password, Convert.FromHexString(salt)), Convert.FromHexString(hash));

    static byte[] Derive(string password, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(password, salt, Iterations, HashAlgorithmName.SHA256, Size);
}
