/*
 * An upgrade row for gadgets that adds no columns to UpgradeBalanceData.
 */
using Korvat.Json;

namespace Talvo.Balance.Data;

public class GadgetSkinUpgradeData(JObject row) : UpgradeBalanceData(row);
