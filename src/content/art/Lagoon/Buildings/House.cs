/*
 * Models one house of a street as a mesh in its own coordinates, which the caller then poses or
 * mirrors into place. Build starts with the front and passes the same builder on to the sides, the
 * roof and the chimney, so these only append to it. BuildReflection makes a mesh of its own from
 * the front alone. Facade picks both the atlas area and the wall colour, so it must be a valid
 * index for both. The back at x = -6 gets no panel.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>
/// A house in a row. Its front stands at x = 0 and faces +x, its corner at the origin, and it goes on along z.
/// Mirrored, it stands on the other side of the street.
/// </summary>
public sealed record House(int Facade, float Length, float Height)
{
    private const float Depth = 6;
    private const float Overhang = 0.45f;
    private const float EavesHeight = 0.16f;
    private const float RoofDepth = 4;
    private const float RoofHeight = 1.5f;

    /// <summary>A corner house shows windows on its sides too.</summary>
    public bool IsCorner { get; init; }

    /// <summary>
    /// Windows stay about 2.6 wide, with two columns at least: a Length of 12 gives 4.6, so 5
    /// columns, and a Length of 3 gives 1, raised to 2. The roof is cut into the same columns.
    /// </summary>
    private int Columns => Math.Max(2, (int)MathF.Round(Length / 2.6f));

    public MeshBuilder Build()
    {
        var house = new MeshBuilder();
        house.AddPanel(
            Vector3.Zero,
            new(0, 0, Length),
            new(0, Height, Length),
            new(0, Height, 0),
            Color.White,
            LagoonAtlas.Facade(Facade),
            Columns,
            rows: 4
        );
        AddSides(house);
        AddRoof(house);
        AddChimney(house);
        return house;
    }

    /// <summary>What the water shows of it: the front alone, upside down.</summary>
    public MeshBuilder BuildReflection()
    {
        // The corners start at the far end because turning the front upside down alone would
        // reverse their order round the panel; with z swapped too, it still faces +x.
        var front = new MeshBuilder();
        front.AddPanel(
            new(0, 0, Length),
            Vector3.Zero,
            new(0, -Height, 0),
            new(0, -Height, Length),
            Color.White,
            LagoonAtlas.Facade(Facade),
            Columns
        );
        return front;
    }

    private void AddSides(MeshBuilder house)
    {
        var color = IsCorner ? Color.White : LagoonColors.Houses[Facade].Wall.Times(0.96f);
        // The front spreads the whole facade over Length, so a side takes the share Depth / Length
        // to keep its windows as wide: half of it for a Length of 12.
        var area = IsCorner ? LagoonAtlas.Facade(Facade).Part(0, 0, Depth / Length, 1) : UvArea.Plain;
        var (columns, rows) = IsCorner ? (3, 4) : (1, 1);
        house.AddPanel(new(-Depth, 0, 0), Vector3.Zero, new(0, Height, 0), new(-Depth, Height, 0), color, area, columns, rows);
        house.AddPanel(
            new(0, 0, Length),
            new(-Depth, 0, Length),
            new(-Depth, Height, Length),
            new(0, Height, Length),
            color,
            area,
            columns,
            rows
        );
    }

    private void AddRoof(MeshBuilder house)
    {
        // For a Height of 13 the eaves run from 13 to 13.16 and the ridge lies at 14.66.
        var (foot, top, ridge) = (Height, Height + EavesHeight, Height + EavesHeight + RoofHeight);
        var trim = LagoonColors.Trim;
        for (var column = 0; column < Columns; column++)
        {
            // One strip's end and the next one's start come from the same formula, so they meet
            // without a gap. Even strips show the left half of the tiles, odd ones the right half.
            var (from, to) = (Length * column / Columns, Length * (column + 1) / Columns);
            var tiles = LagoonAtlas.RoofTiles.Part(column % 2 * 0.5f, 0, column % 2 * 0.5f + 0.5f, 1);
            house.AddPanel(new(Overhang, foot, from), new(Overhang, foot, to), new(Overhang, top, to), new(Overhang, top, from), trim);
            // The underside reaches 0.1 behind the front, which closes the corner between wall and
            // eaves.
            house.AddPanel(
                new(-0.1f, foot, from),
                new(-0.1f, foot, to),
                new(Overhang, foot, to),
                new(Overhang, foot, from),
                trim.Times(0.8f)
            );
            house.AddPanel(
                new(Overhang + 0.08f, top, from),
                new(Overhang + 0.08f, top, to),
                new(-RoofDepth, ridge, to),
                new(-RoofDepth, ridge, from),
                Color.White,
                tiles
            );
        }
    }

    private void AddChimney(MeshBuilder house)
    {
        // Seeded from the house itself, so the chimney stands in the same place in each build.
        // Length must exceed 2 to leave room between the margins of 1.
        var random = new Random(Facade * 31 + (int)(Length * 10));
        // The foot at Height + 0.3 lies below the roof's slope, which is at about Height + 0.7
        // here, so no gap shows.
        var middle = new Vector3(-1.2f, Height + 0.3f, random.Between(1, Length - 1));
        house.AddBox(
            middle - new Vector3(0.3f, 0, 0.3f),
            middle + new Vector3(0.3f, 1.6f, 0.3f),
            LagoonColors.Houses[Facade].Wall.Times(0.96f)
        );
        var head = new MeshBuilder();
        head.AddLathe(
            [new(0.38f, 0), new(0.62f, 0.7f), new(0.62f, 0.82f), new(0, 0.84f)],
            4,
            LagoonColors.Trim,
            isFaceted: true,
            firstAngle: 45
        );
        // The head starts 0.1 below the top of the box, so the two overlap. Its four sides are
        // turned by 45 degrees to run parallel to the box.
        house.Add(head, Pose.At(middle.X, middle.Y + 1.5f, middle.Z));
    }
}
