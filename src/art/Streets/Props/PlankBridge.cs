/*
 * Lays slightly irregular planks over two straight beams, with y = 0 at road level. The beams span
 * exactly the hole, while the planks start 0.5 before it and rest on the road at both ends. Shade,
 * sideways shift and yaw are drawn from the caller's Random in that order for each plank, so a
 * changed order gives another bridge for the same seed.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Streets.Props;

/// <summary>Planks on two beams across a hole in the middle lane, along z from the hole's start.</summary>
public static class PlankBridge
{
    private const float Overlap = 0.5f;
    private const float PlankDepth = 0.3f;
    private const float Joint = 0.02f;
    private const float Thickness = 0.08f;
    private const float BeamX = 0.45f;
    private const float BeamHalfWidth = 0.07f;
    private const float BeamBottom = -0.24f;

    /// <summary>Tints the plank texture brown, because orange marks obstacles that the runner jumps over.</summary>
    private static readonly Color Varnish = Color.Hex("C6CCE4");

    public static MeshBuilder Build(UvArea plank, Random random)
    {
        var bridge = new MeshBuilder();
        foreach (var x in (ReadOnlySpan<float>)[-BeamX, BeamX])
            bridge.AddBox(
                new(x - BeamHalfWidth, BeamBottom, 0),
                new(x + BeamHalfWidth, GapLayout.BridgeHeight - Thickness, GapLayout.HoleLength),
                StreetColors.Wood.Darker(0.2f)
            );
        // With a hole of 4 this makes 17 planks, the last from z = 4.3 to 4.6.
        for (var z = -Overlap; z < GapLayout.HoleLength + Overlap; z += PlankDepth)
        {
            // The board is centred on its own origin in x and z, so that the yaw turns it about
            // its middle before it moves into place.
            var board = new MeshBuilder();
            board.AddBox(
                new(-GapLayout.BridgeHalfWidth, -Thickness, Joint - PlankDepth / 2),
                new(GapLayout.BridgeHalfWidth, 0, PlankDepth / 2 - Joint),
                Varnish.Times(random.Between(0.86f, 1)),
                plank
            );
            bridge.Add(
                board,
                Pose.At(random.Between(-0.06f, 0.06f), GapLayout.BridgeHeight, z + PlankDepth / 2, yaw: random.Between(-2, 2))
            );
        }
        return bridge;
    }
}
