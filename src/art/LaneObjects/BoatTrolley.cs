/*
 * Builds the mesh of a boat on a trolley. Build adds axles and wheels, then the hull, its inside,
 * a pole, the avoid board and the lamp to one MeshBuilder. AddHull and AddInside both take their
 * corners from PointAt, which scales and lifts the one Rib outline along the boat, so the outer
 * and inner surfaces share their upper edge.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Oncoming obstacle to avoid: a boat on a trolley.</summary>
public static class BoatTrolley
{
    private const float Half = 2;
    private const int Sections = 6;

    private static readonly Color Teal = Color.Hex("2F9E97");
    /// <summary>
    /// Points run from the left upper edge under the keel to the right upper edge. AddInside takes
    /// the first and last as the edges, and AddHull paints planks 0 and 3 white as the top ones,
    /// which holds only for five points.
    /// </summary>
    private static readonly Vector2[] Rib = [new(-0.6f, 1.05f), new(-0.5f, 0.6f), new(0, 0.42f), new(0.5f, 0.6f), new(0.6f, 1.05f)];

    public static MeshBuilder Build()
    {
        var trolley = new MeshBuilder();
        foreach (var z in (ReadOnlySpan<float>)[-1, 1])
        {
            trolley.AddBox(new(-0.5f, 0.2f, z - 0.09f), new(0.5f, 0.5f, z + 0.09f), LaneObjectColors.Steel);
            foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.42f])
                trolley.AddBeveledBox(new(x, 0, z - 0.2f), new(x + 0.1f, 0.4f, z + 0.2f), 0.09f, LaneObjectColors.Steel);
        }
        AddHull(trolley);
        AddInside(trolley);
        trolley.AddBox(new(-0.03f, 0.9f, -0.2f), new(0.03f, 2.1f, -0.14f), Color.Hex("FAD29A"), hasTop: false);
        trolley.AddAvoidBoard(bottom: 0.62f, top: 1.84f, z: -Half - 0.12f);
        return trolley.Add(WarningLamp.Build(0.12f, LaneObjectAtlas.AvoidLamp), Pose.At(0, 1.84f, -Half - 0.08f));
    }

    private static void AddHull(MeshBuilder trolley)
    {
        for (var section = 0; section < Sections; section++)
        for (var plank = 0; plank < Rib.Length - 1; plank++)
            trolley.AddPanel(
                PointAt(section, plank),
                PointAt(section + 1, plank),
                PointAt(section + 1, plank + 1),
                PointAt(section, plank + 1),
                plank is 0 or 3 ? Color.White : Teal
            );
    }

    /// <summary>Adds a floor of planks, the inner sides above it, and two benches.</summary>
    private static void AddInside(MeshBuilder trolley)
    {
        var depth = new Vector3(0, 0.2f, 0);
        for (var section = 0; section < Sections; section++)
        {
            var (left, right) = (PointAt(section, 0), PointAt(section, Rib.Length - 1));
            var (nextLeft, nextRight) = (PointAt(section + 1, 0), PointAt(section + 1, Rib.Length - 1));
            trolley.AddPanel(left - depth, nextLeft - depth, nextLeft, left, Teal);
            // The corners run the other way round than on the left, so that both sides face
            // inwards.
            trolley.AddPanel(nextRight - depth, right - depth, right, nextRight, Teal);
            trolley.AddPanel(
                left - depth,
                right - depth,
                nextRight - depth,
                nextLeft - depth,
                Color.White,
                LaneObjectAtlas.Planks.Part(0, 0, 1, 0.8f)
            );
        }
        foreach (var z in (ReadOnlySpan<float>)[-0.9f, 0.7f])
            trolley.AddBox(new(-0.5f, 0.95f, z), new(0.5f, 1.02f, z + 0.26f), Color.White);
    }

    /// <summary>Returns a point of the hull, which tapers towards both ends.</summary>
    private static Vector3 PointAt(int section, int point)
    {
        // Section 0 gives t = -1, 3 gives 0 and 6 gives 1. Width falls from 1 in the middle to
        // 0.12 at the ends, while the ends rise by 0.3 and lie at z -2 and 2. A section outside 0
        // to 6 would make the root's argument negative.
        var t = section / (float)Sections * 2 - 1;
        var width = 0.12f + 0.88f * MathF.Sqrt(1 - t * t);
        return new(Rib[point].X * width, Rib[point].Y + 0.3f * t * t, t * Half);
    }
}
