using System.Security.Cryptography;
using Trovanites.Files;

namespace Trovanites.Rules;

/// The password that this installation's game and game server share, made at the first start.
public static class InstallationKey
{
    /// Hexadecimal, since it is used as a text.
    public static string Get(string dataFolder)
    {
        string path = Path.Combine(dataFolder, "server.key");
        if (SafeFile.Read(path)?.Trim() is { Length: > 0 } known) return known;
        string key = RandomNumberGenerator.GetHexString(64, lowercase: true);
        Directory.CreateDirectory(dataFolder);
        SafeFile.Write(path, key).GetAwaiter().GetResult();
        return key;
    }
}
