/*
 * Turns a road family and an environment's model into one road template. Make creates the road
 * component and the lanes first, because the ground colliders and camera triggers are laid along
 * the lane control points. Meshes, colliders and danger triggers follow, and the family's Equip
 * runs last, on the otherwise finished street. Positions are local to the street, so z is the
 * distance from the road's start.
 */
using Talvo.Art.Streets;
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.Definitions;
using Talvo.Rendering;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>
/// Builds a road template from a street model. The origin is the centre of the road's start, +z is forward, and the next road starts <see
/// cref="StreetDraft.Length"/> further on. Each scenery chunk is a separate child so that it can be culled.
/// </summary>
internal static class StreetTemplate
{
    public static SceneObject Make(string name, RoadFamily family, StreetModel model, StreetMaterials materials)
    {
        var street = SceneObject.Template(name);
        // The platform road needs this component, because VehiclePlatform.AddTo fills in its
        // VehicleEnter and VehicleBlocker.
        var road = family.Type == RoadType.VehicleTurn ? street.Add<RoadVehicleIntro>() : street.Add<Road>();
        road.Type = family.Type;
        road.MirrorLanes = family.MirrorsLanes;
        // Compares types, not families, so the mirrored straight road qualifies too: it keeps the
        // type of Straight.
        road.CanStartBossFight = family.Type == RoadFamilies.Straight.Type;
        var lanes = family.CreateLanes();
        road.SetRoadLogic(lanes);
        foreach (var (from, mesh) in model.Scenery)
            AddMesh(street, "Scenery", mesh, materials.Scenery).LocalPosition = new(0, 0, from);
        foreach (var (from, mesh) in model.Details)
            AddDetails(street, mesh, materials.Details).LocalPosition = new(0, 0, from);
        // The ground material and the shadowmap tile share this texture, so objects are shaded to
        // match the ground below them.
        var lightmap = Textures.Flat($"{name} light", model.Lightmap);
        AddMesh(street, "Ground", model.Ground, materials.CreateGround(lightmap));
        Shadowmaps.AddTile(street, model.Ground, lightmap);
        if (model.Water.Triangles.Length > 0)
            AddMesh(street, "Water", model.Water, materials.Water);
        if (model.Reflections.Triangles.Length > 0)
            AddMesh(street, "Reflections", model.Reflections, materials.Reflections);
        // Boxes along the lane path would close the holes, so such a road takes its colliders from
        // GapLayout instead.
        if (family.HasHoles)
            AddSurfaceWithHoles(street);
        else
            AddSurface(street, lanes);
        foreach (var danger in family.Dangers)
            RoadTriggers.AddDanger(street, danger);
        CameraTriggers.AddAlong(street, Array.ConvertAll(lanes.Paths[0].ControlPoints, point => point.Position));
        family.Equip?.Invoke(street);
        return street;
    }

    /// <summary>Adds the ground colliders: one box per path segment, wide enough for diverging lanes.</summary>
    private static void AddSurface(SceneObject street, RoadLogic lanes)
    {
        var points = lanes.Paths[0].ControlPoints;
        // The boxes follow the first path, which in a fork is the left lane's, so they need extra
        // width. Elsewhere, 4.5 lanes reach 2.25 lane widths to either side, past the centre of
        // the platform's fourth lane at 2.
        var width = lanes.UseLaneConnection ? 40 : lanes.LaneSize * 4.5f;
        for (var i = 1; i < points.Length; i++)
            AddSurface(street, points[i - 1].Position, points[i].Position, width);
    }

    /// <summary>Adds the ground colliders of a straight road with holes: the road surface, the water and the bridge.</summary>
    private static void AddSurfaceWithHoles(SceneObject street)
    {
        const float width = RoadLayout.LaneWidth * 4.5f;
        var from = 0f;
        foreach (var hole in GapLayout.Holes)
        {
            // Needs the holes in ascending order. Holes of length 5 at 20 and 50 would give road
            // boxes from 0 to 20, 25 to 50 and 55 to the end, with water boxes between them.
            AddLevel(from, hole, height: 0, width);
            from = hole + GapLayout.HoleLength;
            AddLevel(hole, from, GapLayout.WaterLevel, width);
        }
        AddLevel(from, StreetDraft.Length, height: 0, width);
        // Must agree with RoadFamilies.Gap, whose dangers for the second hole leave out the middle
        // lane.
        var bridge = GapLayout.Holes[1];
        AddLevel(bridge, bridge + GapLayout.HoleLength, GapLayout.BridgeHeight, 2 * GapLayout.BridgeHalfWidth);

        void AddLevel(float from, float to, float height, float width) =>
            AddSurface(street, new(0, height, from), new(0, height, to), width);
    }

    private static void AddSurface(SceneObject street, Vector3 from, Vector3 to, float width)
    {
        var (segment, length) = (to - from, Vector3.Distance(from, to));
        var surface = new SceneObject("Surface", street.Transform) { Layer = Layers.Number("Road") };
        surface.Transform.LocalPosition = from;
        surface.Transform.LocalRotation = Geometry.LookRotation(segment);
        var box = surface.Add<BoxCollider>();
        box.Size = new(width, 1, length);
        // Puts the top face on the line between the two points: a box of height 1 centred at -0.5
        // spans -1 to 0.
        box.Center = new(0, -0.5f, length / 2);
    }

    private static Transform AddDetails(SceneObject street, Mesh mesh, Material material)
    {
        var details = AddMesh(street, "Details", mesh, material);
        var cull = details.SceneObject.Add<DistanceCull>();
        (cull.rendererOnly, cull.minDistance, cull.maxDistance) = (
            true,
            StreetMaterials.DetailDrawDistance,
            StreetMaterials.DetailDrawDistance
        );
        return details;
    }

    private static Transform AddMesh(SceneObject street, string name, Mesh mesh, Material material)
    {
        var model = TemplateParts.AddMesh(name, street.Transform, mesh, material);
        model.SceneObject.Get<MeshRenderer>()!.MaxDrawDistance = StreetMaterials.DrawDistance;
        return model;
    }
}
