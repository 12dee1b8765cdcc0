/*
 * Tests the scheme solver and the layout of schemes on small grids written as strings. ParseGrid
 * expands such a string to a full grid, LayOut places its objects with the legend of the real
 * scheme table, and MakeSolver gives the resulting course to a solver for the normal character
 * class. Other tests write the placements as scheme text and parse them again, or search the
 * finished schemes for the features that levels need.
 */
using System.Numerics;
using Talvo.Content.Balance;
using Talvo.Content.Building;
using Talvo.Content.Catalogs;
using Talvo.Content.Environments;
using Talvo.Content.Levels;
using Talvo.Track;

namespace Talvo.Content.Tests.Levels;

public sealed class SchemeSolverTests : StageTest
{
    private const float Length = 70;

    /// <summary>
    /// Each word is one grid line, in the order in which the runner reaches them. A number stands for that many empty lines.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("8 XX.", true)]
    [InlineData("8 XXX", false)]
    [InlineData("8 JJJ", true)]
    [InlineData("8 SSS", true)]
    [InlineData("8 XXX 3 JJJ", false)]
    [InlineData("8 JJJ 7 SSS 7 EEE", true)]
    [InlineData("8 JJJ 1 SSS", false)]
    [InlineData("8 XX. 5 .XX", true)]
    [InlineData("8 XX. ... .XX", false)]
    [InlineData("0 XX.", false)]
    [InlineData("8 RRR DDD DDD DDD DDD", true)]
    [InlineData("8 RXX DXX DXX", true)]
    [InlineData("22 RRR DDD DDD DDD DDD", true)]
    [InlineData("8 .XX HXX HXX", true)]
    [InlineData("8 RXX DXX DXX NXX NXX", true)]
    [InlineData("8 XKX", true)]
    [InlineData("8 KKK 1 JJJ", false)]
    [InlineData("8 [..", true)]
    [InlineData("8 {.. 1 [..", false)]
    [InlineData(".(. .XX", true)]
    [InlineData(".). .XX", false)]
    [InlineData("8 BBB 4 XXX", true)]
    [InlineData("8 VVV 4 XXX 1 XXX", true)]
    [InlineData("8 BBB 4 XXX 5 XXX", false)]
    public void The_solver_finds_a_path_only_through_passable_schemes(string lines, bool isPassable)
    {
        var reach = MakeSolver(lines).ReachFrom(0);

        // The solver must return exactly Length for a passable scheme; a smaller reach shows in
        // the message where the runner is stopped.
        Assert.True(isPassable == (reach == Length), $"The runner reaches {reach} m.");
    }

    /// <summary>
    /// The distance behind the boost decides: V is harmless with 7 empty lines before the obstacle
    /// and deadly with 10, B with 7 and 9. The last case has no obstacle, only three empty lines
    /// before the scheme ends.
    /// </summary>
    [Theory]
    [InlineData("8 V.. 7 X..", false)]
    [InlineData("8 V.. 10 X..", true)]
    [InlineData("8 B.. 7 X..", false)]
    [InlineData("8 B.. 9 X..", true)]
    [InlineData("24 B..", true)]
    public void The_solver_finds_boosts_that_end_at_an_obstacle_or_beyond_the_scheme(string lines, bool isDeadly) =>
        Assert.Equal(isDeadly, MakeSolver(lines).FindDeadlyBoost(-1) is not null);

    [Fact]
    public void A_level_can_be_limited_to_the_basics_and_can_introduce_each_feature()
    {
        var schemes = Make<Schemes>();

        foreach (var environment in EnvironmentDefinition.All)
        {
            // Each road type except the tutorial needs a basic scheme, but the single features are
            // required only on straight roads.
            foreach (var type in environment.RoadTypes.Except([RoadFamilies.Tutorial.Type]))
                AssertAny(environment, type, SchemeFeature.Basics);
            foreach (var feature in Enum.GetValues<SchemeFeature>())
                AssertAny(environment, RoadFamilies.Straight.Type, feature);
        }

        void AssertAny(EnvironmentDefinition environment, Definitions.RoadType type, SchemeFeature feature) =>
            Assert.True(
                schemes.NamesOf(environment.Type, grid => grid.RoadType == type && grid.Feature == feature && !grid.IsRewarding).Any(),
                $"{environment.Name} has no scheme of the type {type} with the feature {feature}."
            );
    }

