/*
 * Builds the road models of an environment and checks their triangle counts and the places where
 * they join. Sample reduces one end of a road to a CrossSection of ground vertices and light
 * values, and the assertions compare the end of one road with the start of another. Since open
 * roads can follow one another, each sampled end is compared with each sampled start.
 */
using System.Numerics;
using SkiaSharp;
using Talvo.Art.Streets;
using Talvo.Content.Environments;
using Talvo.Definitions;

namespace Talvo.Content.Tests.Levels;

public class RoadModelTests
{
    /// <summary>At most 13,000 triangles may be visible over 120 m; details are drawn only in the nearer half.</summary>
    private const int Budget = 5000;
    /// <summary>
    /// Counted apart from the scenery, so one road may have up to 8,200 triangles with its details.
    /// </summary>
    private const int DetailBudget = 3200;

    /// <summary>Tunnel and ride roads connect only to their own kind.</summary>
    private static readonly RoadType[] Separate = [RoadType.Subway, RoadType.CorridorEnd, RoadType.CarRoad, RoadType.CarTurn];

    public static TheoryData<string> Environments => [.. EnvironmentDefinition.All.Select(environment => environment.Name)];

    [Theory]
    [MemberData(nameof(Environments))]
    public void Roads_stay_within_their_triangle_budgets_and_join_without_seams(string environment)
    {
        // The query only collects the build functions; ToArray runs them in parallel and keeps the
        // models for all later checks. The parallel query does not preserve the order, so nothing
        // below may rely on it.
        var roads = (
            from set in EnvironmentDefinition.All.Single(definition => definition.Name == environment).Roads
            from build in set.Models
            select (set.Family.Type, Build: build)
        )
            .AsParallel()
            .Select(road => (road.Type, Model: road.Build()))
            .ToArray();
        Assert.All(roads.Select(road => road.Model), AssertWithinBudget);

        var open = roads.Where(road => !Separate.Contains(road.Type)).ToArray();
        var starts = open.Where(road => road.Type is not (RoadType.First or RoadType.Split2WaysLong))
            .Select(road => Sample(road.Model, z: 0))
            .ToArray();
        var ends = open.Where(road => road.Type is not (RoadType.SubwayEntrace or RoadType.Split2WaysLong))
            .Select(road => Sample(road.Model, StreetDraft.Length));
        Assert.All(ends, end => Array.ForEach(starts, start => AssertSeamless(end, start)));

        // The corridor's exit leads to open roads, but only its light is compared, and only across
        // the width of the road.
        var exit = Sample(roads.Single(road => road.Type == RoadType.CorridorEnd).Model, StreetDraft.Length);
        Array.ForEach(starts, start => AssertSameLight(exit, start, RoadLayout.HalfWidth));
    }

    private static void AssertWithinBudget(StreetModel model)
    {
        // Triangles holds three entries per triangle, hence the division. The ground counts as
        // scenery.
        var scenery = (model.Scenery.Sum(part => part.Mesh.Triangles.Length) + model.Ground.Triangles.Length) / 3;
        var details = model.Details.Sum(part => part.Mesh.Triangles.Length) / 3;
        Assert.True(scenery <= Budget && details <= DetailBudget, $"{model.Name} has {scenery} triangles and {details} in details.");
    }

    private static void AssertSeamless(CrossSection end, CrossSection start)
    {
        Assert.True(end.Vertices.SequenceEqual(start.Vertices), $"The ground of {end.Road} does not meet that of {start.Road}.");
        AssertSameLight(end, start, halfWidth: 4);
    }

    private static void AssertSameLight(CrossSection end, CrossSection start, float halfWidth)
    {
        // Sample i lies at x = i * 0.1 - 4, from -4 m to 2.9 m. A half width of 4 therefore checks
        // all 70 samples, and a smaller one skips those beside the road.
        for (var i = 0; i < end.Light.Length; i++)
            Assert.True(
                MathF.Abs(i * 0.1f - 4) > halfWidth || Vector2.Distance(end.Light[i], start.Light[i]) < 0.03f,
                $"{end.Road} ends with light {end.Light[i]} and {start.Road} starts with {start.Light[i]} at x = {i * 0.1f - 4} m."
            );
    }

    /// <summary>Samples the ground on and beside the road at one end: its vertices, and the light every 10 cm.</summary>
    private static CrossSection Sample(StreetModel model, float z)
    {
        var vertices = model.Ground.Vertices;
        // Only vertices exactly at z count. Z is cleared so that an end can equal a start, and
        // duplicates are merged because only positions matter. Sorting is stable, so vertices with
        // the same X stay in mesh order.
        var heights = vertices
            .Where(vertex => vertex.Z == z && vertex.X is > -4.2f and < 3.1f)
            .Select(vertex => vertex with { Z = 0 })
            .Distinct()
            .OrderBy(vertex => vertex.X);
        var (left, right) = (vertices.Min(vertex => vertex.X), vertices.Max(vertex => vertex.X));
        using var lightmap = SKBitmap.Decode(model.Lightmap);
        var light = Enumerable
            .Range(0, 70)
            .Select(i =>
            {
                // Interpolates as the GPU does, because the pixel grids of two lightmaps do not line up.
                var column = (i * 0.1f - 4 - left) / (right - left) * lightmap.Width - 0.5f;
                // On a ground from -10 m to 10 m with 200 pixels, x = -4 gives column 59.5, the
                // mean of pixels 59 and 60.
                return Vector2.Lerp(LightAt((int)column), LightAt((int)column + 1), column % 1);
            });
        // The spread evaluates the lazy light query here, before the bitmap is disposed.
        return new(model.Name, [.. heights], [.. light]);

        Vector2 LightAt(int column)
        {
            // The start of the road is the bottom row of the lightmap and its end the top row.
            var pixel = lightmap.GetPixel(Math.Clamp(column, 0, lightmap.Width - 1), z == 0 ? lightmap.Height - 1 : 0);
            return new Vector2(pixel.Red, pixel.Green) / 255;
        }
    }

    /// <summary>
    /// Record equality would compare the arrays by reference, so the assertions compare their
    /// elements.
    /// </summary>
    private sealed record CrossSection(string Road, Vector3[] Vertices, Vector2[] Light);
}
