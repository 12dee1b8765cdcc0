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
        using var packed = new MemoryStream();
        using (var packer = new GZipStream(packed, CompressionMode.Compress))
            packer.Write(bytes);
        return packed.ToArray();
    }

    public static async Task<byte[]> CompressBytesAsync(byte[] bytes)
    {
        using var packed = new MemoryStream();
        await using (var packer = new GZipStream(packed, CompressionMode.Compress))
            await packer.WriteAsync(bytes);
        return packed.ToArray();
    }

    public static string DeCompressUTF8(byte[] bytes) => Encoding.UTF8.GetString(DeCompressBytes(bytes));

    /// <exception cref="InvalidDataException">The data is not valid gzip.</exception>
    public static byte[] DeCompressBytes(byte[] bytes)
    {
        try
        {
            using var unpacked = new MemoryStream();
            using var unpacker = new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress);
            unpacker.CopyTo(unpacked);
            // GZipStream accepts truncated input, so check the length stored in the last four bytes.
            if (BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan(^sizeof(uint)..)) != (uint)unpacked.Length)
                throw new EndOfStreamException("The compressed data is truncated.");
            return unpacked.ToArray();
        }
        catch (Exception fault)
        {
            throw new InvalidDataException("decompress error", fault);
        }
    }
}