    [Theory]
    [InlineData("8 .$. .L.", "LO_Coin", "LO_PowerupGeneral")]
    [InlineData("8 X.R ..D ..D", "LO_CargoDeck", "LO_RampUp")]
    public void Trails_and_decks_are_children_of_the_object_they_belong_to(string lines, string child, string parent)
    {
        var placements = LayOut(lines, Make<LaneObjects>(), new());
        var lanes = Schemes.Prepare(RoadFamilies.Straight.CreateLanes());

        // Goes through the text and back, so the test sees the parents that the parser finds, not
        // what the layout intended. In the first case the coin comes before the power-up that it
        // belongs to.
        var scheme = LaneObjectScheme.Parse(default, SchemeText.Write(default, placements, lanes));

        Assert.Equal(parent, scheme.GetParentSpawner(scheme.Spawners.First(spawner => spawner.Name == child))?.Name);
    }

    [Fact]
    public void A_row_of_obstacles_stands_square_to_the_road_in_a_bend()
    {
        var placements = LayOut("7 SSS", Make<LaneObjects>(), new());
        var lanes = Schemes.Prepare(RoadFamilies.LeftBend.CreateLanes());

        var row = LaneObjectScheme
            .Parse(default, SchemeText.Write(default, placements, lanes))
            .Spawners.Select(gate => gate.Transform)
            .ToArray();

        // The direction in which the middle gate faces. It must point clearly to the left, or a
        // straight road would pass as well. The offset of the other gates must then have no part
        // along it, which puts all of them on one line across the road.
        var ahead = Vector3.Transform(Vector3.UnitZ, row[1].Rotation);
        Assert.True(ahead.X < -0.2f);
        Assert.All(row, gate => Assert.Equal(0, Vector3.Dot(gate.Position - row[1].Position, ahead), tolerance: 0.01f));
    }

    private static SchemeSolver MakeSolver(string lines)
    {
        var objects = Make<LaneObjects>();
        var errors = new ErrorList();
        var placements = LayOut(lines, objects, errors);
        // Stops at a mistake in the grid, which could otherwise look like a result of the solver.
        errors.ThrowIfAny();
        var agent = Make<CharacterClassCatalog>().All.Single(agent => agent.Type == Definitions.CharacterClassType.Normal);
        return new(new LaneCourse(placements, objects.Shapes), new(agent, 1.5f), Length);
    }

    /// <summary>
    /// The legend comes from the real table, so a sign changed there also changes the meaning of
    /// the grids in these tests.
    /// </summary>
    private static List<SchemePlacement> LayOut(string lines, LaneObjects objects, ErrorList errors) =>
        SchemeLayout.Build(ParseGrid(lines), Schemes.Read(TableFile.In("Levels/Schemes"), errors).Legend, objects.Shapes, [], errors);

    private static SchemeGrid ParseGrid(string lines)
    {
        var grid = new List<string>();
        foreach (var part in lines.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (int.TryParse(part, out var free))
                grid.AddRange(Enumerable.Repeat("...", free));
            else
                grid.Add(part);
        // Fills the grid up to 28 lines: "8 JJJ 1 SSS" has 8 + 1 + 1 + 1 = 11 and gets 17 more. A
        // longer grid makes the count negative, and Repeat throws.
        grid.AddRange(Enumerable.Repeat("...", 28 - grid.Count));
        return new(default, "Test", 1, false, [.. grid], "");
    }

    private static T Make<T>()
        where T : IContentProvider
    {
        // The content is made while frames run, so the loop runs them until the result is there.
        var making = new ContentBuilder().Of<T>();
        while (!making.IsCompleted)
            Run();
        return making.Result;
    }
}
