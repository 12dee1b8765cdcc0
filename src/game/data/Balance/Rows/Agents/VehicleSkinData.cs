/*
 * Parses a vehicle's class, base armor and time, and upgradeable ability kind.
 */
using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.Balance.Data;

public class VehicleSkinData(JObject row) : UpgradeableBalanceData(row)
{
    /// <summary>
    /// The cast does not check the number, so a missing key gives the class value 0.
    /// </summary>
    public VehicleClassType Class { get; } = (VehicleClassType)(int)row["vehicleclass"];
    public float DefaultArmor { get; } = row["defaultarmor"];
    public float DefaultTime { get; } = row["defaulttime"];

    /// <summary>The ability kind that upgrades raise.</summary>
    public uint UpgradeAbility { get; } = row["refupgradeableability"];
}
