using Korvat.Json;

namespace Talvo.Balance.Data;

public class GameModeData(JObject row) : BalanceData(row)
{
    /// <summary>-1 allows as many revives as there are revive items.</summary>
    public int MaxPaidRevive { get; } = row["maxpaidrevive"].AsInt(-1);
}
