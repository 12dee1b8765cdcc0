/*
 * Collects the road types of all environments in one settings object and stores it in the
 * resources under the path that RoadTypeSettings defines.
 */
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

/// <summary>Packs the road types of each environment, including those that trigger a sub-environment.</summary>
internal sealed class RoadTypes : IContentProvider
{
    public Task AddTo(ContentBuilder content)
    {
        var settings = new RoadTypeSettings
        {
            _environmentData =
            [
                .. EnvironmentDefinition.All.Select(environment => new EnvironmentRoadTypeData
                {
                    environment = environment.Type,
                    roadTypes = [.. environment.RoadTypes.Select(Settings)],
                }),
            ],
        };
        content.Resources.Add(RoadTypeSettings.Path, settings);
        // Nothing here waits for other content, so the work is already done when the task is
        // returned.
        return Task.CompletedTask;
    }

    /// <summary>
    /// Only the subway entrance sets the trigger flag and its target, so another sub-environment
    /// would need its own case here.
    /// </summary>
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
