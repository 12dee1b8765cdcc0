/*
 * Packs one vertex of a mesh into consecutive fields, reading each attribute from the mesh's raw
 * arrays. Attributes that the mesh lacks get defaults, so the layout is the same for all meshes.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Stage;

namespace Talvo.Desktop.Drawing;

/// <summary>A mesh vertex in its GPU layout.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal readonly struct Corner
{
    private readonly Vector3 _position;
    private readonly Shorts _normal;
    private readonly Vector2 _uv;
    private readonly Vector2 _uv2;
    private readonly Pixel _color;
    private readonly Pixel _bones;
    private readonly Shorts _weights;

    public Corner(Mesh mesh, int at)
    {
        _position = mesh.RawVertices[at];
        // Without a normal the vertex faces along negative z.
        _normal = new(at < mesh.RawNormals.Length ? new(mesh.RawNormals[at], 0) : -Vector4.UnitZ);
        _uv = at < mesh.RawUvs.Length ? mesh.RawUvs[at] : default;
        _uv2 = at < mesh.RawUvs2.Length ? mesh.RawUvs2[at] : Vector2.One;
        _color = at < mesh.RawColors.Length ? Pixel.From(mesh.RawColors[at]) : new(255, 255, 255, 255);
        // A vertex without weights keeps zero for its bones and weights, the default of fields
        // left unassigned.
        if (at >= mesh.RawBoneWeights.Length)
            return;
        var bones = mesh.RawBoneIndices[at];
        _bones = new((byte)bones.X, (byte)bones.Y, (byte)bones.Z, (byte)bones.W);
        _weights = new(mesh.RawBoneWeights[at]);
    }

    /// <summary>Four signed normalized 16-bit values.</summary>
    private readonly struct Shorts(Vector4 value)
    {
        /// <summary>
        /// The cast cuts off the fraction: 0.5 becomes 16383 and -1 becomes -32767. Components must
        /// lie between -1 and 1 to fit.
        /// </summary>
        private readonly short _x = (short)(value.X * short.MaxValue);
        private readonly short _y = (short)(value.Y * short.MaxValue);
        private readonly short _z = (short)(value.Z * short.MaxValue);
        private readonly short _w = (short)(value.W * short.MaxValue);
    }
}
