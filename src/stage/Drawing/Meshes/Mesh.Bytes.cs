/*
 * Converts a mesh to and from a flat run of bytes: for each array, a four-byte element count and
 * then the raw elements. Nothing in the data names the arrays, so ToBytes and Read must list the
 * same ones in the same order. FromBytes fills a new mesh through Read, and the IBinaryAsset entry
 * point refills an existing one. Blend shapes and the name are not part of the data.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

public sealed partial class Mesh : IBinaryAsset
{
    /// <summary>Serializes the mesh for bundles and the art cache.</summary>
    public byte[] ToBytes()
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        WriteArray(RawVertices);
        WriteArray(RawNormals);
        WriteArray(RawUvs);
        WriteArray(RawUvs2);
        WriteArray(RawColors);
        WriteArray(RawBoneIndices);
        WriteArray(RawBoneWeights);
        WriteArray(RawBindPoses);
        WriteArray(RawTriangles);
        return stream.ToArray();

        void WriteArray<T>(T[] values)
            where T : unmanaged
        {
            writer.Write(values.Length);
            writer.Write(MemoryMarshal.AsBytes<T>(values));
        }
    }

    /// <exception cref="InvalidDataException">The data is truncated or is not a mesh.</exception>
    public static Mesh FromBytes(ReadOnlySpan<byte> bytes, string name = "")
    {
        var mesh = new Mesh { Name = name };
        mesh.Read(bytes);
        return mesh;
    }

    void IBinaryAsset.ReadFrom(Func<byte[]> read) => Read(read());

    private void Read(ReadOnlySpan<byte> bytes)
    {
        RawVertices = ReadArray<Vector3>(ref bytes);
        RawNormals = ReadArray<Vector3>(ref bytes);
        RawUvs = ReadArray<Vector2>(ref bytes);
        RawUvs2 = ReadArray<Vector2>(ref bytes);
        RawColors = ReadArray<Color>(ref bytes);
        RawBoneIndices = ReadArray<Vector4>(ref bytes);
        RawBoneWeights = ReadArray<Vector4>(ref bytes);
        RawBindPoses = ReadArray<Matrix4x4>(ref bytes);
        RawTriangles = ReadArray<int>(ref bytes);
        // The unsigned comparison also rejects negative indices, since -1 becomes 4294967295.
        foreach (var vertex in RawTriangles)
            if ((uint)vertex >= (uint)RawVertices.Length)
                throw new InvalidDataException($"The mesh '{Name}' refers to vertex {vertex} but has only {RawVertices.Length}.");
        // The new version makes the cached bounds stale.
        MarkChanged();
    }

    private static T[] ReadArray<T>(ref ReadOnlySpan<byte> bytes)
        where T : unmanaged
    {
        if (bytes.Length < 4)
            throw new InvalidDataException("The mesh is cut short.");
        // The product is a long so that a huge count cannot wrap: 500,000,000 elements of 12 bytes
        // give 6,000,000,000, which the check below rejects. A negative count gives a negative
        // size.
        var size = (long)BitConverter.ToInt32(bytes) * Marshal.SizeOf<T>();
        if (size < 0 || size > bytes.Length - 4)
            throw new InvalidDataException("The mesh is cut short.");
        var values = MemoryMarshal.Cast<byte, T>(bytes.Slice(4, (int)size)).ToArray();
        // Moves the caller's span to the next array. Three Vector2 values take 4 + 24 bytes, so it
        // advances by 28.
        bytes = bytes[(4 + (int)size)..];
        return values;
    }
}
