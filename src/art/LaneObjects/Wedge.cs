/*
 * Builds a ramp from a row of sign panels on the slope, a lip at the foot, a wall at the high end
 * and two raised side rails. The public builders share one private Build and differ in the sign
 * area they pass. The descending ramp is the same mesh turned by half a turn and moved by Length,
 * so its signs are flipped beforehand to keep pointing forward.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>A ramp with forward arrows. It rises from the origin along z.</summary>
public sealed record Wedge(float Length, float Height)
{
    /// <summary>The arrow sign repeats about once per metre.</summary>
    private int Signs => Math.Max(1, (int)MathF.Round(Length / 1.2f));

    public MeshBuilder Build() => Build(LaneObjectAtlas.ForwardSign);

    /// <summary>The same wedge falling along z. Its signs still point forward.</summary>
    public MeshBuilder BuildDescending() =>
        new MeshBuilder().Add(Build(LaneObjectAtlas.ForwardSign.Part(0, 1, 1, 0)), Pose.At(0, 0, Length, yaw: 180));

    private MeshBuilder Build(UvArea signArea)
    {
        var wedge = new MeshBuilder();
        var steel = LaneObjectColors.Steel;
        for (var sign = 0; sign < Signs; sign++)
        {
            // Neighbouring panels share their boundary fraction, so they meet without a gap. With
            // five signs, the second covers 0.2 to 0.4 of the slope.
            var (from, to) = (sign / (float)Signs, (sign + 1) / (float)Signs);
            wedge.AddPanel(
                SurfaceAt(-0.55f, from),
                SurfaceAt(0.55f, from),
                SurfaceAt(0.55f, to),
                SurfaceAt(-0.55f, to),
                Color.White.Emissive(0.45f),
                signArea
            );
        }
        wedge.AddPanel(new(-0.6f, 0, -0.04f), new(0.6f, 0, -0.04f), new(0.6f, 0.055f, 0), new(-0.6f, 0.055f, 0), steel);
        // The corners start at +x because this wall is seen from behind, which makes its normal
        // point along +z.
        wedge.AddPanel(new(0.6f, 0, Length), new(-0.6f, 0, Length), new(-0.6f, Height, Length), new(0.6f, Height, Length), steel);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            AddSide(wedge, side, steel);
        return wedge;
    }

    /// <summary>
    /// Maps t from 0 to 1 onto the slope. It starts at y = 0.05 rather than on the ground, near the
    /// top of the lip at 0.055.
    /// </summary>
    private Vector3 SurfaceAt(float x, float t) => new(x, float.Lerp(0.05f, Height, t), Length * t);

    private void AddSide(MeshBuilder wedge, float side, Color steel)
    {
        var outwards = new Vector3(side, 0, 0);
        // The rail's inner edge at 0.54 overlaps the signs, which reach 0.55, so no slit opens
        // between them.
        var (outer, inner) = (side * 0.6f, side * 0.54f);
        wedge.AddQuad(
            wedge.AddVertex(new(outer, 0, -0.04f), outwards, steel),
            wedge.AddVertex(new(outer, 0, Length), outwards, steel),
            wedge.AddVertex(new(outer, Height + 0.03f, Length), outwards, steel),
            wedge.AddVertex(new(outer, 0.06f, -0.02f), outwards, steel)
        );
        // The rail's top lies 0.002 above the side wall's upper edge and about 0.03 above the
        // signs at the high end. Its normal is straight up, not tilted with the slope.
        wedge.AddQuad(
            wedge.AddVertex(new(inner, 0.062f, -0.02f), Vector3.UnitY, LaneObjectColors.PaleSteel),
            wedge.AddVertex(new(outer, 0.062f, -0.02f), Vector3.UnitY, LaneObjectColors.PaleSteel),
            wedge.AddVertex(new(outer, Height + 0.032f, Length), Vector3.UnitY, LaneObjectColors.PaleSteel),
            wedge.AddVertex(new(inner, Height + 0.032f, Length), Vector3.UnitY, LaneObjectColors.PaleSteel)
        );
    }
}
