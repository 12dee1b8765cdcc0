using Korvat.Json;

namespace Talvo.Balance.Data;

public class NotificationData(JObject row) : BalanceData(row)
{
    /// <summary>
    /// A missing key gives -1, so an explicit 0 stays distinct.
    /// </summary>
    public int Repeate { get; } = row["repeate"].AsInt(-1);
}
