using Korvat.Json;

namespace Talvo.Balance.Data;

public class GameModeData(JObject row) : BalanceData(row)
{
    /// <summary>-1 where there are as many as revive items.</summary>
    public int MaxPaidRevive { get; } = row["maxpaidrevive"].AsInt(-1);
}
