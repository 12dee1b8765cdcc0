/*
 * Builds the scheme assets from the tables in the folder and fails if a scheme is malformed or
 * cannot be passed. AddTo reads the grids and the legend, lays out the placements, packs them for
 * the environments that use them, and lastly runs a solver over each course at each pace. Errors
 * are gathered and thrown together at two points, after the layout and after the solver. Pack
 * fills All, which NamesOf searches, so AddTo must have run before names are asked for.
 */
using Talvo.Content.Balance;
using Talvo.Content.Building;
using Talvo.Content.Catalogs;
using Talvo.Content.Environments;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Levels;

/// <summary>Converts the grids in the folder "Schemes" to the game's scheme assets and verifies that each is passable.</summary>
internal sealed class Schemes : IContentProvider
{
    private const string Folder = "Levels/Schemes";

    /// <summary>Each scheme with its asset name, once per environment that has its road type.</summary>
    public List<(string Text, SchemeGrid Grid, GameEnvironmentType Environment)> All { get; } = [];

    /// <summary>The asset name of a scheme.</summary>
    public static string NameOf(EnvironmentDefinition environment, RoadType roadType, string scheme) =>
        $"{environment.Name} {roadType} {scheme}";

    /// <summary>The asset name of a scheme that all environments share.</summary>
    public static string NameOf(RoadType roadType, string scheme) => $"{roadType} {scheme}";

    /// <summary>The asset names of an environment's schemes that match, for the restrictions and extensions of a level setup.</summary>
    public IEnumerable<string> NamesOf(GameEnvironmentType environment, Func<SchemeGrid, bool> matches) =>
        All.Where(scheme => scheme.Environment == environment && matches(scheme.Grid)).Select(scheme => scheme.Text);

    /// <summary>Whether one asset serves all environments, so that a segment setup for any environment can name it.</summary>
    private static bool IsShared(RoadType roadType) => roadType == RoadFamilies.GadgetPractice.Type;

    public async Task AddTo(ContentBuilder content)
    {
        var shapes = (await content.Of<LaneObjects>()).Shapes;
        var errors = new ErrorList();
        var (grids, legend) = Read(TableFile.In(Folder), errors);
        // ConvertAll keeps the order of the grids, on which both calls of Zip below rely to pair
        // each grid with its own placements.
        var layouts = grids.ConvertAll(grid =>
            SchemeLayout.Build(grid, legend, shapes, RoadFamilies.ByType[grid.RoadType].Dangers, errors)
        );
        // The layout carries on after an error, so its placements may be incomplete and must not
        // reach the packing or the solver.
        errors.ThrowIfAny();

        // Lanes are prepared once per road family and shared by all schemes of that road type.
        var lanes = RoadFamilies.ByType.Values.ToDictionary(family => family.Type, family => Prepare(family.CreateLanes()));
        foreach (var (grid, placements) in grids.Zip(layouts))
            Pack(content, grid, placements, lanes[grid.RoadType]);

        var paces = await PacesOf(content);
        var checks = grids.Zip(layouts).SelectMany(scheme => CoursesOf(scheme.First, scheme.Second, shapes)).ToArray();
        foreach (var found in await content.Make("Checking that schemes are passable", checks, check => FindError(check, paces)))
            if (found is { } error)
                errors.Add(error.Place, error.What);
        errors.ThrowIfAny();
    }

    /// <summary>Returns an initialized copy, in which each lane has its own path.</summary>
    public static RoadLogic Prepare(RoadLogic template)
    {
        var lanes = Objects.Instantiate(template);
        lanes.Init();
        return lanes;
    }

    internal static (List<SchemeGrid> Grids, IReadOnlyDictionary<char, SchemeSymbol> Legend) Read(
        IEnumerable<TableFile> files,
        ErrorList errors
    )
    {
        // Exactly one file must be named README, since Single throws if there is none or a second
        // one.
        var byKind = files.ToLookup(file => file.Name == "README");
        var legend = SchemeSymbol.Read(byKind[true].Single());
        var grids = byKind[false].SelectMany(file => SchemeGrid.Read(file, errors));
        // The spread runs the lazy queries, so all parsing errors are in the list on return. A
        // grid with guards and drones gets Drones, the later of the two. Max throws on an empty
        // sequence, so a grid needs at least one line.
        return ([.. grids.Select(grid => grid with { Feature = grid.Lines.SelectMany(line => line).Max(FeatureOf) })], legend);

        // Symbols that the legend lacks, such as free cells, count as Basics; unknown ones are
        // reported later by SchemeLayout.
        SchemeFeature FeatureOf(char symbol) => legend.GetValueOrDefault(char.ToUpperInvariant(symbol))?.Feature ?? SchemeFeature.Basics;
    }

