using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A place where runs lead through.</summary>
public class EnvironmentData(JObject row) : BalanceData(row);
