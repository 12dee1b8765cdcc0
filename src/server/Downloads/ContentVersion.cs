using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Talvo.Server.Downloads;

/// <summary>Numbers what the client downloads by its content, so that it loads again exactly what has changed.</summary>
internal static class ContentVersion
{
    public static int Of(ReadOnlySpan<byte> content) => BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(content)) & int.MaxValue;
}
