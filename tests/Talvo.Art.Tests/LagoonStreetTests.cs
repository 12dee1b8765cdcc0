using System.Numerics;
using SkiaSharp;
using Talvo.Art.Lagoon.Pieces;
using Talvo.Art.Streets;

namespace Talvo.Art.Tests;

public class LagoonStreetTests
{
    /// <summary>At most 13,000 triangles may be visible over 120 m; details are drawn only in the nearer half.</summary>
    private const int Budget = 5000;
    private const int DetailBudget = 3200;

    /// <summary>These roads may follow each other in any order.</summary>
    private static readonly StreetPiece[] Streets = BuildAll(
        CanalSide.Build,
        Crossing.Build,
        Square.Build,
        Colonnade.Build,
        Backstreet.Build,
        GardenLane.Build,
        QuayBend.BuildLeft,
        QuayBend.BuildRight,
        GreatBridge.Build,
        RoofWalk.Build,
        Flood.BuildAtCanal,
        Flood.BuildAtArcade,
        Boathouse.Build,
        Regatta.Build
    );

    private static readonly StreetPiece[] Others = BuildAll(
        Landing.Build,
        Fork.Build,
        Passage.BuildPortal,
        Passage.BuildVaults,
        Passage.BuildCellars,
        Causeway.BuildOpen,
        Causeway.BuildPlanted,
        Causeway.BuildBend
    );

    public static TheoryData<string> StreetNames => [.. Streets.Select(piece => piece.Name)];
    public static TheoryData<string> AllNames => [.. Streets.Concat(Others).Select(piece => piece.Name)];

    [Theory]
    [MemberData(nameof(AllNames))]
    public void A_piece_keeps_to_its_budget_of_triangles(string name)
    {
        var piece = Streets.Concat(Others).Single(piece => piece.Name == name);

        Assert.InRange((piece.Scenery.Sum(part => part.Mesh.Triangles.Length) + piece.Ground.Triangles.Length) / 3, 1000, Budget);
        Assert.InRange(piece.Details.Sum(part => part.Mesh.Triangles.Length) / 3, 0, DetailBudget);
    }

    /// <summary>Geometry and shadows at a road's end must match the start of every other road.</summary>
    [Theory]
    [MemberData(nameof(StreetNames))]
    public void A_piece_joins_any_other_without_a_seam(string name)
    {
        var end = CrossSection(Find(name), StreetDraft.Length);
        foreach (var next in Streets)
        {
            var start = CrossSection(next, 0);
            Assert.Equal(end.Heights, start.Heights);
            for (var i = 0; i < end.Light.Length; i++)
                Assert.True(
                    Vector2.Distance(end.Light[i], start.Light[i]) < 0.03f,
                    $"{name} {end.Light[i]} and {next.Name} {start.Light[i]} at {i * 0.1f - 4} m"
                );
        }
    }

    private static StreetPiece[] BuildAll(params Func<StreetPiece>[] builds) =>
        [.. builds.AsParallel().AsOrdered().Select(build => build())];

    private static StreetPiece Find(string name) => Streets.Single(piece => piece.Name == name);

    /// <summary>Samples the ground from the pavement to the quay at one end: its vertices, and the light every 10 cm.</summary>
    private static (Vector3[] Heights, Vector2[] Light) CrossSection(StreetPiece piece, float z)
    {
        var corners = piece.Ground.Vertices;
        var heights = corners
            .Where(corner => corner.Z == z && corner.X is > -4.2f and < 3.1f)
            .Select(corner => corner with { Z = 0 })
            .Distinct()
            .OrderBy(corner => corner.X);
        var (left, right) = (corners.Min(corner => corner.X), corners.Max(corner => corner.X));
        using var picture = SKBitmap.Decode(piece.GroundLight);
        var light = Enumerable
            .Range(0, 70)
            .Select(i =>
            {
                var share = (i * 0.1f - 4 - left) / (right - left);
                var pixel = picture.GetPixel((int)(share * picture.Width), z == 0 ? picture.Height - 1 : 0);
                return new Vector2(pixel.Red, pixel.Green) / 255;
            });
        return ([.. heights], [.. light]);
    }
}
