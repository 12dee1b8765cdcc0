/*
 * Builds the church from a textured front panel, a side wall, a gable on a ledge, three statues
 * and a dome behind them. Heights build on WallHeight: the ledge is 0.35 high, and the gable and
 * the outer statues stand on it. Gable, statues and dome are made around their own origins and
 * then placed with a Pose.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>
/// A white church with a gable, a dome and statues. The front is at x = 0 and faces +x; only the front and the far side are modelled.
/// </summary>
public static class Church
{
    public const float Width = 11;
    public const float Depth = 8;

    private const float WallHeight = 10.5f;
    private const float GableHeight = 3;

    public static MeshBuilder Build()
    {
        var church = new MeshBuilder();
        var stone = LagoonColors.Trim;
        church.AddPanel(
            Vector3.Zero,
            new(0, 0, Width),
            new(0, WallHeight, Width),
            new(0, WallHeight, 0),
            Color.White,
            LagoonAtlas.Church,
            4,
            4
        );
        AddSide(church);
        AddGable(church, stone);
        // The comparison below is exact because both sides are the same expression. The middle
        // statue's foot is at 13.6, which is 0.25 below the gable's point, so it is set into the
        // stone.
        foreach (var z in (ReadOnlySpan<float>)[0.4f, Width / 2, Width - 0.4f])
            church.Add(Statue(), Pose.At(-0.1f, z == Width / 2 ? WallHeight + GableHeight + 0.1f : WallHeight + 0.35f, z));
        return church.Add(Dome.Build(3.4f), Pose.At(-4.6f, WallHeight - 0.5f, Width / 2));
    }

    /// <summary>Adds the side wall that faces the road when the church stands across the street.</summary>
    private static void AddSide(MeshBuilder church)
    {
        const int bays = 3;
        for (var bay = 0; bay < bays; bay++)
        {
            var (near, far) = (new Vector3(-Depth * bay / bays, 0, Width), new Vector3(-Depth * (bay + 1) / bays, 0, Width));
            var up = new Vector3(0, WallHeight, 0);
            // Each bay repeats the same strip of the front's picture, so the strip isn't stretched
            // over the whole depth.
            church.AddPanel(near, far, far + up, near + up, Color.White, LagoonAtlas.Church.Part(0.02f, 0, 0.30f, 1), 1, 4);
        }
    }

    private static void AddGable(MeshBuilder church, Color stone)
    {
        church.AddBeveledBox(new(-0.4f, WallHeight, -0.2f), new(0.4f, WallHeight + 0.35f, Width + 0.2f), bevel: 0.06f, stone);
        var gable = new MeshBuilder();
        gable.AddExtrusion([new(0, 0), new(Width, 0), new(Width / 2, GableHeight)], 0, 0.5f, stone, stone.Times(0.95f));
        // The yaw turns the profile's x along the front's z, and its thickness runs back from x =
        // 0.1 to -0.4.
        church.Add(gable, Pose.At(0.1f, WallHeight + 0.35f, 0, yaw: -90));
        var inner = new MeshBuilder();
        inner.AddExtrusion(
            [new(1.6f, 0.35f), new(Width - 1.6f, 0.35f), new(Width / 2, GableHeight - 0.7f)],
            0,
            0.1f,
            Color.Hex("EBCDBE"),
            stone
        );
        // Its face is at 0.14, just ahead of the gable's 0.1, so that the two don't coincide.
        church.Add(inner, Pose.At(0.14f, WallHeight + 0.35f, 0, yaw: -90));
    }

    private static MeshBuilder Statue()
    {
        var statue = new MeshBuilder();
        statue.AddLathe([new(0.3f, 0), new(0.24f, 0.4f), new(0.3f, 0.9f), new(0.12f, 1.25f)], 6, Color.White);
        statue.AddBall(new(0, 1.42f, 0), new(0.16f, 0.2f, 0.16f), Color.White, 6, 4);
        return statue;
    }
}
