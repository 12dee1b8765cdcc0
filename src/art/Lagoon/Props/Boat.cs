/*
 * Builds a boat along z, with its bow at positive z, from ribs computed by formula. Build walks
 * through the sections, takes the rib at both ends of each, and joins the two with four planks, a
 * floor or deck, and a rim on either side. Seats and bow iron are added afterwards at fixed
 * positions, so they don't follow a change of Length or of the curves in RibAt. The record holds
 * nothing but colours, and each call of Build makes a new mesh.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Props;

/// <summary>A slim boat, 7.2 m long, with an iron comb at its bow. The waterline is at y = 0.</summary>
public sealed record Boat(Color Hull, Color Inside, Color Seats)
{
    private const int Sections = 10;
    private const float Length = 7.2f;

    /// <summary>Number of decked sections at each end.</summary>
    private const int Decked = 3;

    public MeshBuilder Build()
    {
        var boat = new MeshBuilder();
        // Sections share ribs: the front rib of one is computed again as the back rib of the next,
        // which closes the hull without gaps.
        for (var section = 0; section < Sections; section++)
        {
            var (back, front) = (RibAt(section), RibAt(section + 1));
            for (var plank = 0; plank < back.Length - 1; plank++)
                AddPlank(boat, back, front, plank);
            AddFloor(boat, back, front, section);
            AddRim(boat, back[0], front[0], 1);
            AddRim(boat, back[^1], front[^1], -1);
        }
        // The seats lie between z = -1.0 and 0.9, within the open sections 3 to 6, which span
        // -1.44 to 1.44.
        boat.AddBox(new(-0.42f, 0.28f, -0.9f), new(0.42f, 0.50f, -0.35f), Seats);
        boat.AddBox(new(-0.44f, 0.45f, -1.0f), new(0.44f, 0.85f, -0.86f), Seats.Lighter(0.1f));
        boat.AddBox(new(-0.4f, 0.26f, 0.5f), new(0.4f, 0.42f, 0.9f), Seats);
        boat.Add(BowIron(), Pose.At(0, 1.35f, 3.45f, yaw: -90));
        // Applied last, so that seats and bow iron get the same movement as the hull.
        return boat.Sway(position => new(0, 0.035f, position.X * 0.06f));
    }

    /// <summary>Returns the five points of a hull cross-section, from rim to rim.</summary>
    private static Vector3[] RibAt(int section)
    {
        // Runs from -1 at the stern to 1 at the bow. Amidships (section 5, t = 0) the half width
        // is 0.64, the rim 0.38 and the keel -0.12. At the tips the half width shrinks to 0.02.
        var t = section / (float)Sections * 2 - 1;
        var end = MathF.Abs(t);
        var half = 0.62f * MathF.Pow(MathF.Max(0, 1 - t * t), 0.62f) + 0.02f;
        // The last term is cut off for negative t, so the bow rises to 1.68 but the stern only to
        // 1.33. Without the cut-off, the even power would lift both.
        var rim = 0.38f + 0.95f * MathF.Pow(end, 5) + 0.35f * MathF.Pow(MathF.Max(0, t), 6);
        var keel = -0.12f + 0.50f * MathF.Pow(end, 3.4f);
        var (side, z) = (keel + (rim - keel) * 0.35f, t * Length / 2);
        return [new(-half, rim, z), new(-half * 0.82f, side, z), new(0, keel, z), new(half * 0.82f, side, z), new(half, rim, z)];
    }

    private void AddPlank(MeshBuilder boat, Vector3[] back, Vector3[] front, int plank)
    {
        var isSide = plank is 0 or 3;
        // The hull widens upwards, so its outward normals point down. Flipping those with positive
        // Y serves both sides, although the cross product points inwards there.
        var normal = Vector3.Cross(front[plank] - back[plank], back[plank + 1] - back[plank]);
        if (normal.Y > 0)
            normal = -normal;
        var color = isSide ? Hull : Hull.Times(0.8f);
        boat.AddQuad(
            boat.AddVertex(back[plank], normal, color),
            boat.AddVertex(front[plank], normal, color),
            boat.AddVertex(front[plank + 1], normal, color),
            boat.AddVertex(back[plank + 1], normal, color)
        );
    }

    private void AddFloor(MeshBuilder boat, Vector3[] back, Vector3[] front, int section)
    {
        // With 10 sections, 0 to 2 and 7 to 9 are decked just below the rim, and 3 to 6 get the
        // lower floor.
        var isDeck = section < Decked || section >= Sections - Decked;
        var down = new Vector3(0, isDeck ? -0.03f : -0.22f, 0);
        boat.AddPanel(back[0] + down, back[^1] + down, front[^1] + down, front[0] + down, isDeck ? Hull.Lighter(0.14f) : Inside);
    }

    private static void AddRim(MeshBuilder boat, Vector3 back, Vector3 front, float inwards)
    {
        var (up, width) = (new Vector3(0, 0.035f, 0), new Vector3(inwards * 0.07f, 0, 0));
        boat.AddQuad(
            boat.AddVertex(back + up, Vector3.UnitY, LagoonColors.Trim),
            boat.AddVertex(front + up, Vector3.UnitY, LagoonColors.Trim),
            boat.AddVertex(front + up + width, Vector3.UnitY, LagoonColors.Trim),
            boat.AddVertex(back + up + width, Vector3.UnitY, LagoonColors.Trim)
        );
    }

    private static MeshBuilder BowIron()
    {
        var iron = new MeshBuilder();
        iron.AddExtrusion(
            [new(0, 0), new(0.12f, 0), new(0.16f, 0.45f), new(0.42f, 0.55f), new(0.42f, 0.72f), new(0.12f, 0.80f), new(-0.02f, 0.55f)],
            -0.025f,
            0.025f,
            Color.Hex("F4F7FF"),
            Color.Hex("C9D3E6")
        );
        return iron;
    }
}
