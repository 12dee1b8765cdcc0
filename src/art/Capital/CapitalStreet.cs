using Talvo.Art.Capital.Buildings;
using Talvo.Art.Capital.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital;

/// <summary>
/// Builds the streets of the capital: government buildings behind a lawn on the left, the road, a walk, and on the right a park that a
/// line of trees and a second row of buildings close.
/// </summary>
public sealed partial class CapitalStreet(string name, int seed) : StreetBuilder(name, seed)
{
    public const float LeftWall = -7.2f;
    public const float WalkEdge = 3;

    /// <summary>The lightmapped ground ends here; the park beyond it is lit per vertex.</summary>
    public const float ParkEdge = 6.4f;

    public const float RightWall = 20;

    private const float GroundBrightness = 0.9f;
    private const float StripWidth = 2.5f;
    private const float TownhouseLength = 6.6f;
    private const float TreeLine = 15.5f;

    /// <summary>
    /// After a fork, the right row of the left branch and the left row of the right branch stand back to back with this depth.
    /// </summary>
    public const float RightRowDepth = ForkLayout.Exit - (RightWall - LeftWall) / 2;

    /// <summary>Roads that follow a fork need <see cref="RightRowDepth"/>.</summary>
    public float LeftRowDepth { get; init; } = Building.FullDepth;

    /// <summary>Adds everything beside the road as it is at both ends of every road.</summary>
    public void AddSurroundings(float from = 0, float to = End)
    {
        AddLeftSide(from, to);
        AddRightSide(from, to);
    }

    /// <summary>Adds the standard surroundings outside the stretch that a road fills by itself.</summary>
    public void AddEnds(float from, float to)
    {
        AddSurroundings(0, from);
        AddSurroundings(to, End);
    }

    public void AddLeftSide(float from = 0, float to = End)
    {
        AddGround(CapitalGround.Lawn, LeftWall - UnderWall, -RoadEdge, from, to);
        AddOffices(LeftWall, from, to, LeftRowDepth);
    }

    public void AddRightSide(float from = 0, float to = End)
    {
        AddRightVerge(from, to);
        AddPark(from, to);
    }

    /// <summary>Adds the walk and the lawn up to the park.</summary>
    public void AddRightVerge(float from = 0, float to = End)
    {
        AddGround(CapitalGround.Paving, RoadEdge, WalkEdge, from, to);
        AddGround(CapitalGround.Lawn, WalkEdge, ParkEdge, from, to);
    }

    public void AddPark(float from = 0, float to = End, float left = ParkEdge)
    {
        AddFarLawn(left, RightWall + UnderWall, from, to);
        AddOffices(RightWall, from, to, RightRowDepth);
        AddTreeLine(TreeLine, from, to);
    }

    /// <summary>Adds lightmapped ground, with the texture repeated across it.</summary>
    public void AddGround(UvArea area, float left, float right, float from = 0, float to = End)
    {
        foreach (var (x0, x1) in AxisAlignedShapes.Sections(left, right, StripWidth))
            AddGround(x0, 0, x1, 0, area.Part(0, 0, (x1 - x0) / StripWidth, 1), GroundBrightness, from, to);
    }

    /// <summary>Adds the lawn between the branches of a fork, and the walk of the left branch.</summary>
    public void AddForkIsland()
    {
        const int strips = 6;
        for (var strip = 0; strip < strips; strip++)
        {
            var (left, right) = (strip / (float)strips, (strip + 1f) / strips);
            AddGround(z => LawnAt(z, left), z => LawnAt(z, right), CapitalGround.Lawn, GroundBrightness, from: 0, to: End);
        }
        AddGround(z => -DistanceTo(RoadEdge, z), z => -DistanceTo(WalkEdge, z), CapitalGround.Paving, GroundBrightness, from: 0, to: End);

        static float LawnAt(float z, float share) => float.Lerp(-DistanceTo(WalkEdge, z), DistanceTo(RoadEdge, z), share);
        static float DistanceTo(float edge, float z) => MathF.Max(0, ForkLayout.PartingAt(z) - edge);
    }

