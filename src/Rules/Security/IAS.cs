/*
 * Turns text into encrypted bytes or a string, and back with methods that report failure as false.
 */
namespace Trovanites.Rules;

/// Encrypts texts with a password.
public interface IAS
{
    byte[] Encrypt(string data);
    bool TryDecrypt(byte[]? cipherBytes, out string outputText);
    string EncryptS(string data);
    bool TryDecryptS(string? cipherText, out string outputText);
}
