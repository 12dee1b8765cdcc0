/*
 * Turns strings into self-contained encrypted messages and back, using a key derived from a salt
 * and a shared secret. Init must supply both before the first call, since Initialize does nothing.
 * The string methods wrap the byte methods with Base64, and both directions get their cipher from
 * CreateCipher. Decryption reads the IV from the front of the message, so a message needs only the
 * same salt and secret to be read.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Korvat.Core;

namespace Korvat.Security;

/// <summary>
/// Encrypts short strings. The format is the IV length (little-endian), the IV and the AES-256-CBC ciphertext of the UTF-8 string; the
/// string form is Base64. The key material is shared by the whole process.
/// </summary>
public sealed class CryptoService : IService
{
    /// <summary>
    /// In bytes; 32 bytes make the 256-bit key that selects AES-256.
    /// </summary>
    private const int KeySize = 32;
    /// <summary>
    /// Part of the key derivation: with another count, messages encrypted earlier no longer
    /// decrypt.
    /// </summary>
    private const int Iterations = 1000;

    private static byte[] _salt = [];
    private static string? _sharedSecret;

    /// <summary>
    /// Calling this again replaces the key material for all instances, and messages made with the
    /// old values can no longer be read.
    /// </summary>
    public void Init(byte[] salt, string sharedSecret)
    {
        _salt = salt;
        _sharedSecret = sharedSecret;
    }

    public void Initialize() { }

    public string EncryptStringAES(string plainText) => ConvertBytesToString(EncryptStringAESToBytes(plainText));

    public byte[] EncryptStringAESToBytes(string plainText)
    {
        ArgumentException.ThrowIfNullOrEmpty(plainText);
        using var aes = CreateCipher();
        // Aes generates the IV when it is first read; the same bytes must go into both the message
        // and the encryption.
        var vector = aes.IV;
        var size = new byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(size, vector.Length);
        // With "hello", 4 length bytes, a 16-byte IV and one padded 16-byte block give 36 bytes,
        // or 48 Base64 characters. A 16-byte text takes two blocks, because padding is always
        // added.
        return [.. size, .. vector, .. aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), vector)];
    }

    public string DecryptStringAES(string cipherText)
    {
        ArgumentException.ThrowIfNullOrEmpty(cipherText);
        // Checked before decoding, so a missing secret is reported even when the Base64 is
        // malformed too.
        CheckSecret();
        return DecryptBytesAES(ConvertStringToBytes(cipherText));
    }

    public string DecryptBytesAES(byte[] cipherBytes)
    {
        using var aes = CreateCipher();
        using var stream = new MemoryStream(cipherBytes);
        var vector = ReadByteArray(stream);
        // ReadByteArray leaves the position just after the IV, at 20 for a 16-byte one, and the
        // rest is ciphertext.
        var text = aes.DecryptCbc(cipherBytes.AsSpan((int)stream.Position), vector);
        using var reader = new StreamReader(new MemoryStream(text));
        return reader.ReadToEnd();
    }

    public string ConvertBytesToString(byte[] bytes) => Convert.ToBase64String(bytes);

    public byte[] ConvertStringToBytes(string b64text) => Convert.FromBase64String(b64text);

    /// <summary>Reads a byte array prefixed with its 4-byte length.</summary>
    public byte[] ReadByteArray(Stream stream)
    {
        Span<byte> size = stackalloc byte[sizeof(int)];
        // A short read is turned into InvalidDataException here instead of the stream's own
        // EndOfStreamException.
        if (stream.ReadAtLeast(size, size.Length, throwOnEndOfStream: false) < size.Length)
            throw new InvalidDataException("Stream did not contain properly formatted byte array");
        // The length is checked before anything is allocated. With 32 bytes left, 16 and 32 pass,
        // while 33 and -1 throw. The stream must be seekable, because Length and Position are
        // read.
        var length = BinaryPrimitives.ReadInt32LittleEndian(size);
        if (length < 0 || length > stream.Length - stream.Position)
            throw new InvalidDataException("Did not read byte array properly");
        var bytes = new byte[length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Creates a cipher with the derived key and a random IV.</summary>
    private static Aes CreateCipher()
    {
        CheckSecret();
        var aes = Aes.Create();
        aes.Key = Rfc2898DeriveBytes.Pbkdf2(_sharedSecret!, _salt, Iterations, HashAlgorithmName.SHA1, KeySize);
        return aes;
    }

    private static void CheckSecret() => ArgumentException.ThrowIfNullOrEmpty(_sharedSecret);
}