    /// <summary>
    /// Extension schemes go to every environment, even if it does not list the type, because
    /// RouteConverter attaches them to straight roads instead of giving them a slot.
    /// </summary>
    private static bool HasUseFor(EnvironmentDefinition environment, RoadType type) =>
        type == RoadFamilies.Extension.Type || environment.RoadTypes.Contains(type);

    /// <summary>The scheme as drawn, and also mirrored if roads of its type mirror their lane objects.</summary>
    private static IEnumerable<(SchemeGrid, LaneCourse)> CoursesOf(
        SchemeGrid grid,
        List<SchemePlacement> placements,
        IReadOnlyDictionary<string, LaneObjectShape> shapes
    )
    {
        var dangers = RoadFamilies.ByType[grid.RoadType].Dangers;
        yield return (grid, new(placements, shapes, dangers));
        // Mirroring is checked as a course of its own, and the changed name tells the two apart in
        // error messages.
        if (grid.RoadType == RoadFamilies.StraightMirrored.Type)
            yield return (grid with { Name = $"{grid.Name}, mirrored" }, new(placements, shapes, dangers, isMirrored: true));
    }

    /// <summary>
    /// If three environments use the road type, a shared scheme yields one asset and three entries
    /// in All with the same name. Any other scheme yields three assets, each with its own name and
    /// local object names.
    /// </summary>
    private void Pack(ContentBuilder content, SchemeGrid grid, List<SchemePlacement> placements, RoadLogic lanes)
    {
        var sharedName = IsShared(grid.RoadType) ? AddAsset("common", NameOf(grid.RoadType, grid.Name), placements) : null;
        foreach (var environment in EnvironmentDefinition.All.Where(environment => HasUseFor(environment, grid.RoadType)))
        {
            var local = placements.Select(placement => placement with { LaneObject = environment.LocalName(placement.LaneObject) });
            All.Add(
                (sharedName ?? AddAsset(environment.Bundle, NameOf(environment, grid.RoadType, grid.Name), local), grid, environment.Type)
            );
        }

        string AddAsset(string bundle, string name, IEnumerable<SchemePlacement> objects)
        {
            content.Bundle(bundle).Add(new TextAsset(SchemeText.Write(grid.RoadType, objects, lanes)) { Name = name });
            return name;
        }
    }

    /// <summary>Each character class at the lowest and at the highest game speed.</summary>
    private static async Task<RunnerPace[]> PacesOf(ContentBuilder content)
    {
        var balance = (await content.Of<BalanceContent>()).Tables;
        var classes = (await content.Of<CharacterClassCatalog>()).All;
        return
        [
            .. classes.SelectMany(agentClass =>
            {
                var modifier = balance
                    .General[
                        agentClass.Type switch
                        {
                            CharacterClassType.Fast => General.FastCharacterClassSpeed,
                            CharacterClassType.Normal => General.NormalCharacterClassSpeed,
                            _ => General.SlowCharacterClassSpeed,
                        }
                    ]
                    .Value;
                // The class modifier is added, not multiplied: with a modifier of 0.1 and a top
                // multiplier of 2, the paces would be 1.1 and 2.1.
                return (RunnerPace[])
                    [new(agentClass, 1 + modifier), new(agentClass, balance.General[General.SpeedMultiplier6].Value + modifier)];
            }),
        ];
    }

    /// <summary>
    /// Tries each pace from each of the three lanes, and returns the first problem found or null if
    /// there is none.
    /// </summary>
    private static (string Place, string What)? FindError((SchemeGrid Grid, LaneCourse Course) check, RunnerPace[] paces)
    {
        var length = check.Grid.Lines.Length * SchemeGrid.LineLength;
        foreach (var pace in paces)
        {
            var solver = new SchemeSolver(check.Course, pace, length);
            for (var lane = -1; lane <= 1; lane++)
            {
                // A grid of 8 lines is 20 m long, so a reach of 12 m is an error. Adding 2 shows
                // lanes -1 to 1 as 1 to 3.
                if (solver.ReachFrom(lane) is var reach && reach < length)
                    return (
                        check.Grid.Location,
                        $"'{check.Grid.Name}' is impassable for {pace}: starting in lane {lane + 2}, the runner is stopped after {reach:0} m"
                    );
                if (solver.FindDeadlyBoost(lane) is { } boost)
                    return (
                        check.Grid.Location,
                        $"'{check.Grid.Name}' has a trap for {pace}: the {boost.Kind} in lane {lane + 2} at {boost.From:0} m ends at an obstacle"
                    );
            }
        }
        return null;
    }
}
