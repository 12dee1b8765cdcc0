using Talvo.Content.Building;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

/// <summary>Which types of road each environment has, and how often they come.</summary>
internal sealed class RoadTypes : IContent
{
    public Task AddTo(ContentBuilder content)
    {
        var settings = new RoadTypeSettings { _environmentData = [Venice] };
        content.Resources.Add(RoadTypeSettings.Path, settings);
        return Task.CompletedTask;
    }

    private static EnvironmentRoadTypeData Venice =>
        new() { environment = GameEnvironmentType.Venice, roadTypes = [new() { roadType = RoadType.StraightNormal3Lanes }] };
}
