using Korvat.Core;
using Talvo.Balance;
using Talvo.Balance.Data;

namespace Talvo;

/// <summary>Creates the filtered views of balance tables that screens list.</summary>
public class DataProviderService : IService
{
    private BalanceService _balanceService = null!;

    public void Initialize() => _balanceService = ServiceLocator.Get<BalanceService>();

    public IBalanceDataProvider<MysteryBoxData> GetMysteryBoxDataProvider() => new MysteryBoxDataPovider(_balanceService);
}
