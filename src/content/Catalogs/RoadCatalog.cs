/*
 * Turns the street templates of the lagoon into road entries, all for the Venice environment.
 */
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

/// <summary>All roads of all environments.</summary>
internal sealed class RoadCatalog : Catalog<RoadDataBase, RoadData>
{
    private IEnumerable<SceneObject> _lagoon = [];

    protected override RoadData[] Entries => [.. _lagoon.Select(road => Road(road, GameEnvironmentType.Venice))];

    public override async Task AddTo(ContentBuilder content)
    {
        // The templates must be fetched before the base call, since Entries is computed from this
        // field and is empty until then.
        _lagoon = (await content.Of<LagoonStreets>()).Templates;
        await base.AddTo(content);
    }

    private RoadData Road(SceneObject road, GameEnvironmentType environment) =>
        new() { Prefab = Asset(road.Name), Environment = environment };
}
