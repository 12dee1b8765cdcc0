/*
 * An upgrade row for passive abilities, with all columns parsed by UpgradeBalanceData.
 */
using Korvat.Json;

namespace Talvo.Balance.Data;

public class PassiveAbilityUpgradeData(JObject row) : UpgradeBalanceData(row);
