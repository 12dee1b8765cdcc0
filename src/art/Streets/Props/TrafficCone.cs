/*
 * Puts a striped cone on a square base. Neighbouring bands share the ring from PointAt, so they
 * meet without gaps.
 */
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;

namespace Talvo.Art.Streets.Props;

/// <summary>A cone in the colour of the obstacles that the runner jumps over.</summary>
public static class TrafficCone
{
    private const float Height = 0.8f;
    private const float Radius = 0.22f;
    private const int Bands = 3;

    public static MeshBuilder Build()
    {
        var cone = new MeshBuilder();
        cone.AddBlock(width: 0.55f, depth: 0.55f, bottom: 0, top: 0.06f, LaneObjectColors.JumpDark);
        for (var band = 0; band < Bands; band++)
            cone.AddLathe([PointAt(band), PointAt(band + 1)], segments: 6, band == 1 ? Color.White : LaneObjectColors.Jump);
        return cone;
    }

    /// <summary>
    /// The factor 0.85 leaves a blunt tip: the radius falls from 0.22 at band 0 to 0.22 * 0.15 =
    /// 0.033 at band 3.
    /// </summary>
    private static Vector2 PointAt(int band) => new(Radius * (1 - 0.85f * band / Bands), Height * band / Bands);
}
