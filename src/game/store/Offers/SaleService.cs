/*
 * Keeps the current store discounts in Infos and announces fetched ones through SaleEvents.
 * GetSales decides by server day whether to ask, then hands the JSON to SetSales and raises
 * DataArrived. Initialize must run first, as it fills the service fields that GetSales uses.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo;

/// <param name="Percent">The discount.</param>
public sealed record SaleServerInfo(string SKU, float Percent);

/// <summary>Fetches the store products that are on sale, at most once per server day.</summary>
public class SaleService : IService
{
    private static readonly ILog Logger = LogSystem.GetLogger<SaleService>();

    private IHttpService _httpService = null!;
    private TimeService _timeService = null!;
    private SaleEvents _saleEvents = null!;
    /// <summary>
    /// The minimum date lets the first call through.
    /// </summary>
    private DateTime _lastServerCallTime = DateTime.MinValue;

    /// <summary>The products on sale, by SKU.</summary>
    public IReadOnlyDictionary<string, SaleServerInfo> Infos { get; private set; } = new Dictionary<string, SaleServerInfo>();

    public void Initialize()
    {
        _httpService = ServiceLocator.Get<IHttpService>();
        _timeService = ServiceLocator.Get<TimeService>();
        _saleEvents = EventLocator.Find<SaleEvents>();
    }

    /// <summary>A failed request is not repeated on the same day either.</summary>
    public async Task GetSales()
    {
        if (!_timeService.IsOtherDay(_lastServerCallTime))
            return;
        // Set before the request is awaited, so a second call made while it is running returns
        // early too.
        _lastServerCallTime = _timeService.GetServerTime();
        var response = await _httpService.Send(ServerEndpointGroups.PURCHASE, ServerEndpoints.GET_ON_SALE_IAP, new());
        if (response.GetJson() is not { } json)
        {
            Logger.Error("GET_ON_SALE_IAP call was not sucess");
            // Infos keeps its earlier content and listeners are not notified.
            return;
        }
        SetSales(json);
        _saleEvents.DataArrived.Raise();
    }

    /// <summary>
    /// Replaces the whole dictionary and raises no event itself. If the JSON has no sale object,
    /// Infos stays as it was; an empty object clears it.
    /// </summary>
    public void SetSales(JObject json)
    {
        if (json[ServerFields.SALE_ITEMS] is JObject sales)
            Infos = sales
                .Where(sale => sale.Key != "")
                .ToDictionary(sale => sale.Key, sale => new SaleServerInfo(sale.Key, sale.Value[ServerFields.SALE_PERCENT]));
    }
}
