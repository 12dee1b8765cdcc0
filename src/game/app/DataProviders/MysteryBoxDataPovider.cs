using Talvo.Balance;
using Talvo.Balance.Data;

namespace Talvo;

/// <summary>The mystery boxes that the shop sells, in the table's sort order.</summary>
public class MysteryBoxDataPovider(BalanceService balanceService) : IBalanceDataProvider<MysteryBoxData>
{
    public IEnumerable<MysteryBoxData> Filter() => [.. balanceService.MysteryBoxes.SortedData.Where(box => box.IsInShop())];
}
