/*
 * Keeps one mesh's vertex array, vertex buffer and index buffer in step with the mesh, and draws
 * them. Draw compares version numbers and calls Upload when they differ; Upload packs the vertices
 * into a scratch array, then either overwrites the existing buffer or has Load make a larger one.
 * The scratch arrays are static and shared by all instances, so uploads must not run at the same
 * time.
 */
using Stage;
using Gl = Raylib_cs.Rlgl;

namespace Talvo.Desktop.Drawing;

/// <summary>The GPU buffers of a mesh. They are uploaded on first use and whenever the mesh has changed.</summary>
internal sealed unsafe class MeshBuffers(Mesh mesh)
{
    private const int Short = 0x1402;

    private static PackedVertex[] _vertexScratch = [];
    private static ushort[] _indexScratch = [];

    private readonly uint _array = Gl.LoadVertexArray();
    private uint _vertices;
    private uint _indices;
    /// <summary>
    /// Counted in vertices, not bytes.
    /// </summary>
    private int _capacity;
    private int[]? _uploadedTriangles;
    private int _version = -1;

    /// <summary>Indices have 16 bits; larger meshes are drawn unindexed.</summary>
    private bool IsIndexed => mesh.VertexCount <= ushort.MaxValue;

    public void Draw(int instances)
    {
        // Must be bound before Upload, because the vertex array records the attributes and the
        // index buffer set while it is bound.
        Gl.EnableVertexArray(_array);
        if (_version != mesh.Version)
            Upload();
        if (IsIndexed)
            Gl.DrawVertexArrayElementsInstanced(0, mesh.IndexCount, null, instances);
        else
            Gl.DrawVertexArrayInstanced(0, mesh.IndexCount, instances);
    }

    public void Free()
    {
        Gl.UnloadVertexArray(_array);
        Gl.UnloadVertexBuffer(_vertices);
        Gl.UnloadVertexBuffer(_indices);
    }

    private void Upload()
    {
        _version = mesh.Version;
        // Unindexed meshes store one vertex per index, so shared corners are repeated: a quad
        // takes 6 vertices instead of 4.
        var count = IsIndexed ? mesh.VertexCount : mesh.IndexCount;
        if (_vertexScratch.Length < count)
            _vertexScratch = new PackedVertex[count];
        for (var at = 0; at < count; at++)
            _vertexScratch[at] = new(mesh, IsIndexed ? at : mesh.RawTriangles[at]);
        fixed (PackedVertex* vertices = _vertexScratch)
            if (count <= _capacity)
                Gl.UpdateVertexBuffer(_vertices, vertices, count * sizeof(PackedVertex), 0);
            else
                Load(vertices, count);
        // Compares the array itself, not its contents, so a new version with the same triangle
        // array uploads only vertices.
        if (IsIndexed && _uploadedTriangles != mesh.RawTriangles)
            UploadIndices();
    }

    /// <summary>A mesh with spare capacity gets the same capacity on the GPU.</summary>
    private void Load(PackedVertex* vertices, int count)
    {
        var isGrowing = mesh.VertexCount < mesh.RawVertices.Length;
        if (_vertices != 0)
            Gl.UnloadVertexBuffer(_vertices);
        // With 100 vertices in an array of 256, the buffer gets 256 places and later growth up to
        // that is written in place. An unindexed mesh can need more than its array's length, hence
        // the maximum.
        _capacity = isGrowing ? Math.Max(count, mesh.RawVertices.Length) : count;
        // Created empty, since the scratch array may be shorter than the capacity.
        _vertices = Gl.LoadVertexBuffer(null, _capacity * sizeof(PackedVertex), isGrowing);
        Gl.UpdateVertexBuffer(_vertices, vertices, count * sizeof(PackedVertex), 0);
        // Attributes refer to the buffer bound now, so each new buffer needs them again. Offsets
        // follow the field order of PackedVertex: 12 bytes of position and 8 of normal put the
        // first uv at 20.
        Attribute(0, 3, Gl.FLOAT, false, 0);
        Attribute(2, 4, Short, true, 12);
        Attribute(1, 2, Gl.FLOAT, false, 20);
        Attribute(5, 2, Gl.FLOAT, false, 28);
        Attribute(3, 4, Gl.UNSIGNED_BYTE, true, 36);
        Attribute(6, 4, Gl.UNSIGNED_BYTE, false, 40);
        Attribute(7, 4, Short, true, 44);
    }

    private static void Attribute(uint location, int components, int type, bool isNormalized, int offset)
    {
        Gl.SetVertexAttribute(location, components, type, isNormalized, sizeof(PackedVertex), offset);
        Gl.EnableVertexAttribute(location);
    }

    private void UploadIndices()
    {
        _uploadedTriangles = mesh.RawTriangles;
        if (_indexScratch.Length < _uploadedTriangles.Length)
            _indexScratch = new ushort[_uploadedTriangles.Length];
        for (var at = 0; at < _uploadedTriangles.Length; at++)
            _indexScratch[at] = (ushort)_uploadedTriangles[at];
        if (_indices != 0)
            Gl.UnloadVertexBuffer(_indices);
        fixed (ushort* components = _indexScratch)
            _indices = Gl.LoadVertexBufferElement(components, _uploadedTriangles.Length * sizeof(ushort), false);
    }
}
