using Talvo.Art.Streets;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>
/// Makes a template of a street piece. Its origin is the road's centre at its start, z runs forward, and the next piece
/// stands <see cref="StreetDraft.Length"/> further on. Each part of the scenery is a child of its own, so that it can be culled.
/// </summary>
internal static class StreetTemplate
{
    private const float RunningWidth = 6;

    public static SceneObject Make(string name, StreetPiece piece, StreetMaterials materials, RoadLogic lanes)
    {
        var street = SceneObject.Template(name);
        street.Add<Road>().SetRoadLogic(lanes);
        foreach (var (from, mesh) in piece.Scenery)
            AddMesh(street, "Scenery", mesh, materials.Scenery).LocalPosition = new(0, 0, from);
        foreach (var (from, mesh) in piece.Details)
            AddMesh(street, "Details", mesh, materials.Scenery).LocalPosition = new(0, 0, from);
        AddMesh(street, "Ground", piece.Ground, materials.GroundUnder(Pictures.Flat($"{name} light", piece.GroundLight)));
        if (piece.Water.Triangles.Length > 0)
            AddMesh(street, "Water", piece.Water, materials.Water);
        if (piece.Reflections.Triangles.Length > 0)
            AddMesh(street, "Reflections", piece.Reflections, materials.Reflections);
        AddSurface(street);
        return street;
    }

    /// <summary>What the runner stands on.</summary>
    private static void AddSurface(SceneObject street)
    {
        var surface = new SceneObject("Surface", street.Transform) { Layer = Layers.Number("Road") };
        var box = surface.Add<BoxCollider>();
        box.Size = new(RunningWidth, 1, StreetDraft.Length);
        box.Center = new(0, -0.5f, StreetDraft.Length / 2);
    }

    private static Transform AddMesh(SceneObject street, string name, Mesh mesh, Material material)
    {
        var renderer = new SceneObject(name, street.Transform).Add<MeshRenderer>();
        renderer.SharedMesh = mesh;
        renderer.SharedMaterial = material;
        return renderer.Transform;
    }
}
