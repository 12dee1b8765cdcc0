using System.Security.Cryptography;

namespace Korvat.Utils;

public static class ByteArrayUtils
{
    /// <summary>Fills the array with cryptographically secure random bytes.</summary>
    public static void Generate(byte[] bytes) => RandomNumberGenerator.Fill(bytes);

    public static string Encode(byte[] bytes) => Convert.ToHexStringLower(bytes);

    public static byte[]? Decode(string? hex) => string.IsNullOrEmpty(hex) ? null : Convert.FromHexString(hex);
}
