using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Talvo.Server.Downloads;

/// <summary>Derives a download's version from a hash of its content, so that the client downloads only what has changed.</summary>
internal static class ContentVersion
{
    public static int Of(ReadOnlySpan<byte> content) => BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(content)) & int.MaxValue;
}
