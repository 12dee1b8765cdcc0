/*
 * Compresses and decompresses whole byte arrays in memory, with UTF-8 variants for strings. The
 * string methods convert and delegate to the byte methods. Decompression treats empty input as
 * empty output and reports unreadable data as InvalidDataException.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Korvat.Utils;

/// <summary>Gzip compression helpers.</summary>
public static class CompressionUtils
{
    public static byte[] CompressUTF8(string text) => CompressBytes(Encoding.UTF8.GetBytes(text));

    public static byte[] CompressBytes(byte[] bytes)
    {
        using var compressed = new MemoryStream();
        // The inner block closes the gzip stream before ToArray runs, because closing writes the
        // last compressed data and the trailer. Without it the result would be truncated. ToArray
        // still works although closing gzip also closes the memory stream.
        using (var gzip = new GZipStream(compressed, CompressionMode.Compress))
            gzip.Write(bytes);
        return compressed.ToArray();
    }

    public static async Task<byte[]> CompressBytesAsync(byte[] bytes)
    {
        using var compressed = new MemoryStream();
        // Asynchronous disposal must likewise finish before ToArray, or the trailer would be
        // missing.
        await using (var gzip = new GZipStream(compressed, CompressionMode.Compress))
            await gzip.WriteAsync(bytes);
        return compressed.ToArray();
    }

    public static string DeCompressUTF8(byte[] bytes) => Encoding.UTF8.GetString(DeCompressBytes(bytes));

    /// <exception cref="InvalidDataException">The data is not valid gzip.</exception>
    public static byte[] DeCompressBytes(byte[] bytes)
    {
        // GZipStream writes nothing at all for empty input.
        if (bytes.Length == 0)
            return [];
        try
        {
            using var decompressed = new MemoryStream();
            using var gzip = new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress);
            // Everything is unpacked first, since the length check needs the total size. That size
            // is compared as a 32-bit value, because gzip stores it modulo 2^32.
            gzip.CopyTo(decompressed);
            // GZipStream accepts truncated input, so check the length stored in the last four bytes.
            if (BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan(^sizeof(uint)..)) != (uint)decompressed.Length)
                throw new EndOfStreamException("The compressed data is truncated.");
            return decompressed.ToArray();
        }
        catch (Exception exception)
        {
            // Wraps the truncation error thrown above as well, so callers need to catch one type
            // and find the cause in InnerException.
            throw new InvalidDataException("decompress error", exception);
        }
    }
}
