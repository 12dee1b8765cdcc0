/*
 * Builds one replacement per environment, from its stone pillar to its cargo stack; both names
 * come from LocalName, which also names the variants in LaneObjectCatalog, so the two catalogs
 * agree.
 */
using Talvo.Content.Environments;
using Talvo.Data;

namespace Talvo.Content.Catalogs;

/// <summary>Replaces unbreakable obstacles with breakable ones while a destroyer pigeon is active.</summary>
internal sealed class LaneObjectChangerCatalog : Catalog<LaneObjectChangerDatabase, LaneObjectChangerData>
{
    protected override LaneObjectChangerData[] Entries =>
        [
            .. EnvironmentDefinition
                .All.Select(environment => (From: environment.LocalName("LO_StonePillar"), To: environment.LocalName("LO_CargoStack")))
                .Select(change => new LaneObjectChangerData { _laneObjectFromChange = change.From, _laneObjectToChange = change.To }),
        ];
}
