using System.Numerics;

namespace Stage;

/// <summary>Triangles with what their corners carry. The arrays are copies: read, change, write back.</summary>
public sealed partial class Mesh : StageObject
{
    internal Vector3[] RawVertices = [];
    internal Vector3[] RawNormals = [];
    internal Vector2[] RawUvs = [];
    internal Vector2[] RawUvs2 = [];
    internal Color[] RawColors = [];
    internal Vector4[] RawBoneIndices = [];
    internal Vector4[] RawBoneWeights = [];
    internal Matrix4x4[] RawBindPoses = [];
    internal int[] RawTriangles = [];
    private int _boundsVersion = -1;
    private int? _vertexCount;
    private int? _indexCount;

    public Vector3[] Vertices
    {
        get => [.. RawVertices];
        set => Write(ref RawVertices, value);
    }
    public Vector3[] Normals
    {
        get => [.. RawNormals];
        set => Write(ref RawNormals, value);
    }
    public Vector2[] Uvs
    {
        get => [.. RawUvs];
        set => Write(ref RawUvs, value);
    }

    /// <summary>The place in a baked light picture, or baked light itself: sun in x, open sky in y.</summary>
    public Vector2[] Uvs2
    {
        get => [.. RawUvs2];
        set => Write(ref RawUvs2, value);
    }
    public Color[] Colors
    {
        get => [.. RawColors];
        set => Write(ref RawColors, value);
    }

    /// <summary>Up to four bones for each corner, as whole numbers.</summary>
    public Vector4[] BoneIndices
    {
        get => [.. RawBoneIndices];
        set => Write(ref RawBoneIndices, value);
    }
    public Vector4[] BoneWeights
    {
        get => [.. RawBoneWeights];
        set => Write(ref RawBoneWeights, value);
    }

    /// <summary>For each bone, the way from the mesh's space into the bone's at rest.</summary>
    public Matrix4x4[] BindPoses
    {
        get => [.. RawBindPoses];
        set => Write(ref RawBindPoses, value);
    }

    /// <summary>Other shapes of the same corners, which <see cref="SkinnedMeshRenderer"/> blends in.</summary>
    public Mesh[] BlendShapes { get; set; } = [];

    public int[] Triangles
    {
        get => [.. RawTriangles];
        set => Write(ref RawTriangles, value);
    }

    /// <summary>Grows with every change, so that a device knows when to send the mesh again.</summary>
    internal int Version { get; private set; }

    /// <summary>The box round all corners.</summary>
    internal Bounds Bounds
    {
        get
        {
            if (_boundsVersion == Version)
                return field;
            _boundsVersion = Version;
            return field = BoundsMaths.Around(RawVertices);
        }
    }

    /// <summary>How much of the raw arrays is in use, where a mesh keeps room to grow.</summary>
    internal int VertexCount
    {
        get => _vertexCount ?? RawVertices.Length;
        set => _vertexCount = value;
    }

    /// <summary>As <see cref="VertexCount"/>, for <see cref="RawTriangles"/>.</summary>
    internal int IndexCount
    {
        get => _indexCount ?? RawTriangles.Length;
        set => _indexCount = value;
    }

    /// <summary>Says that the raw arrays were written in place.</summary>
    internal void MarkChanged() => Version++;

    internal override void OnReleased() => DrawWorld.Device?.Free(this);

    private void Write<T>(ref T[] array, T[] value)
    {
        array = [.. value];
        MarkChanged();
    }
}
