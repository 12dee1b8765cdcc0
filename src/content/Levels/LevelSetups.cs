/*
 * Turns routes into level setups and stores them in a single LevelDataSet resource. AddTo groups
 * the levels by route name, has a RouteConverter convert each route for its environment, and does
 * the same with the endless route for each environment. The tutorial bypasses the converter and is
 * put together by hand from lessons. The content and schemes fields are shared by these steps, so
 * AddTo sets them first.
 */
using Talvo.Content.Balance;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Track;
using static Talvo.Content.Levels.SetupParts;
using static Talvo.Definitions.RoadType;

namespace Talvo.Content.Levels;

/// <summary>
/// Packs the level setups: one for each route that a level names, the endless route in each environment, and the tutorial.
/// </summary>
internal sealed class LevelSetups : IContentProvider
{
    private ContentBuilder _content = null!;
    private Schemes _schemes = null!;

    public async Task AddTo(ContentBuilder content)
    {
        (_content, _schemes) = (content, await content.Of<Schemes>());
        // Lower-casing the name makes levels that differ only in its case share one setup, and it
        // is also the form in which MakeLevel looks up the route. Levels without a setup name are
        // left out.
        var environmentsByRoute = (await content.Of<BalanceContent>())
            .Tables.Levels.Rows.Values.Where(level => level.LevelSetupName != "")
            .ToLookup(level => level.LevelSetupName.ToLowerInvariant(), level => (GameEnvironmentType)level.EnvironmentReference);
        // Serves as both the endless and the boss fight setups below, which therefore share one
        // dictionary and its setups.
        var endless = EnvironmentDefinition.All.ToDictionary(
            environment => environment.Type,
            environment => Convert(Routes.Endless, $"{environment.Name} endless", environment.Type)
        );
        content.Resources.Add(
            LevelDataSet.Path,
            new LevelDataSet
            {
                LevelSetups = environmentsByRoute.ToDictionary(
                    levels => levels.Key,
                    levels => MakeLevel(levels.Key, [.. levels.Distinct()])
                ),
                EndlessSetups = endless,
                BossFightSetups = endless,
                Tutorial = MakeTutorial(),
            }
        );
    }

    /// <summary>
    /// Expects the lower-case name and the environments without duplicates.
    /// </summary>
    private TalvoLevelSetup MakeLevel(string name, GameEnvironmentType[] environments)
    {
        if (!Routes.OfLevels.TryGetValue(name, out var route))
            throw new InvalidDataException($"A level names the route '{name}', which does not exist.");
        // A setup is stored by route name alone, so it can belong to just one environment. Two
        // levels in the same environment collapse to one entry through Distinct and pass; two
        // different environments leave two entries and stop the build.
        if (environments is not [var environment])
            throw new InvalidDataException($"The levels with the route '{name}' play in different environments.");
        return Convert(route, name, environment);
    }

    private TalvoLevelSetup Convert(Route route, string name, GameEnvironmentType environment) =>
        new RouteConverter(_content, _schemes, environment, route).Convert(name);

    /// <summary>The tutorial has fixed roads and schemes. It ends with a ride and a closing road.</summary>
    private TalvoLevelSetup MakeTutorial() =>
        new()
        {
            Name = "Tutorial",
            MainPart = Part(
                [
                    Lesson("Forecourt", "Welcome"),
                    Lesson("Promenade", "Left and right"),
                    Lesson("Museum", "Up and down"),
                    Lesson("Promenade", "Springboard"),
                    Lesson("TriumphalArch", "Either way"),
                    Lesson("FountainSquare", "Umbrella"),
                    Lesson("OldTown", "More umbrella"),
                    Lesson("MotorPool", "Garage"),
                ],
                [Lesson("Promenade", "Farewell")]
            ),
            SubEnvironmentSetup = new()
            {
                [SubEnvironment.VehicleMode] = Kind(Part([], [Lesson("Parkway", "First ride")], end: [Lesson("Forecourt", "Farewell")])),
            },
        };

    /// <summary>
    /// Each list of options has a single entry, which leaves nothing to choose and keeps the lesson
    /// fixed. The scheme is looked up under the capital environment and the tutorial road type,
    /// whatever the road, so "Farewell" names the same scheme on the Promenade and the Forecourt.
    /// </summary>
    private TalvoSegmentSetup Lesson(string road, string scheme) =>
        Segment(
            new()
            {
                IsOneOfRoadTypes = [StraightNormal3LanesTutorial],
                IsOneOfRoads = [_content.Reference(EnvironmentDefinition.TutorialRoadName(road))],
                IsOneOfSchemes = [_content.Reference(Schemes.NameOf(CapitalEnvironment.Definition, StraightNormal3LanesTutorial, scheme))],
            }
        );
}
