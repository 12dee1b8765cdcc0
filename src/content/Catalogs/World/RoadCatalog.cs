using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class RoadCatalog : Catalog<RoadDataBase, RoadData>
{
    private LagoonStreets _lagoon = null!;

    /// <summary>The tutorial run uses lagoon roads but is registered under the capital environment.</summary>
    protected override RoadData[] Entries =>
        [
            .. _lagoon.Templates.Select(road => Road(road, GameEnvironmentType.Venice)),
            .. _lagoon.TutorialTemplates.Select(road => Road(road, GameEnvironmentType.Washington)),
        ];

    public override async Task AddTo(ContentBuilder content)
    {
        _lagoon = await content.Of<LagoonStreets>();
        await base.AddTo(content);
    }

    private RoadData Road(SceneObject road, GameEnvironmentType environment) =>
        new() { Prefab = Asset(road.Name), Environment = environment };
}
