using System.Security.Cryptography;

namespace Trovanites.Rules;

/// The password that this installation's game and game server share, made at the first start.
public static class InstallationKey
{
    /// Hexadecimal, since raw bytes would not survive the way through a text setting.
    public static string Get(string dataFolder)
    {
        string path = Path.Combine(dataFolder, "server.key");
        if (PrivateFile.Read(path)?.Trim() is { Length: > 0 } known) return known;
        string key = RandomNumberGenerator.GetHexString(64, lowercase: true);
        Directory.CreateDirectory(dataFolder);
        PrivateFile.Write(path, key, isSure: true);
        return key;
    }
}
