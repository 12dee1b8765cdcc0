/*
 * Parses a gadget's base timings and upgradeable ability kind from its balance row.
 */
using Korvat.Json;

namespace Talvo.Balance.Data;

public class GadgetSkinData(JObject row) : UpgradeableBalanceData(row)
{
    public float DefaultCoolDownTime { get; } = row["defaultcooldowntime"];
    public float DefaultTime { get; } = row["defaulttime"];

    /// <summary>The ability kind that upgrades raise.</summary>
    public uint UpgradeAbility { get; } = row["refupgradeableability"];

    /// <summary>
    /// Type is decoded from the row id, not read from a column.
    /// </summary>
    public bool IsGeneral() => Type == 1;
}
