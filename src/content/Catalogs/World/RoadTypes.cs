using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

/// <summary>Packs the road types of each environment, including those that trigger a sub-environment.</summary>
internal sealed class RoadTypes : IContentProvider
{
    public async Task AddTo(ContentBuilder content)
    {
        var lagoon = (await content.Of<LagoonStreets>()).Families.Select(family => family.Type).Distinct();
        var settings = new RoadTypeSettings
        {
            _environmentData =
            [
                new() { environment = GameEnvironmentType.Venice, roadTypes = [.. lagoon.Select(Settings)] },
                new() { environment = GameEnvironmentType.Washington, roadTypes = [Settings(RoadType.StraightNormal3LanesTutorial)] },
            ],
        };
        content.Resources.Add(RoadTypeSettings.Path, settings);
    }

    private static RoadTypeData Settings(RoadType type) =>
        type == RoadType.SubwayEntrace
            ? new()
            {
                roadType = type,
                IsSubEnvironmentTrigger = true,
                TriggeredSubEnvironment = SubEnvironment.Subway,
            }
            : new() { roadType = type };
}
