using Talvo.Data;

namespace Talvo.Content.Catalogs;

/// <summary>Replaces unbreakable obstacles with breakable ones while a destroyer pigeon is active.</summary>
internal sealed class LaneObjectChangerCatalog : Catalog<LaneObjectChangerDatabase, LaneObjectChangerData>
{
    protected override LaneObjectChangerData[] Entries =>
        [new() { _laneObjectFromChange = "LO_StonePillar", _laneObjectToChange = "LO_CargoStack" }];
}
