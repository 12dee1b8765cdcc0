/*
 * Lays the surface of a vehicle road and the flat details on it. AddAsphalt makes the lightmapped
 * ground at height 0, while crossings and patches go through AddMarking, which adds panels to
 * Draft.Ground just above it. Manhole covers are placed as separate detail models at the same
 * small height.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital;

/// <content>The asphalt roads on which the runner rides a vehicle.</content>
public sealed partial class CapitalStreet
{
    /// <summary>
    /// Lifts flat details off the road surface, since coplanar faces would flicker.
    /// </summary>
    private const float MarkingHeight = 0.008f;

    private static readonly Color CoverSteel = Color.Hex("6A7B8C");

    /// <summary>Adds the three asphalt lanes and the gutters of a vehicle road.</summary>
    public void AddAsphalt()
    {
        const float half = RideLayout.LaneWidth / 2;
        const float gutter = 2.86f;
        // Swapping the horizontal texture bounds mirrors the tile. Neighbouring strips then meet
        // on the same texture edge, so no seam shows at half or 2 * half.
        var mirrored = CapitalGround.Asphalt.Part(1, 0, 0, 1);
        AddOnBothSides(0, half, CapitalGround.Asphalt);
        AddOnBothSides(half, 2 * half, mirrored);
        // The last strip is narrower than half, so it takes only that share of the tile, (gutter -
        // 2 * half) / half, instead of squeezing the whole tile into it.
        AddOnBothSides(2 * half, gutter, CapitalGround.Asphalt.Part(0, 0, gutter / half - 2, 1));
        AddOnBothSides(gutter, RideLayout.HalfWidth, CapitalGround.Gutter);

        void AddOnBothSides(float inner, float outer, UvArea area)
        {
            AddGround(inner, 0, outer, 0, area, GroundBrightness, 0, End);
            // Mirrors the area again, so that the left side reflects the right one about x = 0.
            AddGround(-outer, 0, -inner, 0, area.Part(1, 0, 0, 1), GroundBrightness, 0, End);
        }
    }

    /// <summary>Adds a zebra crossing over all lanes. It is as long as the gap between two dashes of the lane lines.</summary>
    public void AddZebraCrossing(float from)
    {
        const float length = 2.2f;
        const float bar = 0.5f;
        // Bars and gaps are equally wide. If the lanes were 6 across in total, bars would start at
        // -2.75 and the last would end at 2.75, a quarter unit inside both edges.
        for (var x = -RideLayout.LaneWidth * 1.5f + bar / 2; x < RideLayout.LaneWidth * 1.5f; x += 2 * bar)
            AddMarking(x, x + bar, from, from + length, CapitalGround.Marking, GroundBrightness);
    }

    /// <summary>Adds a patch of newer, darker asphalt with a tarred edge.</summary>
    public void AddRoadPatch(float x, float z, float width, float length)
    {
        const float seal = 0.05f;
        var asphalt = CapitalGround.Asphalt.Part(0, 0, 0.1f, 0);
        // The darker panel has the full size and shows only as a rim of 0.05 around the lighter
        // one, which lies 0.004 higher to cover it. Width and length must exceed 0.1, or the inner
        // panel turns inside out.
        AddMarking(x - width / 2, x + width / 2, z, z + length, asphalt, 0.68f);
        AddMarking(x - width / 2 + seal, x + width / 2 - seal, z + seal, z + length - seal, asphalt, 0.83f, height: MarkingHeight + 0.004f);
    }

    public void PutManholes(params ReadOnlySpan<(float X, float Z)> at)
    {
        const float radius = 0.34f;
        const int segments = 12;
        // The cover is built once and reused for all positions. Its flat rings are separate
        // lathes, which keeps the colour edges sharp.
        var cover = new MeshBuilder();
        cover.AddLathe([new(radius, 0), new(radius * 0.86f, 0)], segments, StreetColors.Iron);
        cover.AddLathe([new(radius * 0.86f, 0), new(radius * 0.4f, 0)], segments, CoverSteel);
        cover.AddLathe([new(radius * 0.4f, 0), new(radius * 0.3f, 0)], segments, StreetColors.Iron);
        cover.AddLathe([new(radius * 0.3f, 0), new(0, 0)], segments, CoverSteel);
        foreach (var (x, z) in at)
            PutDetail(cover, Pose.At(x, MarkingHeight, z));
    }

    private void AddMarking(float left, float right, float from, float to, UvArea area, float brightness, float height = MarkingHeight) =>
        Draft.Ground.AddPanel(
            new(left, height, from),
            new(right, height, from),
            new(right, height, to),
            new(left, height, to),
            Color.White.Times(brightness),
            area
        );
}
