/*
 * Gives boss rows a type of their own without adding any columns to BalanceData.
 */
using Korvat.Json;

namespace Talvo.Balance.Data;

public class BossData(JObject row) : BalanceData(row);
