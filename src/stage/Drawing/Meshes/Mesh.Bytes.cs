using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

public sealed partial class Mesh : IBulkAsset
{
    /// <summary>Serializes the mesh for bundles and the art cache.</summary>
    public byte[] ToBytes()
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        Put(RawVertices);
        Put(RawNormals);
        Put(RawUvs);
        Put(RawUvs2);
        Put(RawColors);
        Put(RawBoneIndices);
        Put(RawBoneWeights);
        Put(RawBindPoses);
        Put(RawTriangles);
        return stream.ToArray();

        void Put<T>(T[] values)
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

    void IBulkAsset.ReadFrom(byte[] bytes) => Read(bytes);

    private void Read(ReadOnlySpan<byte> bytes)
    {
        RawVertices = Take<Vector3>(ref bytes);
        RawNormals = Take<Vector3>(ref bytes);
        RawUvs = Take<Vector2>(ref bytes);
        RawUvs2 = Take<Vector2>(ref bytes);
        RawColors = Take<Color>(ref bytes);
        RawBoneIndices = Take<Vector4>(ref bytes);
        RawBoneWeights = Take<Vector4>(ref bytes);
        RawBindPoses = Take<Matrix4x4>(ref bytes);
        RawTriangles = Take<int>(ref bytes);
        foreach (var corner in RawTriangles)
            if ((uint)corner >= (uint)RawVertices.Length)
                throw new InvalidDataException($"The mesh '{Name}' refers to vertex {corner} but has only {RawVertices.Length}.");
        MarkChanged();
    }

    private static T[] Take<T>(ref ReadOnlySpan<byte> bytes)
        where T : unmanaged
    {
        if (bytes.Length < 4)
            throw new InvalidDataException("The mesh is cut short.");
        var size = (long)BitConverter.ToInt32(bytes) * Marshal.SizeOf<T>();
        if (size < 0 || size > bytes.Length - 4)
            throw new InvalidDataException("The mesh is cut short.");
        var values = MemoryMarshal.Cast<byte, T>(bytes.Slice(4, (int)size)).ToArray();
        bytes = bytes[(4 + (int)size)..];
        return values;
    }
}