    public void AddFarLawn(float left, float right, float from, float to) =>
        Draft.Scenery.AddFloor(left, right, from, to, y: 0, Color.White.Times(GroundBrightness), CapitalAtlas.Lawn);

    /// <summary>Adds a row of government buildings that faces the road from either side.</summary>
    public void AddOffices(float x, float from, float to, float depth = Building.FullDepth) =>
        AddRow(Facing(x, from), to - from, isTownhouses: false, depth);

    public void AddTownhouses(float x, float from, float to, float depth = Building.FullDepth) =>
        AddRow(Facing(x, from), to - from, isTownhouses: true, depth);

    /// <summary>Adds townhouses behind a brick pavement, each with a stoop and a potted plant.</summary>
    public void AddTownhouseFronts(float wall, float from, float to, float depth = Building.FullDepth)
    {
        var edge = MathF.Sign(wall) * RoadEdge;
        AddGround(CapitalGround.Bricks, MathF.Min(wall, edge), MathF.Max(wall, edge), from, to);
        AddTownhouses(wall, from, to, depth);
        foreach (var (near, far) in AxisAlignedShapes.Sections(from, to, TownhouseLength))
        {
            PutDetails(Furniture.Stoop(), wall, at: (near + far) / 2);
            PutDetails(Planting.Topiary(), wall - MathF.Sign(wall) * 0.55f, at: near + 0.4f);
        }
    }

    /// <summary>Adds a row of government buildings that faces the runner.</summary>
    public void AddOfficesAcross(float left, float right, float z) =>
        AddRow(Pose.At(left, 0, z, yaw: 90), right - left, isTownhouses: false, Building.FullDepth);

    /// <summary>Adds the metro tunnel with its platform and the light of its lamps.</summary>
    public void AddMetro(float from)
    {
        const float lampLightHeight = 3.6f;
        MarkTunnel(from, End);
        Put(MetroVault.Build(from, End));
        AddGround(CapitalGround.Bricks, -MetroVault.HalfWidth, -RoadEdge, from);
        AddGround(CapitalGround.Paving, RoadEdge, WalkEdge, from);
        for (var z = from + MetroVault.LampSpacing / 2; z < End; z += MetroVault.LampSpacing)
            Draft.Lamps.Add(new(new(0, lampLightHeight, z)));
    }

    /// <summary>The pose of a model that faces +x, turned to face the road from the side that x is on.</summary>
    public static Matrix4x4 Facing(float x, float z, float y = 0) => x < 0 ? Pose.At(x, y, z) : Pose.Mirrored * Pose.At(x, y, z);

    /// <summary>The pose of a flag or banner that extends away from the road.</summary>
    public static Matrix4x4 FacingOutwards(float x, float z, float y = 0) =>
        (x < 0 ? Pose.Mirrored : Matrix4x4.Identity) * Pose.At(x, y, z);

    protected override MeshBuilder BuildNeighbour(bool isTunnel) =>
        isTunnel
            ? MetroVault.Build(0, NeighbourLength)
            : new MeshBuilder().Add(new Building(Facade: 0, NeighbourLength, Height: 13).Build(), Facing(LeftWall, 0));

    private void AddRow(Matrix4x4 pose, float length, bool isTownhouses, float depth)
    {
        const int styles = CapitalFacade.GovernmentCount;
        var (maxLength, minHeight, maxHeight) = isTownhouses ? (TownhouseLength, 8.8f, 10.4f) : (10.5f, 11.8f, 14f);
        var style = Random.Next(styles);
        foreach (var (from, to) in AxisAlignedShapes.Sections(0, length, maxLength))
        {
            style = (style + Random.Next(1, styles)) % styles;
            var building = new Building(isTownhouses ? styles + style : style, to - from, Random.Between(minHeight, maxHeight))
            {
                Depth = depth,
            };
            Put(building.Build(), Pose.At(0, 0, from) * pose);
        }
    }
}
