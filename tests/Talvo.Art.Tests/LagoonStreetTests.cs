/*
 * Builds the lagoon's roads once, in static arrays that all test cases share, and checks their
 * triangle counts and the seams between them. The test cases carry only a road's name and look the
 * model up again. For the seams, the cross-section at the end of one road is compared with the one
 * at the start of every road in Streets, itself included. A cross-section consists of the ground's
 * vertices and of light samples from the lightmap.
 */
using System.Numerics;
using SkiaSharp;
using Talvo.Art.Lagoon.Roads;
using Talvo.Art.Streets;

namespace Talvo.Art.Tests;

public class LagoonStreetTests
{
    /// <summary>At most 13,000 triangles may be visible over 120 m; details are drawn only in the nearer half.</summary>
    private const int Budget = 5000;
    private const int DetailBudget = 3200;

    /// <summary>These roads may follow each other in any order.</summary>
    private static readonly StreetModel[] Streets = BuildAll(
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

    /// <summary>
    /// These roads are checked against the triangle budgets only, not for seams.
    /// </summary>
    private static readonly StreetModel[] Others = BuildAll(
        Landing.Build,
        Fork.Build,
        Passage.BuildPortal,
        Passage.BuildVaults,
        Passage.BuildCellars,
        Causeway.BuildOpen,
        Causeway.BuildPlanted,
        Causeway.BuildBend
    );

    /// <summary>
    /// Names must be unique across both arrays, because the tests find a model with Single, which
    /// throws on a duplicate.
    /// </summary>
    public static TheoryData<string> StreetNames => [.. Streets.Select(model => model.Name)];
    public static TheoryData<string> AllNames => [.. Streets.Concat(Others).Select(model => model.Name)];

    [Theory]
    [MemberData(nameof(AllNames))]
    public void A_road_stays_within_its_triangle_budget(string name)
    {
        var model = Streets.Concat(Others).Single(model => model.Name == name);

        // Scenery and ground share one budget. The lower bound of 1,000 catches a road that came
        // out almost empty.
        Assert.InRange((model.Scenery.Sum(part => part.Mesh.Triangles.Length) + model.Ground.Triangles.Length) / 3, 1000, Budget);
        // Details have a budget of their own, and a road may do without them.
        Assert.InRange(model.Details.Sum(part => part.Mesh.Triangles.Length) / 3, 0, DetailBudget);
    }

    /// <summary>Geometry and shadows at a road's end must match the start of every other road.</summary>
    [Theory]
    [MemberData(nameof(StreetNames))]
    public void A_road_joins_any_other_without_a_seam(string name)
    {
        var end = CrossSection(Find(name), StreetDraft.Length);
        foreach (var next in Streets)
        {
            var start = CrossSection(next, 0);
            // Positions are compared exactly, so even a rounding difference between two roads
            // counts as a seam.
            Assert.Equal(end.Heights, start.Heights);
            // Light may differ slightly: 0.03 is about 8 of the 255 levels of a colour channel.
            for (var i = 0; i < end.Light.Length; i++)
                Assert.True(
                    Vector2.Distance(end.Light[i], start.Light[i]) < 0.03f,
                    $"{name} {end.Light[i]} and {next.Name} {start.Light[i]} at {i * 0.1f - 4} m"
                );
        }
    }

    /// <summary>
    /// The builders run at the same time, so they must not depend on each other. AsOrdered keeps
    /// the models in the order of the list.
    /// </summary>
    private static StreetModel[] BuildAll(params Func<StreetModel>[] builds) =>
        [.. builds.AsParallel().AsOrdered().Select(build => build())];

    private static StreetModel Find(string name) => Streets.Single(model => model.Name == name);

    /// <summary>Samples the ground from the pavement to the quay at one end: its vertices, and the light every 10 cm.</summary>
    private static (Vector3[] Heights, Vector2[] Light) CrossSection(StreetModel model, float z)
    {
        var vertices = model.Ground.Vertices;
        // Only vertices exactly at this end count. Setting Z to 0 makes both ends comparable, and
        // Distinct merges vertices that share a position. The sort is stable, so vertices with
        // equal X keep their mesh order, which must therefore match between roads too.
        var heights = vertices
            .Where(vertex => vertex.Z == z && vertex.X is > -4.2f and < 3.1f)
            .Select(vertex => vertex with { Z = 0 })
            .Distinct()
            .OrderBy(vertex => vertex.X);
        // The lightmap spans the full width of the ground, so the outermost vertices give its left
        // and right edge.
        var (left, right) = (vertices.Min(vertex => vertex.X), vertices.Max(vertex => vertex.X));
        using var lightmap = SKBitmap.Decode(model.Lightmap);
        var light = Enumerable
            .Range(0, 70)
            .Select(i =>
            {
                // Sample i lies at i * 0.1 - 4 m, from -4 to 2.9 m. On ground from -5 to 5 m, for
                // example, i = 40 is at 0 m and gives a share of 0.5.
                var share = (i * 0.1f - 4 - left) / (right - left);
                // The start of the road is in the bottom row of the bitmap and its end in the top
                // row. Only red and green are compared.
                var pixel = lightmap.GetPixel((int)(share * lightmap.Width), z == 0 ? lightmap.Height - 1 : 0);
                return new Vector2(pixel.Red, pixel.Green) / 255;
            });
        return ([.. heights], [.. light]);
    }
}
