/*
 * Gathers one vertex from the raw arrays of a mesh into the form that MeshBuffers copies to the
 * GPU. The order and size of the fields must match the offsets in MeshBuffers.Load, so change the
 * two together.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Stage;

namespace Talvo.Desktop.Drawing;

/// <summary>A mesh vertex in its GPU layout.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal readonly struct PackedVertex
{
    private readonly Vector3 _position;
    private readonly Snorm16x4 _normal;
    private readonly Vector2 _uv;
    private readonly Vector2 _uv2;
    private readonly Pixel _color;
    private readonly Pixel _bones;
    private readonly Snorm16x4 _weights;

    public PackedVertex(Mesh mesh, int index)
    {
        _position = mesh.RawVertices[index];
        _normal = new(index < mesh.RawNormals.Length ? new(mesh.RawNormals[index], 0) : -Vector4.UnitZ);
        _uv = index < mesh.RawUvs.Length ? mesh.RawUvs[index] : default;
        // The second uv falls back to one, whereas the first falls back to zero.
        _uv2 = index < mesh.RawUvs2.Length ? mesh.RawUvs2[index] : Vector2.One;
        _color = index < mesh.RawColors.Length ? Pixel.From(mesh.RawColors[index]) : new(255, 255, 255, 255);
        // Rigid meshes stop here and leave bones and weights at zero. Otherwise the bone indices
        // are cut to a byte each, so they must stay below 256.
        if (index >= mesh.RawBoneWeights.Length)
            return;
        var bones = mesh.RawBoneIndices[index];
        _bones = new((byte)bones.X, (byte)bones.Y, (byte)bones.Z, (byte)bones.W);
        _weights = new(mesh.RawBoneWeights[index]);
    }

    /// <summary>Four signed normalized 16-bit values.</summary>
    private readonly struct Snorm16x4(Vector4 value)
    {
        /// <summary>
        /// Scales by 32767, so 1 becomes 32767 and 0.25 becomes 8191.
        /// </summary>
        private readonly short _x = (short)(value.X * short.MaxValue);
        private readonly short _y = (short)(value.Y * short.MaxValue);
        private readonly short _z = (short)(value.Z * short.MaxValue);
        private readonly short _w = (short)(value.W * short.MaxValue);
    }
}
