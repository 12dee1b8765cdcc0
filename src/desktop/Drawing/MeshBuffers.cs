using Stage;
using Gl = Raylib_cs.Rlgl;

namespace Talvo.Desktop.Drawing;

/// <summary>The GPU buffers of a mesh. They are uploaded on first use and whenever the mesh has changed.</summary>
internal sealed unsafe class MeshBuffers(Mesh mesh)
{
    private const int Short = 0x1402;

    private static Corner[] _corners = [];
    private static ushort[] _numbers = [];

    private readonly uint _array = Gl.LoadVertexArray();
    private uint _vertices;
    private uint _indices;
    private int _room;
    private int[]? _sentTriangles;
    private int _version = -1;

    /// <summary>Indices have 16 bits; larger meshes are drawn unindexed.</summary>
    private bool IsNumbered => mesh.VertexCount <= ushort.MaxValue;

    public void Draw()
    {
        Gl.EnableVertexArray(_array);
        if (_version != mesh.Version)
            Send();
        if (IsNumbered)
            Gl.DrawVertexArrayElements(0, mesh.IndexCount, null);
        else
            Gl.DrawVertexArray(0, mesh.IndexCount);
    }

    public void Free()
    {
        Gl.UnloadVertexArray(_array);
        Gl.UnloadVertexBuffer(_vertices);
        Gl.UnloadVertexBuffer(_indices);
    }

    private void Send()
    {
        _version = mesh.Version;
        var count = IsNumbered ? mesh.VertexCount : mesh.IndexCount;
        if (_corners.Length < count)
            _corners = new Corner[count];
        for (var at = 0; at < count; at++)
            _corners[at] = new(mesh, IsNumbered ? at : mesh.RawTriangles[at]);
        fixed (Corner* corners = _corners)
            if (count <= _room)
                Gl.UpdateVertexBuffer(_vertices, corners, count * sizeof(Corner), 0);
            else
                Load(corners, count);
        if (IsNumbered && _sentTriangles != mesh.RawTriangles)
            SendTriangles();
    }

    /// <summary>A mesh with spare capacity gets the same capacity on the GPU.</summary>
    private void Load(Corner* corners, int count)
    {
        var isGrowing = mesh.VertexCount < mesh.RawVertices.Length;
        if (_vertices != 0)
            Gl.UnloadVertexBuffer(_vertices);
        _room = isGrowing ? Math.Max(count, mesh.RawVertices.Length) : count;
        _vertices = Gl.LoadVertexBuffer(null, _room * sizeof(Corner), isGrowing);
        Gl.UpdateVertexBuffer(_vertices, corners, count * sizeof(Corner), 0);
        Attribute(0, 3, Gl.FLOAT, false, 0);
        Attribute(2, 4, Short, true, 12);
        Attribute(1, 2, Gl.FLOAT, false, 20);
        Attribute(5, 2, Gl.FLOAT, false, 28);
        Attribute(3, 4, Gl.UNSIGNED_BYTE, true, 36);
        Attribute(6, 4, Gl.UNSIGNED_BYTE, false, 40);
        Attribute(7, 4, Short, true, 44);
    }

    private static void Attribute(uint location, int numbers, int type, bool isFraction, int offset)
    {
        Gl.SetVertexAttribute(location, numbers, type, isFraction, sizeof(Corner), offset);
        Gl.EnableVertexAttribute(location);
    }

    private void SendTriangles()
    {
        _sentTriangles = mesh.RawTriangles;
        if (_numbers.Length < _sentTriangles.Length)
            _numbers = new ushort[_sentTriangles.Length];
        for (var at = 0; at < _sentTriangles.Length; at++)
            _numbers[at] = (ushort)_sentTriangles[at];
        if (_indices != 0)
            Gl.UnloadVertexBuffer(_indices);
        fixed (ushort* numbers = _numbers)
            _indices = Gl.LoadVertexBufferElement(numbers, _sentTriangles.Length * sizeof(ushort), false);
    }
}
