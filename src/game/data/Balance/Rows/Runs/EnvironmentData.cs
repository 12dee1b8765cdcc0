using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>An environment in which runs take place.</summary>
public class EnvironmentData(JObject row) : BalanceData(row);
