namespace Talvo.Art.Streets;

/// <summary>The baked meshes of one road.</summary>
/// <param name="Scenery">Chunks along the road, each with its own origin, so that near chunks draw first and far ones can be
/// culled.</param>
/// <param name="Details">Small scenery, chunked in the same way.</param>
/// <param name="Lightmap">Image that covers the whole ground, with sun visibility in red and sky visibility in green.</param>
/// <param name="Water">Empty if the road has no water, as are the reflections.</param>
public sealed record StreetModel(
    string Name,
    IReadOnlyList<(float From, Mesh Mesh)> Scenery,
    IReadOnlyList<(float From, Mesh Mesh)> Details,
    Mesh Ground,
    byte[] Lightmap,
    Mesh Water,
    Mesh Reflections
);
