/*
 * Builds the tower upwards from a plinth through three brick floors to a cornice, a belfry, a
 * second cornice and a spire with a ball. Height is where the brick shaft ends, not the top of the
 * tower; the parts above it take their sizes from Width. Front and BellOpenings model one side
 * that faces -z, and Build turns copies of it around the axis.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>A brick bell tower with a white belfry and a green spire, centred on the origin.</summary>
public sealed record Campanile(float Height, float Width)
{
    private const int Floors = 3;

    private static readonly Color Brick = Color.Hex("E98B66");
    private static readonly Color Copper = Color.Hex("6FBFA8");
    private static readonly Color Opening = Color.Hex("4A5A86");
    /// <summary>
    /// Yaw angles of the sides that get bell openings. The brick floors add 180, because their
    /// panels are the only walls there.
    /// </summary>
    private static readonly float[] SeenSides = [0, 90, -90];

    /// <summary>Height of the pale stone band between two floors.</summary>
    private float Band => Width * 0.06f;
    private float PlinthHeight => Width * 0.5f;
    private float BelfryHeight => Width * 0.8f;

    public MeshBuilder Build()
    {
        var tower = new MeshBuilder();
        var (half, belfry) = (Width / 2, Height + Width * 0.13f);
        AddStorey(tower, half * 1.1f, 0, PlinthHeight, StreetColors.PaleStone);
        for (var floor = 0; floor < Floors; floor++)
        {
            var (from, to) = (HeightOf(floor), HeightOf(floor + 1));
            if (floor > 0)
                AddStorey(tower, half * 1.05f, from - Band, from, LagoonColors.Trim);
            foreach (var side in (ReadOnlySpan<float>)[.. SeenSides, 180])
                tower.Add(Front(to - from - Band), Pose.At(0, from, 0, yaw: side));
        }
        AddStorey(tower, half * 1.16f, Height, belfry, LagoonColors.Trim);
        AddStorey(tower, half * 0.92f, belfry, belfry + BelfryHeight, LagoonColors.Trim);
        foreach (var side in SeenSides)
            tower.Add(BellOpenings(), Pose.At(0, belfry, 0, yaw: side));
        AddStorey(tower, half * 1.08f, belfry + BelfryHeight, belfry + BelfryHeight + Width * 0.13f, LagoonColors.Trim);

        var spire = new MeshBuilder();
        // Four segments with a first angle of 45 degrees make a square pyramid in line with the
        // tower's walls.
        spire.AddLathe([new(Width * 0.66f, 0), new(0.05f, Width * 1.5f)], 4, Copper, isFaceted: true, firstAngle: 45);
        var spireFoot = belfry + BelfryHeight + Width * 0.13f;
        tower.Add(spire, Pose.At(0, spireFoot, 0));
        tower.AddBall(new(0, spireFoot + Width * 1.53f, 0), new(Width * 0.08f), StreetColors.Gold, 6, 4);
        return tower;
    }

    private static void AddStorey(MeshBuilder tower, float half, float from, float to, Color color) =>
        tower.AddBox(new(-half, from, -half), new(half, to, half), color);

    /// <summary>
    /// Floor starts are spread evenly from the plinth to Height + Band. The extra band makes up for
    /// the one that Build takes off each floor, so the last front ends at Height. With Width 4 and
    /// Height 20 the floors start at 2, 8.08 and 14.16, and each front is 5.84 high.
    /// </summary>
    private float HeightOf(int floor) => float.Lerp(PlinthHeight, Height + Band, floor / (float)Floors);

    /// <summary>One side of one floor: a pier at each corner and a narrow window in a pale frame.</summary>
    private MeshBuilder Front(float height)
    {
        var front = new MeshBuilder();
        // The brick covers -0.34 to 0.34 of the width and the piers go on to 0.5 on each side, so
        // they meet without overlap. The frame and the opening stand out by different amounts, so
        // they don't coincide with the wall or each other.
        AddFlat(0, 0.34f, 0, 1, standsOut: 0, Brick, rows: 3);
        foreach (var x in (ReadOnlySpan<float>)[-0.42f, 0.42f])
            AddFlat(x, 0.08f, 0, 1, standsOut: 0, Brick.Lighter(0.25f), rows: 3);
        AddFlat(0, 0.11f, 0.28f, 0.72f, standsOut: 0.06f, LagoonColors.Trim);
        AddFlat(0, 0.07f, 0.33f, 0.67f, standsOut: 0.12f, Opening);
        return front;

        void AddFlat(float x, float half, float from, float to, float standsOut, Color color, int rows = 1)
        {
            var (left, right, z) = ((x - half) * Width, (x + half) * Width, -Width / 2 - standsOut);
            front.AddPanel(
                new(left, from * height, z),
                new(right, from * height, z),
                new(right, to * height, z),
                new(left, to * height, z),
                color,
                UvArea.Plain,
                rows: rows
            );
        }
    }

    private MeshBuilder BellOpenings()
    {
        var openings = new MeshBuilder();
        // The belfry's wall is at 0.46 of Width, so these thin boxes stand out from it by 0.005 of
        // Width.
        foreach (var x in (ReadOnlySpan<float>)[-0.28f, 0, 0.28f])
            openings.AddBox(
                new((x - 0.09f) * Width, BelfryHeight * 0.12f, -Width * 0.465f),
                new((x + 0.09f) * Width, BelfryHeight * 0.84f, -Width * 0.46f),
                Opening
            );
        return openings;
    }
}
