using Talvo.Art.Streets;
using Talvo.Rendering;

namespace Talvo.Content.Environments;

/// <summary>Shades the objects on a street with the street's lightmap.</summary>
internal static class Shadowmaps
{
    /// <summary>A runner who flies higher than this is not shaded by the lightmap.</summary>
    private const float TileHeight = 6;

    private static readonly Shader[] Shaded = [Shaders.LaneObject, Shaders.Figure, Shaders.Vehicle];

    /// <summary>The lightmap spans the width of the ground mesh and the length of the road.</summary>
    public static void AddTile(SceneObject street, Mesh ground, Texture lightmap)
    {
        var across = Array.ConvertAll(ground.Vertices, vertex => vertex.X);
        var tile = street.Add<ShadowmapTile>();
        tile.localPosition = new(across.Min(), 0, 0);
        (tile.sizeX, tile.sizeZ, tile.height) = (across.Max() - across.Min(), StreetDraft.Length, TileHeight);
        tile.texture = lightmap;
    }

    /// <summary>Shades the lit renderers that the template has so far. Moving objects are shaded as a whole, others per vertex.</summary>
    public static void AddSetter(SceneObject template, bool isMoving)
    {
        List<MeshRenderer> renderers = [];
        template.GetAllInChildren(renderers, includeInactive: true);
        renderers.RemoveAll(renderer => !Shaded.Contains(renderer.SharedMaterial?.Shader));
        var setter = template.Add<ShadowmapSetter>();
        setter.shadowMapRenderers = [.. renderers.Where(renderer => renderer is not SkinnedMeshRenderer)];
        setter.shadowMapSkinnedMeshRenderers = [.. renderers.OfType<SkinnedMeshRenderer>()];
        (setter.doUpdateEveryFrame, setter.doUpdateEveryVertex) = (isMoving, !isMoving);
    }
}
