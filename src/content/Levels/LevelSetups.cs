using Talvo.Content.Building;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Levels;

/// <summary>Which roads follow each other in a run.</summary>
internal sealed class LevelSetups : IContent
{
    public Task AddTo(ContentBuilder content)
    {
        var endless = Level("Lagoon", [Road(RoadType.StraightNormal3Lanes)], [Road(RoadType.StraightNormal3Lanes)]);
        var levels = new LevelDataSet
        {
            EndlessSetups = new() { [GameEnvironmentType.Venice] = endless },
            BossFightSetups = new() { [GameEnvironmentType.Venice] = endless },
        };
        content.Resources.Add(LevelDataSet.Path, levels);
        return Task.CompletedTask;
    }

    private static TalvoLevelSetup Level(string name, TalvoSegmentSetup[] start, TalvoSegmentSetup[] loop) =>
        new() { Name = name, MainPart = Part(start, loop) };

    private static TalvoLevelPartSetup Part(TalvoSegmentSetup[] start, TalvoSegmentSetup[] loop) =>
        new()
        {
            _manual = true,
            _levePartManualSetup = new() { _startSegments = start, _loopSegments = loop },
        };

    /// <summary>A road of one of the types. With a chance in percent it may be left out.</summary>
    private static TalvoSegmentSetup Road(params RoadType[] types) => Road(100, types);

    private static TalvoSegmentSetup Road(float chance, params RoadType[] types) =>
        new()
        {
            _manual = true,
            _spawnChance = chance,
            _manualSegmentSetup = new() { _restrictions = [new() { IsOneOfRoadTypes = types }] },
        };
}
