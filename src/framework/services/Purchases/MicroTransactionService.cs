using System.Globalization;
using Korvat.Analytics;
using Korvat.Core;
using Korvat.Definitions;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Model;
using Korvat.Utils;

namespace Korvat.MicroTransaction;

/// <summary>Entry point for real-money purchases. It delegates to the store and sends analytics events before and after.</summary>
public sealed class MicroTransactionService : IService
{
    private static readonly ILog logger = LogSystem.GetLogger<MicroTransactionService>();

    private IStore? _store;
    private AnalyticsService _analyticsService = null!;

    /// <summary>Setting the store starts its initialization in the background.</summary>
    public IStore? Store
    {
        get => _store;
        set
        {
            if (_store is not null)
                logger.Warn("Re-initializing store property");
            IsStoreReady = false;
            _store = value;
            TaskRunner.Run(InitStore());
        }
    }

    public bool IsStoreReady { get; set; }

    public string LastPurchaseId => GetStore().LastPurchaseId;

    public string LastTransactionId => GetStore().LastTransactionId;

    public void Initialize() => _analyticsService = ServiceLocator.Get<AnalyticsService>();

    public async Task InitStore()
    {
        var store = GetStore();
        await store.Initialize();
        // The store may have been replaced while it was initializing.
        IsStoreReady |= store == _store;
    }

    public StoreProduct? GetProduct(string sku) => GetStore().GetProduct(sku);

    public void RestorePurchases() => GetStore().RestorePurchases();

    /// <param name="id">The balance id of the item to buy.</param>
    public async Task<PurchaseResult> Purchase(string sku, uint id)
    {
        var collector = KorvatAnalytics.SharedInstance;
        var requiresNewSession = collector.RequiresNewSession;
        collector.RequiresNewSession = false;
        try
        {
            var product = GetProduct(sku);
            var info = new JObject
            {
                [AnalyticsKeys.SKU] = sku,
                [AnalyticsKeys.BUNDLEID] = id.ToString(),
                [AnalyticsKeys.BUNDLENAME] = GetDescription(id),
            };
            TrackStart(info, product);
            var result = product is null ? CreateUnknownItemResult(info) : await GetStore().PurchaseProduct(sku, id);
            _analyticsService.TrackEvent(AnalyticsEvents.PURCHASE_ENDED, new(result.PurchaseInfo, deepCopy: true));
            return result;
        }
        finally
        {
            collector.RequiresNewSession = requiresNewSession;
        }
    }

    private static string GetDescription(uint id) =>
        ServiceLocator.Get<IBalanceTables>().GetDescription(id)
        ?? throw new ArgumentException($"The balance has no item {id}.", nameof(id));

    private static PurchaseResult CreateUnknownItemResult(JObject info)
    {
        info[AnalyticsKeys.STORERESPONSE] = nameof(StoreResponse.UnknownItem);
        return new(StoreResponse.UnknownItem, info);
    }

    private void TrackStart(JObject info, StoreProduct? product) =>
        _analyticsService.TrackEvent(
            AnalyticsEvents.PURCHASE_STARTED,
            new(info, deepCopy: true)
            {
                [AnalyticsKeys.ISOCURRENCYCODE] = product?.Currency ?? "",
                [AnalyticsKeys.LOCALIZEDPRICE] = product?.Price.ToString(CultureInfo.InvariantCulture) ?? "0",
                [AnalyticsKeys.PURCHASEHASHID] = _analyticsService.GeneratePurchaseHash(),
            }
        );

    private IStore GetStore() => _store ?? throw new InvalidOperationException("No store has been set.");
}
