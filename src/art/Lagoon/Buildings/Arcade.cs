/*
 * Builds an arcaded house as one mesh, with z running along the front and the shop wall at x =
 * -Depth. Build puts a House without shops on top at OpeningHeight, then adds a shop wall, a
 * ceiling and an arch for each bay, and finally the columns and the end walls. Height is the total
 * height, so it has to exceed OpeningHeight.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>A long house on arches with shops behind them. The front is at x = 0 and faces +x.</summary>
public sealed record Arcade(int Facade, int Bays, float Height)
{
    private const float BayWidth = 3;
    private const float OpeningHeight = 3.9f;
    private const float Depth = 2.4f;
    private const float ColumnHeight = 2.5f;
    private const float ColumnRadius = 0.17f;
    private const float BaseHalfWidth = 0.25f;
    private const int ArchSteps = 6;

    public float Length => Bays * BayWidth;

    public MeshBuilder Build()
    {
        var arcade = new MeshBuilder();
        var upper = new House(Facade, Length, Height - OpeningHeight) { HasShops = false };
        arcade.Add(upper.Build(), Pose.At(0, OpeningHeight, 0));
        for (var bay = 0; bay < Bays; bay++)
        {
            AddShops(arcade, bay * BayWidth);
            AddArch(arcade, bay * BayWidth);
        }
        // One mesh serves for all columns, and there is one more column than bays: three bays put
        // them at z = 0.25, 3, 6 and 8.75. Bays must be at least 1, or the limits below would
        // cross and Math.Clamp would throw.
        var column = Column();
        for (var bay = 0; bay <= Bays; bay++)
        {
            // The outer columns would otherwise stand halfway inside the next house.
            var z = Math.Clamp(bay * BayWidth, BaseHalfWidth, Length - BaseHalfWidth);
            arcade.Add(column, Pose.At(-ColumnRadius, 0, z));
        }
        AddEnds(arcade);
        return arcade;
    }

    private static void AddShops(MeshBuilder arcade, float z)
    {
        // Even bays show the left half of the picture and odd ones the right: z = 3 gives 1 % 2 *
        // 0.5 = 0.5, so the part runs from 0.5 to 1. This relies on z being a multiple of
        // BayWidth.
        var half = LagoonAtlas.ArcadeShops.Part(z / BayWidth % 2 * 0.5f, 0, z / BayWidth % 2 * 0.5f + 0.5f, 1);
        arcade.AddPanel(
            new(-Depth, 0, z),
            new(-Depth, 0, z + BayWidth),
            new(-Depth, OpeningHeight, z + BayWidth),
            new(-Depth, OpeningHeight, z),
            Color.White,
            half,
            rows: 2
        );
        arcade.AddPanel(
            new(-Depth, OpeningHeight, z),
            new(-Depth, OpeningHeight, z + BayWidth),
            new(0, OpeningHeight, z + BayWidth),
            new(0, OpeningHeight, z),
            Color.Hex("D9A08A")
        );
    }

    /// <summary>Adds the wall above a round arch, with a pale edge.</summary>
    private void AddArch(MeshBuilder arcade, float z)
    {
        var wall = LagoonColors.Houses[Facade].Wall;
        for (var step = 0; step < ArchSteps; step++)
        {
            var (near, far) = (PointAt(step), PointAt(step + 1));
            var (nearTop, farTop) = (near with { Y = OpeningHeight }, far with { Y = OpeningHeight });
            var edge = new Vector3(0, 0.16f, 0);
            var inwards = new Vector3(-0.35f, 0, 0);
            arcade.AddPanel(near + edge, far + edge, farTop, nearTop, wall);
            arcade.AddPanel(near, far, far + edge, near + edge, LagoonColors.Trim);
            arcade.AddPanel(near + inwards, far + inwards, far, near, LagoonColors.Trim.Times(0.8f));
        }

        // The points lie on half an ellipse: step 0 gives y = 2.5 at z, step 3 the crown at 3.65
        // and step 6 the far foot at z + 3. With its edge the crown reaches 3.81, which has to
        // stay below OpeningHeight to leave room for the wall.
        Vector3 PointAt(int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.PI / ArchSteps);
            return new(0, ColumnHeight + sin * 1.15f, z + BayWidth / 2 - cos * BayWidth / 2);
        }
    }

    private static MeshBuilder Column()
    {
        var column = new MeshBuilder();
        column.AddBox(new(-BaseHalfWidth, 0, -BaseHalfWidth), new(BaseHalfWidth, 0.25f, BaseHalfWidth), LagoonColors.Trim);
        column.AddLathe([new(ColumnRadius, 0.25f), new(ColumnRadius * 0.85f, ColumnHeight - 0.25f)], 6, LagoonColors.Trim);
        column.AddBox(
            new(-BaseHalfWidth, ColumnHeight - 0.25f, -BaseHalfWidth),
            new(BaseHalfWidth, ColumnHeight + 0.05f, BaseHalfWidth),
            LagoonColors.Trim,
            hasTop: false
        );
        return column;
    }

    private void AddEnds(MeshBuilder arcade)
    {
        var wall = LagoonColors.Houses[Facade].Wall.Times(0.9f);
        // The near end starts at -Depth and leaves the walk open in front, while the far end is
        // closed over the full depth.
        arcade.AddPanel(
            new(-House.FullDepth, 0, 0),
            new(-Depth, 0, 0),
            new(-Depth, OpeningHeight, 0),
            new(-House.FullDepth, OpeningHeight, 0),
            wall
        );
        arcade.AddPanel(
            new(0, 0, Length),
            new(-House.FullDepth, 0, Length),
            new(-House.FullDepth, OpeningHeight, Length),
            new(0, OpeningHeight, Length),
            wall
        );
    }
}
