/*
 * Builds a stepped road over a raised platform that lies between From and To. The hill course sets
 * the heights of the steps, the flagstones, the parapets, the braziers and the gate, so these stay
 * together if the hill changes. Lawns cover the ground before and after the platform, while
 * terrace and stream run along the whole street.
 */
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;
using static Talvo.Art.Jungle.JungleStreet;
using static Talvo.Art.Streets.StreetBuilder;

namespace Talvo.Art.Jungle.Roads;

/// <summary>Steps lead over a temple platform with a gate, between two pyramids.</summary>
public static class TempleSteps
{
    private const float From = 7;
    private const float To = End - From;
    private const float Edge = 3;

    public static StreetModel Build()
    {
        var course = RoadLayout.Hill;
        // The bases of the gate overlap the flagstones, so they are slightly higher.
        var gateBase = course.HeightAt(End / 2) + 0.04f;
        var street = new JungleStreet("TempleSteps", seed: 47);
        street.AddFlagstones(-Edge, -RoadEdge, From, To);
        street.AddFlagstones(RoadEdge, Edge, From, To);
        // Lifts the flagstones to the course, so it comes after them. The stepped road is given
        // the course itself.
        street.RaiseGround(-Edge, Edge, course);
        foreach (var (near, far) in ((float, float)[])[(0, From), (To, End)])
        {
            street.AddLawn(TerraceWall, -RoadEdge, near, far);
            street.AddLawn(RoadEdge, NearBank, near, far);
        }
        // Lies 0.05 lower than the level ground, below the flagstones and beside the platform.
        street.AddGroundCover(TerraceWall, NearBank, height: -0.05f, From, To);
        street.AddTerrace(0, End);
        street.AddStream(0, End);
        street.AddSteppedRoad(course);
        // The parapet has no piers of its own. The short pillars at From and To finish its ends
        // instead.
        var parapet = new Parapet(course, From, To, Walls.Courses(2)) { HasPiers = false, Coping = JungleColors.Coping };
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            street.Put(parapet.Build(side), side * Edge, 0, 0);
            foreach (var z in (ReadOnlySpan<float>)[From, To])
                street.Put(Monuments.BuildPillar(width: 0.5f, height: 1.1f), side * (Edge - 0.1f), course.HeightAt(z), z);
            street.PutPyramid(new(HalfWidth: 5, Tiers: 5, TierHeight: 1.9f), side * 8.6f, WaterLevel, 46);
            // These pillars rise from the ground to the base of the gate. With a width of 1.3 they
            // reach from x = 2.85 to 4.15, past the edge of the platform, and so carry the parts
            // of the gate that stand out over it.
            street.Put(Monuments.BuildPillar(width: 1.3f, height: gateBase), side * 3.5f, 0, End / 2);
            foreach (var z in (ReadOnlySpan<float>)[14, 25, 45])
                street.PutDetail(Monuments.BuildBrazier(), Pose.At(side * (Edge - 0.1f), course.HeightAt(z), z));
        }
        street.Put(Monuments.BuildGreatGate(), 0, gateBase, End / 2);
        street.PutPalms(x: -5.6f, TerraceHeight, 10);
        return street.Bake();
    }
}
