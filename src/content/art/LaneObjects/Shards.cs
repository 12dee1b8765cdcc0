/*
 * Breaks a mesh along a grid of three columns and two rows over its bounding box, seen along z.
 * Triangles go whole to the cell of their centroid, so the shards have ragged edges and no new
 * faces where they part.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Splits a mesh into up to six shards, each centred on its own origin.</summary>
public static class Shards
{
    private const int Columns = 3;
    private const int Rows = 2;

    /// <summary>
    /// Being an iterator, it does its work when enumerated, and again for each enumeration. The
    /// given shape is only read.
    /// </summary>
    public static IEnumerable<(Vector3 Middle, MeshBuilder Shape)> Break(MeshBuilder shape)
    {
        var corners = shape.Corners;
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var corner in corners)
            (low, high) = (Vector3.Min(low, corner.Position), Vector3.Max(high, corner.Position));

        var pieces = new MeshBuilder[Columns * Rows];
        for (var piece = 0; piece < pieces.Length; piece++)
            pieces[piece] = new();
        for (var i = 0; i < shape.Triangles.Count; i += 3)
        {
            var (a, b, c) = (corners[shape.Triangles[i]], corners[shape.Triangles[i + 1]], corners[shape.Triangles[i + 2]]);
            var place = ((a.Position + b.Position + c.Position) / 3 - low) / (high - low);
            // The Min keeps a centroid on the upper border in the last cell. At (0.7, 0.4) it
            // falls in column 2, row 0, so piece 2.
            var piece = pieces[Math.Min((int)(place.X * Columns), Columns - 1) + Columns * Math.Min((int)(place.Y * Rows), Rows - 1)];
            var first = piece.Corners.Count;
            piece.Corners.AddRange([a, b, c]);
            piece.Triangles.AddRange([first, first + 1, first + 2]);
        }
        foreach (var piece in pieces.Where(piece => piece.Triangles.Count > 0))
        {
            // The mean of the corners, not the centre of the bounds. Putting the shard at Middle
            // restores its place in the whole.
            var middle = piece.Corners.Aggregate(Vector3.Zero, (sum, corner) => sum + corner.Position) / piece.Corners.Count;
            piece.Move(_ => -middle);
            yield return (middle, piece);
        }
    }
}
