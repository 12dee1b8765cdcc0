using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Track;
using static Talvo.Content.Levels.SetupParts;

namespace Talvo.Content.Levels;

/// <summary>Converts a route to a level setup, which names the scheme assets of one environment.</summary>
internal sealed class RouteConverter(ContentBuilder content, Schemes schemes, GameEnvironmentType environment, Route route)
{
    private const char StopwatchSign = 'A';

    /// <summary>The chance, in percent, of an extension scheme on a straight road without a stopwatch.</summary>
    private const int ExtensionChance = 30;

    /// <summary>The boss fires rockets along two roads, then charges its ray along five, which is enough for two shots.</summary>
    private static readonly RoadType[] BossRound =
    [
        .. Enumerable.Repeat(RoadFamilies.BossPrimary.Type, 2),
        .. Enumerable.Repeat(RoadFamilies.BossSecondary.Type, 5),
    ];

    /// <summary>A ride or a boss fight rebuilds the track, so it ends with a start road; the loop then resumes where it was left.</summary>
    public TalvoLevelSetup Convert(string name)
    {
        var start = Roads(RoadType.First);
        var (tunnel, exit) = (RoadFamilies.Tunnel.Type, RoadFamilies.TunnelExit.Type);
        return new()
        {
            Name = name,
            MainPart = Part(start, Array.ConvertAll(route.Loop, SegmentOf)),
            SubEnvironmentSetup = new()
            {
                [SubEnvironment.Subway] = Kind(Part(Roads(tunnel, tunnel, exit), []), Part(Roads(tunnel, exit), [])),
                [SubEnvironment.VehicleMode] = Kind(Part([], Roads(RoadType.CarRoad, RoadType.CarRoad, RoadType.CarTurn), end: start)),
                [SubEnvironment.BossFightMode] = Kind(Part(Roads(RoadFamilies.BossIdle.Type), Roads(BossRound), end: start)),
            },
        };
    }

    private TalvoSegmentSetup[] Roads(params RoadType[] types) => Array.ConvertAll(types, type => SegmentOf(new(type)));

    private TalvoSegmentSetup SegmentOf(RoadSlot slot)
    {
        var segment = Segment(RestrictionOf(slot), slot.Chance);
        if (slot.Types is [RoadType.StraightNormal3Lanes])
        {
            var setup = segment._manualSegmentSetup!;
            setup._hasExtension = true;
            setup._extensionSpawnChance = slot.HasStopwatch ? 100 : ExtensionChance;
            setup._extensionSchemes = SchemesOf([RoadFamilies.Extension.Type], grid => HasStopwatch(grid) == slot.HasStopwatch);
        }
        return segment;
    }

    private SegmentRestriction RestrictionOf(RoadSlot slot) =>
        slot.Feature is { } feature
            ? new() { IsOneOfRoadTypes = slot.Types, IsOneOfSchemes = SchemesOf(slot.Types, grid => grid.Feature == feature) }
            : new()
            {
                type = RestrictionType.NotSpawn,
                IsOneOfRoadTypes = slot.Types,
                IsOneOfSchemes = SchemesOf(slot.Types, grid => grid.Feature > route.LastFeature),
            };

    private AssetData[] SchemesOf(RoadType[] types, Func<SchemeGrid, bool> matches) =>
        [.. schemes.NamesOf(environment, grid => types.Contains(grid.RoadType) && matches(grid)).Select(name => content.Reference(name))];

    private static bool HasStopwatch(SchemeGrid grid) => grid.Lines.Any(line => line.Contains(StopwatchSign));
}
