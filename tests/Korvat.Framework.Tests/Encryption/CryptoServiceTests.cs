/*
 * Checks the AES encryption of CryptoService and the MD5 helper of CryptoUtils. The constructor
 * gives the service a salt and a shared secret through Init, which has to come before any
 * encryption, and the tests then pass text through the byte and Base64 variants. A fixed encrypted
 * value pins the stored format, and the remaining tests pin how bad input and a missing key are
 * reported.
 */
using System.Text;
using Korvat.Security;
using Korvat.Utils;

namespace Korvat.Tests;

public sealed class CryptoServiceTests
{
    private readonly CryptoService _crypto = new();

    public CryptoServiceTests() => _crypto.Init(Encoding.UTF8.GetBytes("salt of the tests"), "pass_phrase_1");

    /// <summary>
    /// AES pads to whole blocks of 16 bytes and adds a full block when the text already fills one.
    /// So 15 bytes become 16, while 16 bytes become 32, and so do the 20 UTF-8 bytes of the third
    /// text. Another 20 bytes, which hold the IV, bring the sizes to 36 and 52.
    /// </summary>
    [Theory]
    [InlineData("fifteen letters", 36)]
    [InlineData("sixteen letters.", 52)]
    [InlineData("Grüße, 特工 🕵", 52)]
    public void Encryption_round_trips_and_uses_a_new_iv_each_time(string text, int size)
    {
        var encrypted = _crypto.EncryptStringAESToBytes(text);

        Assert.Equal(size, encrypted.Length);
        Assert.Equal(text, _crypto.DecryptBytesAES(encrypted));
        // Equal texts must not give equal output, so encrypted values cannot be compared to find
        // out whether their texts match.
        Assert.NotEqual(_crypto.EncryptStringAES(text), _crypto.EncryptStringAES(text));
        Assert.Equal(text, _crypto.DecryptStringAES(_crypto.EncryptStringAES(text)));
    }

    /// <summary>The value was encrypted by an independent implementation; stored values and downloads depend on this format.</summary>
    [Fact]
    public void A_value_from_an_independent_implementation_is_decrypted() =>
        Assert.Equal("Agent", _crypto.DecryptStringAES("EAAAAAABAgMEBQYHCAkKCwwNDg9WDK5eq5X26dZM3rbAuj9Y"));

    [Theory]
    [InlineData("EAA=", "Stream did not contain properly formatted byte array")]
    [InlineData("EAAAAAEC", "Did not read byte array properly")]
    [InlineData("/////wEC", "Did not read byte array properly")]
    public void A_truncated_value_is_rejected(string value, string message) =>
        Assert.Equal(message, Assert.ThrowsAny<Exception>(() => _crypto.DecryptStringAES(value)).Message);

    [Fact]
    public void A_missing_argument_or_key_is_named_in_the_exception()
    {
        // Has to be encrypted before Init clears the secret; afterwards encryption throws.
        var value = _crypto.EncryptStringAES("text");
        _crypto.Init([], "");

        // The text is checked before the key: both are missing here, and the exception names the
        // text.
        Assert.Equal("plainText", Assert.Throws<ArgumentException>(() => _crypto.EncryptStringAES("")).ParamName);
        Assert.Equal("_sharedSecret", Assert.Throws<ArgumentException>(() => _crypto.EncryptStringAES("text")).ParamName);
        Assert.Equal("cipherText", Assert.Throws<ArgumentException>(() => _crypto.DecryptStringAES("")).ParamName);
        Assert.Equal("_sharedSecret", Assert.Throws<ArgumentException>(() => _crypto.DecryptStringAES("no Base64")).ParamName);
        Assert.Equal(
            "_sharedSecret",
            Assert.Throws<ArgumentException>(() => _crypto.DecryptBytesAES(Convert.FromBase64String(value))).ParamName
        );
    }

    [Theory]
    [InlineData("", "d41d8cd98f00b204e9800998ecf8427e")]
    [InlineData("abc", "900150983cd24fb0d6963f7d28e17f72")]
    public void The_md5_digest_is_lowercase_hex(string text, string digest) => Assert.Equal(digest, CryptoUtils.CreateMD5(text));
}
