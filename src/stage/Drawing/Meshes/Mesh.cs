using System.Numerics;

namespace Stage;

/// <summary>An indexed triangle mesh. The array properties return copies: assign an array back to apply changes.</summary>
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

    /// <summary>Lightmap coordinates, or baked vertex lighting: sun in x, sky visibility in y.</summary>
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

    /// <summary>Up to four bone indices per vertex.</summary>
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

    /// <summary>For each bone, the transform from mesh space to the bone's space in the bind pose.</summary>
    public Matrix4x4[] BindPoses
    {
        get => [.. RawBindPoses];
        set => Write(ref RawBindPoses, value);
    }

    /// <summary>Morph targets with the same vertex count, blended by <see cref="SkinnedMeshRenderer"/>.</summary>
    public Mesh[] BlendShapes { get; set; } = [];

    public int[] Triangles
    {
        get => [.. RawTriangles];
        set => Write(ref RawTriangles, value);
    }

    /// <summary>Incremented on every change, so that the render device knows when to upload again.</summary>
    internal int Version { get; private set; }

    /// <summary>Bounding box of all vertices.</summary>
    internal Bounds Bounds
    {
        get
        {
            if (_boundsVersion == Version)
                return field;
            _boundsVersion = Version;
            return field = BoundsMath.FromPoints(RawVertices);
        }
    }

    /// <summary>Number of vertices in use; the raw arrays may have spare capacity.</summary>
    internal int VertexCount
    {
        get => _vertexCount ?? RawVertices.Length;
        set => _vertexCount = value;
    }

    /// <summary>Like <see cref="VertexCount"/>, for <see cref="RawTriangles"/>.</summary>
    internal int IndexCount
    {
        get => _indexCount ?? RawTriangles.Length;
        set => _indexCount = value;
    }

    /// <summary>Overwrites the existing vertex colours without allocating.</summary>
    public void SetColors(ReadOnlySpan<Color> colors)
    {
        colors.CopyTo(RawColors);
        MarkChanged();
    }

    /// <summary>Call after modifying the raw arrays in place.</summary>
    internal void MarkChanged() => Version++;

    internal override void OnReleased() => RenderWorld.Device?.Free(this);

    private void Write<T>(ref T[] array, T[] value)
    {
        array = [.. value];
        MarkChanged();
    }
}
