/*
 * One bundle entry, whose item and amount are parsed by ContentBalanceData.
 */
using Korvat.Json;

namespace Talvo.Balance.Data;

public class BundleContentData(JObject row) : ContentBalanceData(row);
