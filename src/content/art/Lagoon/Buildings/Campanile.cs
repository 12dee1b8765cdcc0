/*
 * Stacks boxes from the ground up: the brick shaft, a ledge, the belfry, a second ledge, then a
 * spire with a ball on its tip. Height is that of the shaft alone; the rest grows with Width and
 * puts the spire's tip 2.56 widths higher, so a Height of 20 and a Width of 4 reach 30.24.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>A bell tower of brick with a white belfry and a green spire. It stands round the origin.</summary>
public sealed record Campanile(float Height, float Width)
{
    private static readonly Color Brick = Color.Hex("D9795A");
    private static readonly Color Copper = Color.Hex("6FBFA8");

    private float BelfryHeight => Width * 0.8f;

    public MeshBuilder Build()
    {
        var tower = new MeshBuilder();
        var (half, belfry) = (Width / 2, Height + Width * 0.13f);
        AddStorey(tower, half, 0, Height, Brick);
        // Raised strips on the -z face alone. They stand out by a fixed 0.15, whatever the width.
        foreach (var x in (ReadOnlySpan<float>)[-0.3f, 0, 0.3f])
            tower.AddBox(
                new((x - 0.04f) * Width, Width * 0.3f, -half - 0.15f),
                new((x + 0.04f) * Width, Height - Width * 0.15f, -half),
                Brick.Lighter(0.12f)
            );
        AddStorey(tower, half * 1.16f, Height, belfry, LagoonColors.Trim);
        AddStorey(tower, half * 0.92f, belfry, belfry + BelfryHeight, LagoonColors.Trim);
        // The openings are built for the -z side and turned to two more; the +z side gets none.
        foreach (var side in (ReadOnlySpan<float>)[0, 90, -90])
            tower.Add(BellOpenings(), Pose.At(0, belfry, 0, yaw: side));
        AddStorey(tower, half * 1.08f, belfry + BelfryHeight, belfry + BelfryHeight + Width * 0.13f, LagoonColors.Trim);

        var spire = new MeshBuilder();
        // Four segments make a pyramid, and the first angle of 45 sets its sides parallel to the
        // walls.
        spire.AddLathe([new(Width * 0.66f, 0), new(0.05f, Width * 1.5f)], 4, Copper, isFaceted: true, firstAngle: 45);
        var spireFoot = belfry + BelfryHeight + Width * 0.13f;
        tower.Add(spire, Pose.At(0, spireFoot, 0));
        // The centre lies 0.03 widths above the tip, so the ball covers it.
        tower.AddBall(new(0, spireFoot + Width * 1.53f, 0), new(Width * 0.08f), LagoonColors.Gold, 6, 4);
        return tower;
    }

    private static void AddStorey(MeshBuilder tower, float half, float from, float to, Color color) =>
        tower.AddBox(new(-half, from, -half), new(half, to, half), color);

    private MeshBuilder BellOpenings()
    {
        var openings = new MeshBuilder();
        // The belfry wall stands at 0.92 / 2 = 0.46 widths, and these boxes reach 0.005 further
        // out to show in front of it. If the belfry's 0.92 changes, these numbers must follow.
        foreach (var x in (ReadOnlySpan<float>)[-0.28f, 0, 0.28f])
            openings.AddBox(
                new((x - 0.09f) * Width, BelfryHeight * 0.12f, -Width * 0.465f),
                new((x + 0.09f) * Width, BelfryHeight * 0.84f, -Width * 0.46f),
                Color.Hex("4A5A86")
            );
        return openings;
    }
}
