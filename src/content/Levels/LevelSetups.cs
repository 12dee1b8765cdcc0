using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Track;
using static Talvo.Definitions.RoadType;

namespace Talvo.Content.Levels;

/// <summary>
/// Road sequences of the runs. A level names its setup in the column `levelnameid`; levels that name none and endless runs use the setup
/// with all road types. Every setup works in every environment: a road type that the environment lacks is skipped.
/// </summary>
internal sealed class LevelSetups : IContentProvider
{
    private ContentBuilder _content = null!;

    public Task AddTo(ContentBuilder content)
    {
        _content = content;
        var everything = Setup(
            "Endless",
            [
                .. Roads(StraightNormal3Lanes, StraightNormal3Lanes, Wavy, StraightNormal3Lanes, StraightNormal3LanesStrairs),
                .. Roads(StraightNormal3Lanes, Gap1, VehicleTurn, Split2WaysLong, Alley, StraightNormal3Lanes, Fly),
                .. Roads(Alley, SubwayEntrace, StraightNormal3Lanes, StraightNormal3LanesStrairs, Wavy, Gap1),
            ]
        );
        var levels = new LevelDataSet
        {
            LevelSetups = new()
            {
                ["terraces"] = Setup("Terraces", Roads(StraightNormal3Lanes, Wavy, StraightNormal3LanesStrairs, StraightNormal3Lanes, Fly)),
                ["gorge"] = Setup("Gorge", Roads(Alley, StraightNormal3Lanes, Gap1, Wavy, Alley, StraightNormal3LanesStrairs, Gap1)),
                ["tomb"] = Setup("Tomb", Roads(StraightNormal3Lanes, Split2WaysLong, Alley, SubwayEntrace, Fly, Gap1, Wavy)),
                ["quays"] = Setup("Quays", Roads(StraightNormal3Lanes, StraightNormal3Lanes, Wavy)),
                ["bridges"] = Setup("Bridges", Roads(StraightNormal3Lanes, StraightNormal3LanesStrairs, Wavy, Alley)),
                ["high water"] = Setup("High water", Roads(StraightNormal3Lanes, Gap1, Wavy, Gap1, StraightNormal3LanesStrairs)),
                ["vaults"] = Setup("Vaults", Roads(Alley, SubwayEntrace, StraightNormal3Lanes, Split2WaysLong, Alley)),
                ["avenues"] = Setup(
                    "Avenues",
                    Roads(StraightNormal3Lanes, Wavy, StraightNormal3Lanes, Alley, Fly, StraightNormal3LanesStrairs)
                ),
                ["metro"] = Setup("Metro", Roads(StraightNormal3Lanes, SubwayEntrace, Gap1, Split2WaysLong, Alley, Wavy)),
                ["motorcade"] = Setup(
                    "Motorcade",
                    Roads(StraightNormal3Lanes, VehicleTurn, Wavy, StraightNormal3LanesStrairs, Alley, Gap1)
                ),
            },
            EndlessSetups = EnvironmentDefinition.All.ToDictionary(environment => environment.Type, _ => everything),
            BossFightSetups = EnvironmentDefinition.All.ToDictionary(environment => environment.Type, _ => everything),
            Tutorial = MakeTutorial(),
        };
        levels.EndlessSetups[GameEnvironmentType.Mayan] = Setup(
            "Expedition",
            [
                .. Roads(StraightNormal3Lanes, Wavy, StraightNormal3Lanes, StraightNormal3LanesStrairs, Alley, StraightNormal3Lanes),
                .. Roads(Gap1, Split2WaysLong, StraightNormal3Lanes, Wavy, SubwayEntrace, Fly),
                .. Roads(StraightNormal3Lanes, Alley, StraightNormal3LanesStrairs, Gap1),
            ]
        );
        content.Resources.Add(LevelDataSet.Path, levels);
        return Task.CompletedTask;
    }

    /// <summary>A ride or a boss fight rebuilds the track, so it ends with a start road; the loop then resumes where it was left.</summary>
    private static TalvoLevelSetup Setup(string name, TalvoSegmentSetup[] loop) =>
        new()
        {
            Name = name,
            MainPart = Part([Road(First)], loop),
            SubEnvironmentSetup = new()
            {
                [SubEnvironment.Subway] = Kind(Part(Roads(Subway, Subway, RoadFamilies.TunnelExit.Type), [])),
                [SubEnvironment.VehicleMode] = Kind(Part([], Roads(CarRoad, CarRoad, CarTurn), end: [Road(First)])),
                [SubEnvironment.BossFightMode] = Kind(Part([], Roads(StraightNormal3Lanes), end: [Road(First)])),
            },
        };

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

    private TalvoSegmentSetup Lesson(string road, string scheme) =>
        Segment(
            new()
            {
                IsOneOfRoadTypes = [StraightNormal3LanesTutorial],
                IsOneOfRoads = [_content.Reference(EnvironmentDefinition.TutorialRoadName(road))],
                IsOneOfSchemes = [_content.Reference(Schemes.NameOf(CapitalEnvironment.Definition, StraightNormal3LanesTutorial, scheme))],
            }
        );

    private static TalvoLevelPartKindSetup Kind(TalvoLevelPartSetup part) =>
        new()
        {
            _manual = true,
            _levelPartKindSetupManual = new() { _loopParts = [part] },
        };

    private static TalvoLevelPartSetup Part(TalvoSegmentSetup[] start, TalvoSegmentSetup[] loop, TalvoSegmentSetup[]? end = null) =>
        new()
        {
            _manual = true,
            _levePartManualSetup = new()
            {
                _startSegments = start,
                _loopSegments = loop,
                _endSegments = end ?? [],
            },
        };

    private static TalvoSegmentSetup[] Roads(params RoadType[] types) => Array.ConvertAll(types, Road);

    /// <summary><see cref="Wavy"/> stands for a bend to either side.</summary>
    private static TalvoSegmentSetup Road(RoadType type) => Segment(new() { IsOneOfRoadTypes = type == Wavy ? [Wavy, Wavy1] : [type] });

    public static TalvoSegmentSetup Segment(SegmentRestriction restriction) =>
        new()
        {
            _manual = true,
            _spawnChance = 100,
            _manualSegmentSetup = new() { _restrictions = [restriction] },
        };
}
