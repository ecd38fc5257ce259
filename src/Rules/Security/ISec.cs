/*
 * Turns text into AES-CBC messages and back. Encrypt puts a fresh vector before the cipher bytes;
 * TryDecrypt cuts it off again and hands it to Cipher, which derives the same key from it and the
 * password. The S variants carry the same bytes as Base64.
 */
using System.Security.Cryptography;
using System.Text;

namespace Trovanites.Rules;

/// Each message starts with its own random vector, which also salts the key. Nothing authenticates a message:
/// a wrong password shows only in the padding, so whoever reads the text must check its form.
public sealed class ISec(string password) : IAS
{
    const int Iterations = 1000, VectorSize = 16;

    readonly byte[] mPassword = Encoding.UTF8.GetBytes(password);

    public byte[] Encrypt(string data)
    {
        ArgumentNullException.ThrowIfNull(data);
        byte[] vector = RandomNumberGenerator.GetBytes(VectorSize);
        using var mAes = Cipher(vector);
        // Padding always fills up to whole blocks: 5 bytes of text give 16 + 16 = 32 bytes, 16
        // bytes give 16 + 32 = 48.
        return [.. vector, .. mAes.EncryptCbc(Encoding.UTF8.GetBytes(data), vector)];
    }

    public string EncryptS(string data) => Convert.ToBase64String(Encrypt(data));

    public bool TryDecrypt(byte[]? cipherBytes, out string outputText)
    {
        outputText = "";
        if (cipherBytes == null) return false;
        try
        {
            // With fewer than 16 bytes the range throws ArgumentOutOfRangeException, which the
            // filter below catches as an ArgumentException.
            byte[] vector = cipherBytes[..VectorSize];
            using var mAes = Cipher(vector);
            outputText = Encoding.UTF8.GetString(mAes.DecryptCbc(cipherBytes.AsSpan(VectorSize), vector));
            return true;
        }
        catch (Exception e) when (e is CryptographicException or ArgumentException)
        {
            RulesHost.Warn($"TryDecrypt Fail: {e.Message}");
            return false;
        }
    }

    public bool TryDecryptS(string? cipherText, out string outputText)
    {
        outputText = "";
        if (string.IsNullOrEmpty(cipherText)) return false;
        try { return TryDecrypt(Convert.FromBase64String(cipherText), out outputText); }
        catch (FormatException e)
        {
            RulesHost.Warn($"TryDecryptS Fail: {e.Message}");
            return false;
        }
    }

    Aes Cipher(byte[] salt)
    {
        var aes = Aes.Create();
        // Iterations, hash and key length must stay as they are, or messages encrypted before no
        // longer decrypt.
        aes.Key = Rfc2898DeriveBytes.Pbkdf2(mPassword, salt, Iterations, HashAlgorithmName.SHA1, 16);
        return aes;
    }
}
