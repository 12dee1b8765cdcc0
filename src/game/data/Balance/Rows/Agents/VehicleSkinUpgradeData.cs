/*
 * An upgrade row for vehicles that adds no columns to UpgradeBalanceData.
 */
using Korvat.Json;

namespace Talvo.Balance.Data;

public class VehicleSkinUpgradeData(JObject row) : UpgradeBalanceData(row);
