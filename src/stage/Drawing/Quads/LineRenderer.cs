/*
 * Builds one quad per pair of neighbouring points, in world space, and turns each about its own
 * segment to face the camera position held by the batch.
 */
using System.Numerics;

namespace Stage;

/// <summary>Draws a camera-facing ribbon through local-space points, with the texture stretched over its length.</summary>
public sealed class LineRenderer : QuadRenderer
{
    [field: Authored]
    public List<Vector3> Points { get; } = [];
    public float Width { get; set; } = 0.1f;
    public Color Color { get; set; } = new(1, 1, 1);

    public override Bounds Bounds
    {
        get
        {
            var bounds = BoundsMath
                .FromPoints(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(Points))
                .Transformed(Transform.LocalToWorld);
            // The ribbon may turn any way, so half the width is added on all three axes.
            return bounds with { Extents = bounds.Extents + new Vector3(Width / 2) };
        }
    }

    internal override void WriteQuads(QuadBatch batch)
    {
        // The corners are already in world space; a matrix left by the previous renderer would
        // move them again.
        batch.LocalToWorld = Matrix4x4.Identity;
        var eye = batch.Camera.Translation;
        for (var at = 1; at < Points.Count; at++)
        {
            var (from, to) = (Transform.ToWorldPoint(Points[at - 1]), Transform.ToWorldPoint(Points[at]));
            var aside = Vector3.Cross(to - from, eye - from);
            // Coinciding points, or an eye in line with the segment, give no sideways direction to
            // normalize.
            if (aside.LengthSquared() < 1e-12f)
                continue;
            aside = Vector3.Normalize(aside) * Width / 2;
            // With 5 points, the second segment covers u from 0.25 to 0.5.
            var uv = new Rect((at - 1f) / (Points.Count - 1), 0, 1f / (Points.Count - 1), 1);
            batch.Add(from - aside, from + aside, to + aside, to - aside, uv, Color);
        }
    }
}
