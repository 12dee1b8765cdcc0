/*
 * Creates named child objects under a given parent; AddMesh extends AddPoint with a renderer.
 */
namespace Talvo.Content.Building;

/// <summary>Adds children to templates.</summary>
internal static class TemplateParts
{
    public static Transform AddPoint(string name, Transform parent, Vector3 position = default)
    {
        var point = new SceneObject(name, parent).Transform;
        // Relative to the parent, so the default puts the child at the parent's origin.
        point.LocalPosition = position;
        return point;
    }

    public static Transform AddMesh(string name, Transform parent, Mesh mesh, Material material, Vector3 position = default)
    {
        var renderer = AddPoint(name, parent, position).SceneObject.Add<MeshRenderer>();
        (renderer.SharedMesh, renderer.SharedMaterial) = (mesh, material);
        return renderer.Transform;
    }
}
