/*
 * Equips the platform road with two alternative sets of objects, one under VehicleEnter and one
 * under VehicleBlocker, and leaves the choice between them to the road component. Along the
 * approach, the gadget is disabled first, then the fourth lane opens, it closes again shortly
 * before the vehicle, and a trigger in that lane starts the ride.
 */
using Talvo.Art;
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Rendering;
using Talvo.Track;
using static Talvo.Content.Building.TemplateParts;
using static Talvo.Track.RoadTrigger;

namespace Talvo.Content.Environments;

/// <summary>
/// The platform beside the road where the agent's vehicle waits. Arrows lead to it; a rail closes it when the agent has no vehicle.
/// </summary>
internal static class VehiclePlatform
{
    /// <summary>Centre of the fourth lane, which is open only beside the platform.</summary>
    private const float LaneCenter = 2 * RoadLayout.LaneWidth;

    private const float OpenFrom = RideLayout.PlatformFrom + 2;
    /// <summary>
    /// Start of the ride. Other positions derive from it: the lane closes at 46, and the vehicle
    /// stands at 52, where the gadget constraint also ends.
    /// </summary>
    private const float VehicleAt = 50;

    public static void AddTo(RoadVehicleIntro intro, LaneObjectMaterials materials)
    {
        intro.VehicleEnter = new("VehicleEnter", intro.Transform);
        intro.VehicleBlocker = new("VehicleBlocker", intro.Transform);
        AddApproach(intro.VehicleEnter, materials);
        AddRail(intro.VehicleBlocker, materials);
    }

    private static void AddApproach(SceneObject enter, LaneObjectMaterials materials)
    {
        AddArrows(enter, materials);
        RoadTriggers.Add(enter, TriggerType.LaneConstraint, OpenFrom).EnabledLanes = StreetLanes.AllThree | Lane.Right2;
        RoadTriggers.Add(enter, TriggerType.LaneConstraint, VehicleAt - 4).EnabledLanes = StreetLanes.AllThree;

        // A flight that starts here would carry the runner over the vehicle.
        RoadTriggers.DisableGadget(enter, from: RideLayout.PlatformFrom - 14, to: VehicleAt + 2);

        var start = RoadTriggers.Add(enter, TriggerType.VehicleMode, VehicleAt);
        start.SpawnVehicle = true;
        start.VehicleParent = new("Vehicle", enter.Transform);
        start.VehicleParent.Transform.LocalPosition = new(LaneCenter + 0.6f, 0, VehicleAt + 2);
        var box = start.SceneObject.Get<BoxCollider>()!;
        // RoadTriggers.Add makes a box across the whole street, which would start the ride from
        // the other lanes too. This one is 1 wide around the fourth lane's centre, and spans
        // heights 0 to 3 and z from 50 to 51.
        box.Size = new(1, 3, 1);
        box.Center = new(LaneCenter, 1.5f, 0.5f);
    }

    /// <summary>Adds arrow plates that light up in sequence. Every third plate shares a mesh, which saves draw calls.</summary>
    private static void AddArrows(SceneObject enter, LaneObjectMaterials materials)
    {
        const int plates = 7;
        const int phases = 3;
        const float plateSpacing = 1.05f;
        // A flash lasts 2.5 * 0.16 = 0.4 seconds, so it overlaps the next phase, which follows
        // after 0.16.
        const float phaseSeconds = 0.16f;
        var light = enter.Add<PathMarkAnimator>();
        light.marks = new MeshRenderer[phases];
        for (var phase = 0; phase < phases; phase++)
        {
            var mark = new MeshBuilder();
            // Phase 0 takes plates 0, 3 and 6, phase 1 takes 1 and 4, and phase 2 takes 2 and 5.
            for (var plate = phase; plate < plates; plate += phases)
                mark.Add(SpeedStrip.BuildPlate(plate * plateSpacing));
            light.marks[phase] = Add(enter, mark, materials.Marking, new(LaneCenter, 0, OpenFrom + 2)).Get<MeshRenderer>()!;
        }
        (light.flashColor, light.flashCurve) = (Color.White, Curve.Smooth((0, 0.55f), (0.25f, 1), (1, 0.55f)));
        (light.nextMarkDelay, light.flashDuration, light.nextSequenceDelay) = (phaseSeconds, 2.5f * phaseSeconds, phases * phaseSeconds);
    }

    /// <summary>
    /// Adds only a mesh. What keeps the runner out is that the fourth lane starts closed and its
    /// opening trigger sits under VehicleEnter.
    /// </summary>
    private static void AddRail(SceneObject blocker, LaneObjectMaterials materials)
    {
        var rail = new MeshBuilder();
        for (var z = RideLayout.PlatformFrom; z <= RideLayout.PlatformTo; z += 2)
            rail.AddBox(new(-0.05f, 0, z - 0.05f), new(0.05f, 0.95f, z + 0.05f), StreetColors.Iron);
        foreach (var height in (ReadOnlySpan<float>)[0.45f, 0.85f])
            rail.AddBox(new(-0.03f, height, RideLayout.PlatformFrom), new(0.03f, height + 0.07f, RideLayout.PlatformTo), StreetColors.Iron);
        Add(blocker, rail, materials.Obstacle, new(2.5f, 0, 0));
    }

    private static SceneObject Add(SceneObject parent, MeshBuilder shape, Material material, Vector3 position) =>
        AddMesh("Model", parent.Transform, shape.ToMesh(parent.Name), material, position).SceneObject;
}
