using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class RoadCatalog : Catalog<RoadDataBase, RoadData>
{
    protected override RoadData[] Entries =>
        [
            Venice("Lagoon_CanalSide"),
            Venice("Lagoon_Crossing"),
            Venice("Lagoon_Square"),
            Venice("Lagoon_Backstreet"),
            Venice("Lagoon_Colonnade"),
        ];

    private RoadData Venice(string name) => new() { Prefab = Asset(name), Environment = GameEnvironmentType.Venice };
}
