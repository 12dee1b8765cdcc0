namespace Talvo.Art.Streets;

/// <summary>A finished stretch of street.</summary>
/// <param name="Scenery">Cut along the road, so that near parts are drawn first and far ones can be left out. Each begins at its own place.</param>
/// <param name="Details">The small things, cut alike.</param>
/// <param name="GroundLight">A picture with the sun in red and the open sky in green, over the whole ground.</param>
/// <param name="Water">Without triangles where there is none; so are the reflections.</param>
public sealed record StreetPiece(
    string Name,
    IReadOnlyList<(float From, Mesh Mesh)> Scenery,
    IReadOnlyList<(float From, Mesh Mesh)> Details,
    Mesh Ground,
    byte[] GroundLight,
    Mesh Water,
    Mesh Reflections
);
