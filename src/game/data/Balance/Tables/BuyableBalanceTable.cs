using Korvat.Json;
using Talvo.Balance.Data;

namespace Talvo.Balance;

public class BuyableBalanceTable<T>(JObject table, string name) : SortedBalanceTable<T>(table, name)
    where T : BuyableBalanceData
{
    public List<T> GetDataByAbilityReference(uint abilityReference) =>
        [.. SortedData.Where(row => row.AbilityReference == abilityReference)];
}
