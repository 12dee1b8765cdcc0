/*
 * Builds the well around the y axis from the ground up, as lathe profiles of radius and height:
 * two steps of 0.16 m, a stone basin, a shallow cone that fills its opening, and a gold ball.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Props;

/// <summary>A stone well on two steps.</summary>
public static class Well
{
    public static MeshBuilder Build()
    {
        var well = new MeshBuilder();
        var stone = StreetColors.PaleStone;
        well.AddLathe(
            [new(1.9f, 0), new(1.9f, 0.16f), new(1.5f, 0.16f), new(1.5f, 0.32f), new(0.6f, 0.32f)],
            8,
            stone.Times(0.94f),
            isFaceted: true
        );
        // The foot has radius 0.72 and so covers the inner edge of the steps at 0.6.
        well.AddLathe(
            [new(0.72f, 0.32f), new(0.66f, 0.5f), new(0.78f, 1.1f), new(0.92f, 1.2f), new(0.92f, 1.34f), new(0.66f, 1.34f)],
            10,
            stone,
            isFaceted: true
        );
        // The cone's edge sits 0.04 m below the basin's rim of 1.34 and its tip pokes into the
        // ball.
        well.AddLathe([new(0.66f, 1.3f), new(0, 1.42f)], 10, Color.Hex("3E8E7A"));
        well.AddBall(new(0, 1.46f, 0), new(0.1f), StreetColors.Gold, 6, 4);
        return well;
    }
}
