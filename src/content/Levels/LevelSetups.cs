using Talvo.Content.Building;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Track;
using static Talvo.Definitions.RoadType;

namespace Talvo.Content.Levels;

/// <summary>
/// Road sequences of the runs. A level names its setup in the column `levelnameid`; levels that name none and endless runs use the setup
/// with all road types.
/// </summary>
internal sealed class LevelSetups : IContentProvider
{
    /// <summary>After a ride or a boss fight the track restarts from its first segment.</summary>
    private static readonly SegmentPosition Begin = new(WorldPartSequence.Start, 0);

    private ContentBuilder _content = null!;

    public Task AddTo(ContentBuilder content)
    {
        _content = content;
        var everything = Lagoon(
            "Lagoon",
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
                ["quays"] = Lagoon("Quays", Roads(StraightNormal3Lanes, StraightNormal3Lanes, Wavy)),
                ["bridges"] = Lagoon("Bridges", Roads(StraightNormal3Lanes, StraightNormal3LanesStrairs, Wavy, Alley)),
                ["high water"] = Lagoon("High water", Roads(StraightNormal3Lanes, Gap1, Wavy, Gap1, StraightNormal3LanesStrairs)),
                ["vaults"] = Lagoon("Vaults", Roads(Alley, SubwayEntrace, StraightNormal3Lanes, Split2WaysLong, Alley)),
            },
            EndlessSetups = new() { [GameEnvironmentType.Venice] = everything },
            BossFightSetups = new() { [GameEnvironmentType.Venice] = everything },
            Tutorial = MakeTutorial(),
        };
        content.Resources.Add(LevelDataSet.Path, levels);
        return Task.CompletedTask;
    }

    /// <summary>A setup that starts at the landing stage and supports all sub-environments of the lagoon city.</summary>
    private static TalvoLevelSetup Lagoon(string name, TalvoSegmentSetup[] loop) =>
        new()
        {
            Name = name,
            MainPart = Part([Road(First)], loop),
            SubEnvironmentSetup = new()
            {
                [SubEnvironment.Subway] = Kind(Part(Roads(Subway, Subway, Subway), [])),
                [SubEnvironment.VehicleMode] = Kind(Part([], Roads(CarRoad, CarRoad, CarTurn), Begin)),
                [SubEnvironment.BossFightMode] = Kind(Part([], Roads(StraightNormal3Lanes), Begin)),
            },
        };

    /// <summary>The tutorial has fixed roads and schemes. It ends with a ride and a closing road.</summary>
    private TalvoLevelSetup MakeTutorial() =>
        new()
        {
            Name = "Tutorial",
            MainPart = Part(
                [
                    Lesson("Landing", "Welcome"),
                    Lesson("CanalSide", "Left and right"),
                    Lesson("Colonnade", "Up and down"),
                    Lesson("Square", "Umbrella"),
                    Lesson("CanalSide", "More umbrella"),
                    Lesson("Boathouse", "Garage"),
                ],
                [Lesson("Colonnade", "Farewell")]
            ),
            SubEnvironmentSetup = new() { [SubEnvironment.VehicleMode] = Kind(Part([], [Lesson("Causeway", "First ride")])) },
        };

    private TalvoSegmentSetup Lesson(string road, string scheme) =>
        Segment(
            new()
            {
                IsOneOfRoadTypes = [StraightNormal3LanesTutorial],
                IsOneOfRoads = [_content.Reference($"Tutorial_{road}")],
                IsOneOfSchemes = [_content.Reference(Schemes.NameOf(StraightNormal3LanesTutorial, scheme))],
            }
        );

    private static TalvoLevelPartKindSetup Kind(TalvoLevelPartSetup part) =>
        new()
        {
            _manual = true,
            _levelPartKindSetupManual = new() { _loopParts = [part] },
        };

    private static TalvoLevelPartSetup Part(TalvoSegmentSetup[] start, TalvoSegmentSetup[] loop, SegmentPosition? end = null) =>
        new()
        {
            _manual = true,
            _levePartManualSetup = new()
            {
                _startSegments = start,
                _loopSegments = loop,
                _hasEndPosition = end != null,
                _endPosition = end ?? default,
            },
        };

    private static TalvoSegmentSetup[] Roads(params RoadType[] types) => Array.ConvertAll(types, Road);

    private static TalvoSegmentSetup Road(RoadType type) => Segment(new() { IsOneOfRoadTypes = [type] });

    private static TalvoSegmentSetup Segment(SegmentRestriction restriction) =>
        new()
        {
            _manual = true,
            _spawnChance = 100,
            _manualSegmentSetup = new() { _restrictions = [restriction] },
        };
}
