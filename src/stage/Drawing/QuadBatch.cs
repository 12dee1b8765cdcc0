using System.Numerics;

namespace Stage;

/// <summary>Quads on their way into one mesh. Corners go bottom left, top left, top right, bottom right.</summary>
internal sealed class QuadBatch
{
    /// <summary>Takes the corners that follow from the renderer's space into the batch's.</summary>
    public Matrix4x4 ToBatch { get; set; } = Matrix4x4.Identity;

    public void Add(Vector3 bottomLeft, Vector3 topLeft, Vector3 topRight, Vector3 bottomRight, Rect uv, Color color) => throw null!;
}
