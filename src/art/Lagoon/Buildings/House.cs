using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>
/// A terraced house. The front is at x = 0, faces +x and runs along z from the origin. Mirror it for the other side of the street.
/// </summary>
public sealed record House(int Facade, float Length, float Height)
{
    public const float FullDepth = 7;

    private const float ShopHeight = 3.7f;
    private const float Overhang = 0.45f;
    private const float EavesHeight = 0.16f;
    private const float RoofHeight = 1.6f;

    /// <summary>Houses between two close streets use a smaller depth.</summary>
    public float Depth { get; init; } = FullDepth;

    /// <summary>A corner house has windows and a hipped roof on its near side.</summary>
    public bool IsCorner { get; init; }

    /// <summary>Without shops, the facade texture starts at the first floor.</summary>
    public bool HasShops { get; init; } = true;

    /// <summary>Number of floors above the shops. Low houses have fewer so that windows keep their proportions.</summary>
    private int Floors =>
        (HasShops ? Height : Height + ShopHeight) switch
        {
            < 8 => 1,
            < 10 => 2,
            _ => LagoonFacade.Floors,
        };

    /// <summary>Height at which the shops end, in proportion to the facade.</summary>
    private float ShopTop => HasShops ? Height * LagoonFacade.ShopHeight / (LagoonFacade.Height - LagoonFacade.TopOf(Floors)) : 0;

    /// <summary>Positions (z, y) above each of the shop windows and the door.</summary>
    public IEnumerable<Vector2> AwningPlaces
    {
        get
        {
            const int openings = LagoonFacade.ShopOpenings;
            return Enumerable.Range(0, openings).Select(i => new Vector2((i + 0.5f) * Length / openings, ShopTop * 0.88f));
        }
    }

    private int Columns => ColumnsOf(Length);

    /// <summary>
    /// Number of mesh columns in a facade. Adjoining walls must have the same number, because gaps would otherwise open between the meshes
    /// where the road bends.
    /// </summary>
    public static int ColumnsOf(float length) => Math.Max(2, (int)MathF.Round(length / 2.6f));

    public MeshBuilder Build()
    {
        var house = new MeshBuilder();
        AddFacade(house, Vector3.Zero, new(0, 0, Length), Vector3.UnitY, Columns);
        AddSides(house);
        AddRoof(house);
        AddChimney(house);
        return house;
    }

    /// <summary>Builds the reflection in the water: only the front, upside down.</summary>
    public MeshBuilder BuildReflection()
    {
        var front = new MeshBuilder();
        AddFacade(front, new(0, 0, Length), Vector3.Zero, -Vector3.UnitY, Columns);
        return front;
    }

    /// <summary>Adds the shops and the floors above them between two points at the foot of the wall.</summary>
    /// <param name="share">The fraction of the facade's width that is visible.</param>
    private void AddFacade(MeshBuilder house, Vector3 left, Vector3 right, Vector3 up, int columns, float share = 1)
    {
        var (shopTop, top) = (up * ShopTop, up * Height);
        if (HasShops)
            house.AddPanel(
                left,
                right,
                right + shopTop,
                left + shopTop,
                Color.White,
                LagoonAtlas.Shops(Facade).Part(0, 0, share, 1),
                columns
            );
        var floors = LagoonAtlas.UpperFloors(Facade).Part(0, 0, share, 1 - LagoonFacade.TopOf(Floors) / LagoonFacade.UpperHeight);
        house.AddPanel(left + shopTop, right + shopTop, right + top, left + top, Color.White, floors, columns, rows: 2);
    }

    private void AddSides(MeshBuilder house)
    {
        var plain = LagoonColors.Houses[Facade].Wall.Times(0.96f);
        var far = new Vector3(0, 0, Length);
        if (IsCorner)
            AddFacade(house, new(-Depth, 0, 0), Vector3.Zero, Vector3.UnitY, columns: 3, share: Depth / 8);
        else
            AddGable(house, Vector3.Zero, -Vector3.UnitZ, plain);
        AddGable(house, far, Vector3.UnitZ, plain);
    }

