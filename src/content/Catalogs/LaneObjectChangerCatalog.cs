using Talvo.Data;

namespace Talvo.Content.Catalogs;

/// <summary>While a pigeon breaks obstacles, nothing unbreakable stands in its way.</summary>
internal sealed class LaneObjectChangerCatalog : Catalog<LaneObjectChangerDatabase, LaneObjectChangerData>
{
    protected override LaneObjectChangerData[] Entries =>
        [new() { _laneObjectFromChange = "LO_StonePillar", _laneObjectToChange = "LO_CargoStack" }];
}
