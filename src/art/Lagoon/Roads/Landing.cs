/*
 * Builds the street model for the start of a run. Build begins the road, pavement, houses, quay,
 * canal and far bank at the same Behind, so their ends line up. AddStage models the deck around
 * its own origin and puts it into the street as one mesh.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>
/// The first road of a run: a landing stage. The street continues behind the runner and is open there, because a gadget tutorial may
/// precede it.
/// </summary>
public static class Landing
{
    private const float Behind = RoadLayout.StartRoadFrom;

    public static StreetModel Build()
    {
        var street = new LagoonStreet("Landing", seed: 167);
        street.AddRoad(Behind);
        street.AddPavement(Behind);
        street.AddLeftHouses(Behind);
        street.AddQuay(Behind);
        street.AddCanal(Behind);
        street.AddFarBank(Behind);
        AddStage(street);
        street.AddMooring([(3, 0), (13, 1), (27, 0), (34, 1), (46, 0), (60, 1)]);
        street.PutBoat(Boats.Blue, 5.4f, 8, yaw: 2);
        street.PutBoat(Boats.White, 7.6f, 14, yaw: 178);
        street.PutBoat(Boats.Teal, 4.7f, 40, yaw: -3);
        street.AddLamps(-8, 3, 22, 40, 58);
        // The whole number passed first is taken from z; Abs turns -12 into 12, so it is never
        // negative.
        foreach (var z in (ReadOnlySpan<float>)[-12, 8, 24, 40, 56])
            street.AddAwning(Math.Abs((int)z), z);
        foreach (var z in (ReadOnlySpan<float>)[-6, 4, 16, 32, 48, 62])
            street.PutPlantPot(-3.72f, z);
        street.AddPennants(5, 7.2f);
        street.AddPennants(30, 7.4f);
        street.AddLights(54, 6.2f);
        return street.Bake();
    }

    /// <summary>Adds a floating deck with a striped roof on four posts.</summary>
    private static void AddStage(LagoonStreet street)
    {
        var stage = new MeshBuilder();
        stage.AddBox(new(0, -0.6f, 0), new(2.1f, -0.15f, 7), StreetColors.Wood);
        // Planks start every 0.7 and take up 0.6, which leaves gaps of 0.1; the last runs from 6.3
        // to 6.9 and stays on the 7 long base.
        for (var plank = 0; plank < 10; plank++)
        {
            var z = plank * 0.7f;
            stage.AddBox(new(0, -0.15f, z), new(2.2f, -0.05f, z + 0.6f), StreetColors.Wood.Lighter(plank % 2 == 0 ? 0.2f : 0.4f));
        }
        foreach (var (x, z) in ((float, float)[])[(0.1f, 0.1f), (2, 0.1f), (0.1f, 6.8f), (2, 6.8f)])
            stage.AddBox(new(x, -0.05f, z), new(x + 0.1f, 2.9f, z + 0.1f), LagoonColors.Trim, hasTop: false);
        // The same awning goes in twice at x 1.1, once mirrored, so that the two halves form one
        // roof.
        stage.Add(Awning.Build(0, 7.2f), Pose.At(1.1f, 3.3f, 3.5f));
        stage.Add(Awning.Build(0, 7.2f), Pose.Mirrored * Pose.At(1.1f, 3.3f, 3.5f));
        street.Put(stage, LagoonStreet.QuayEdge, 0, 15);
    }
}