    /// <summary>Adds an untextured gable wall, which is visible only between houses of different height.</summary>
    private void AddGable(MeshBuilder house, Vector3 end, Vector3 outwards, Color plain)
    {
        var (back, front) = (new Vector3(-Depth, 0, 0) + end, end);
        var height = new Vector3(0, Height, 0);
        house.AddQuad(
            house.AddVertex(back, outwards, plain),
            house.AddVertex(front, outwards, plain),
            house.AddVertex(front + height, outwards, plain),
            house.AddVertex(back + height, outwards, plain)
        );
        house.AddTriangle(
            house.AddVertex(back + height, outwards, plain),
            house.AddVertex(front + height, outwards, plain),
            house.AddVertex(Ridge + end, outwards, plain)
        );
    }

    private Vector3 Ridge => new(-Depth / 2, Height + EavesHeight + RoofHeight, 0);

    private void AddRoof(MeshBuilder house)
    {
        var ridgeStart = IsCorner ? Depth / 2 : 0;
        var top = Height + EavesHeight;
        for (var column = 0; column < Columns; column++)
        {
            var (from, to) = (Length * column / Columns, Length * (column + 1) / Columns);
            AddEaves(house, from, to);
            house.AddPanel(
                new(Overhang + 0.08f, top, from),
                new(Overhang + 0.08f, top, to),
                Ridge with
                {
                    Z = MathF.Max(to, ridgeStart),
                },
                Ridge with
                {
                    Z = MathF.Max(from, ridgeStart),
                },
                Color.White,
                LagoonAtlas.RoofTiles.Part(column % 2 * 0.5f, 0, column % 2 * 0.5f + 0.5f, 1)
            );
        }
        if (IsCorner)
            AddHip(house, top, ridgeStart);
    }

    private void AddEaves(MeshBuilder house, float from, float to)
    {
        var (foot, top) = (Height, Height + EavesHeight);
        var trim = LagoonColors.Trim;
        house.AddPanel(new(Overhang, foot, from), new(Overhang, foot, to), new(Overhang, top, to), new(Overhang, top, from), trim);
        house.AddPanel(new(-0.1f, foot, from), new(-0.1f, foot, to), new(Overhang, foot, to), new(Overhang, foot, from), trim.Times(0.8f));
    }

    private void AddHip(MeshBuilder house, float top, float ridgeStart)
    {
        house.AddBox(new(-Depth, Height, -Overhang), new(Overhang, top, 0), LagoonColors.Trim);
        var (tiles, slope) = (LagoonAtlas.RoofTiles, new Vector3(0, 2, -1));
        house.AddTriangle(
            house.AddVertex(new(-Depth, top, -Overhang), slope, Color.White, tiles.At(0, 0)),
            house.AddVertex(new(Overhang + 0.08f, top, -Overhang), slope, Color.White, tiles.At(1, 0)),
            house.AddVertex(Ridge with { Z = ridgeStart }, slope, Color.White, tiles.At(0.5f, 1))
        );
    }

    private void AddChimney(MeshBuilder house)
    {
        var random = new Random(Facade * 31 + (int)(Length * 10));
        var middle = new Vector3(-1.2f, Height + 0.3f, random.Between(1, Length - 1));
        house.AddBox(
            middle - new Vector3(0.3f, 0, 0.3f),
            middle + new Vector3(0.3f, 1.6f, 0.3f),
            LagoonColors.Houses[Facade].Wall.Times(0.96f)
        );
        var head = new MeshBuilder();
        head.AddLathe([new(0.38f, 0), new(0.62f, 0.75f), new(0, 0.85f)], 4, LagoonColors.Trim, isFaceted: true, firstAngle: 45);
        house.Add(head, Pose.At(middle.X, middle.Y + 1.5f, middle.Z));
    }
}
