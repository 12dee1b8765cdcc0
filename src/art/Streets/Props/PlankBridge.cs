using Talvo.Art.Modelling;

namespace Talvo.Art.Streets.Props;

/// <summary>Three boards across a hole in the middle lane, along z from the hole's start.</summary>
public static class PlankBridge
{
    private const int Boards = 3;
    private const float BoardWidth = 2 * GapLayout.BridgeHalfWidth / Boards;
    private const float Joint = 0.02f;

    public static MeshBuilder Build()
    {
        var bridge = new MeshBuilder();
        for (var board = 0; board < Boards; board++)
        {
            var (left, overlap) = (board * BoardWidth - GapLayout.BridgeHalfWidth, 0.5f + board % 2 * 0.15f);
            bridge.AddBox(
                new(left + Joint, -0.1f, -overlap),
                new(left + BoardWidth - Joint, 0.03f, GapLayout.HoleLength + overlap),
                StreetColors.Wood.Lighter(0.1f + board * 0.06f)
            );
        }
        return bridge;
    }
}
