/*
 * Reads and writes the services' small files in the persistent folder, as bytes in .dat or text in
 * .txt, and converts texts to hashes, Base64 and raw bytes. Saving and reading go through PathOf,
 * which refuses names with a folder in them. Saves return before the write need be finished;
 * Writing follows the task and reports its end.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Trovanites.Files;

namespace Trovanites.Game;

/// Small files and text forms of the services.
public static class QuorvantaUtils
{
    const string Bytes = "dat", Texts = "txt";

    public static string appendPersistentPath(string fileName, string fileType) => $"{InternalPersistentDataPath.persistentDataPathInternal}/{fileName}.{fileType}";

    static string PathOf(string? filename, string type)
    {
        // Throws on null or empty; the read methods test for that beforehand and return false
        // instead.
        ArgumentException.ThrowIfNullOrEmpty(filename);
        // Names come from keys: none leads out of the folder.
        if (filename != Path.GetFileName(filename)) throw new ArgumentException("It names a folder", nameof(filename));
        return appendPersistentPath(filename, type);
    }

    public static void SaveToFile(string? filename, byte[] data) => SafeFile.Write(PathOf(filename, Bytes), data).Then();
    public static void SaveToFile(string? filename, string text, Action<bool>? told = null) => SafeFile.Write(PathOf(filename, Texts), text).Then(told);

    /// A missing file holds nothing; only a missing name is refused.
    public static bool ReadFromFile(string? filename, out byte[]? data)
    {
        // True means only that the name could be used. With a missing file the result is still
        // true and data is null, so callers must test data too.
        data = null;
        if (string.IsNullOrEmpty(filename)) return false;
        data = SafeFile.ReadBytes(PathOf(filename, Bytes));
        return true;
    }

    public static bool ReadFromFile(string? filename, out string text)
    {
        text = "";
        if (string.IsNullOrEmpty(filename)) return false;
        text = SafeFile.Read(PathOf(filename, Texts)) ?? "";
        return true;
    }

    /// Names things; protects nothing.
    public static string getMd5Hash(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// The result can contain a slash, and PathOf refuses such a text as a file name.
    /// </summary>
    public static string make64(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));
    public static string get64(string text) => Encoding.UTF8.GetString(Convert.FromBase64String(text));

    /// <summary>
    /// Copies the UTF-16 characters as they lie in memory, two bytes each: "abc" gives 6 bytes.
    /// Only GetString reverses this, not a UTF-8 decoder.
    /// </summary>
    public static byte[] GetBytes(string text) => MemoryMarshal.AsBytes(text.AsSpan()).ToArray();

    public static string? GetString(byte[] bytes)
    {
        // An odd count can't be whole characters: 6 bytes give 3 characters, 5 bytes give null and
        // an error in the log.
        if (bytes.Length % sizeof(char) == 0) return new(MemoryMarshal.Cast<byte, char>(bytes));
        Log.Error("error in GetString");
        return null;
    }

    public static void QuitApplication() => Application.Quit();
}
