/*
 * Covers the encryption of texts and of parameter envelopes, the choice of the server password and
 * the JSON form of dates. ISec works on single texts, and SecureUtils puts dictionaries through
 * JSON and encryption and back. Failure has two forms here: what can't be decrypted gives false or
 * null, while decrypted JSON of the wrong shape throws.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.Rules.Tests;

public class SecurityTests
{
    /// <summary>
    /// The sizes are 16 bytes in front plus padded blocks of 16. Three letters fit one block, 16 +
    /// 16 = 32; sixteen letters fill theirs, so padding adds another, 16 + 32 = 48.
    /// </summary>
    [Theory]
    [InlineData("", 32)]
    [InlineData("abc", 32)]
    [InlineData("sixteen letters!", 48)]
    public void A_text_comes_back_and_never_looks_the_same(string text, int size)
    {
        var cipher = new ISec("password");
        byte[] first = cipher.Encrypt(text), second = cipher.Encrypt(text);
        Assert.Equal(size, first.Length);
        Assert.NotEqual(first, second);
        Assert.True(cipher.TryDecrypt(second, out string read));
        Assert.Equal(text, read);
        // One byte less leaves no whole number of blocks, which has to end in false and not in an
        // exception.
        Assert.False(cipher.TryDecrypt(first[..^1], out _));
    }

    [Fact]
    public void What_cannot_be_decrypted_is_no_error()
    {
        Assert.All(["", null, "no base 64!", "AAAA", "AAAAAAAAAAAAAAAAAAAAAA=="], text => Assert.False(new ISec("password").TryDecryptS(text, out _)));
        Assert.Null(SecureUtils.DecryptDictionary("password", "AAAA"));
        // This text decrypts well but holds an array where an object is expected, so the caller
        // gets an exception instead of null.
        Assert.Throws<JsonException>(() => SecureUtils.DecryptDictionary("password", SecureUtils.Encrypt("password", "[1]")));
    }

    [Fact]
    public void An_envelope_keeps_its_values()
    {
        var sent = new Dictionary<string, object?> { ["a"] = 1, ["b"] = 1.5, ["c"] = "ü", ["d"] = null, ["e"] = new[] { 1, 2 }, ["f"] = true };
        var read = SecureUtils.DecryptDictionary("key", (string?)SecureUtils.EncryptCloudCodeParams("key", sent)["encryptedParams"])!;
        // Types may change on the way: the int 1 comes back as a long, 1.5 as a double, and the
        // array as a JsonArray, which is why it is checked apart.
        Assert.Equal([1L, 1.5, "ü", null, true], new[] { read["a"], read["b"], read["c"], read["d"], read["f"] });
        Assert.Equal(2, ((JsonArray)read["e"]!).Count);
    }

    [Fact]
    public void A_setting_replaces_the_installations_password() =>
        Assert.Equal("üb", (Content.Game.Game with { RServerEncryptionKey = "w7xi" }).ServerPassword("/nowhere"));

    [Fact]
    public void Dates_are_read_in_both_forms()
    {
        DateTime Read(string json) => JsonSerializer.Deserialize<DateTime>(json, WireJson.Options);
        var date = new DateTime(2021, 12, 8, 10, 0, 0, 500, DateTimeKind.Utc);
        // 11:00 at +01:00 is 10:00 UTC, so both forms must give the same moment. DateTime compares
        // only ticks, so a time left in local form would show as an hour's difference.
        Assert.Equal((date, date), (Read("\"2021-12-08T11:00:00.5+01:00\""), Read("""{"__type": "Date", "iso": "2021-12-08T10:00:00.5Z"}""")));
        Assert.Equal("\"2021-12-08T10:00:00.5Z\"", JsonSerializer.Serialize(date, WireJson.Options));
        Assert.Throws<JsonException>(() => Read("""{"__type": "Day", "iso": "2021-12-08T10:00:00Z"}"""));
    }
}
