/*
 * Connects the game's store interface with the callbacks of the purchasing SDK. Init must run
 * first, because it supplies the SDK and the services; Initialize then registers the products and
 * waits for OnInitialized or OnInitializeFailed. PurchaseProduct starts a purchase and waits on
 * _purchaseCompletionSource, which the receipt flow completes through SendResultOrEvent. That
 * field also serves as the lock that admits one purchase at a time, and together with _productId
 * it tells an awaited payment from an old one.
 */
using Korvat.Analytics;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Definitions;
using Korvat.Logging;
using Korvat.MicroTransaction;
using Korvat.Utils;
using Stage;
using Talvo.Balance;

namespace Talvo.Purchasing;

/// <summary>
/// Adapts the purchasing SDK to <see cref="IStore"/>. It registers the balance's products, runs one purchase at a time and has the game
/// server confirm each receipt.
/// </summary>
public sealed partial class PlatformStore : IStore, IStoreListener
{
    private static readonly ILog Logger = LogSystem.GetLogger<PlatformStore>();

    /// <summary>
    /// Keyed by SKU and filled by RegisterProducts from the balance; OnInitialized adds what the
    /// SDK reports.
    /// </summary>
    private readonly Dictionary<string, StoreProduct> _products = [];
    private IPurchasingSdk _sdk = null!;
    private PurchaseBackup _backup = null!;
    private ConnectionChecker _connectionChecker = null!;
    private IScheduler _scheduler = null!;
    private IHttpService _httpService = null!;
    private BalanceService _balanceService = null!;
    private AnalyticsService _analyticsService = null!;
    private UserService _userService = null!;
    /// <summary>
    /// Set only while Initialize waits for the SDK.
    /// </summary>
    private Completion<bool>? _initCompletionSource;
    private Completion<PurchaseResult>? _purchaseCompletionSource;
    private PurchaseResult? _lastPurchase;
    /// <summary>
    /// Counts only while _purchaseCompletionSource is set. It is not cleared after a purchase, so
    /// IsAwaited checks both.
    /// </summary>
    private string _productId = "";

    private PlatformStore() { }

    public static PlatformStore Instance { get; } = new();

    public List<string> SKUs => [];
    public bool IsInitialized { get; private set; }
    public bool IsAvailable => IsInitialized;

    public string LastPurchaseId => _lastPurchase?.PurchaseId ?? "";
    public string LastTransactionId => _lastPurchase?.TransactionId ?? "";

    /// <summary>Resets the adapter for a newly loaded balance, so that a restart of the game also replays unconfirmed purchases.</summary>
    public void Init(IPurchasingSdk sdk)
    {
        _sdk = sdk;
        _backup = new(Folders.Data);
        _connectionChecker = ServiceLocator.Get<ConnectionChecker>();
        _scheduler = ServiceLocator.Get<IScheduler>();
        _httpService = ServiceLocator.Get<IHttpService>();
        _balanceService = ServiceLocator.Get<BalanceService>();
        _analyticsService = ServiceLocator.Get<AnalyticsService>();
        _userService = ServiceLocator.Get<UserService>();
        // RegisterProducts only adds records, so those of the previous balance have to go here.
        _products.Clear();
        _initCompletionSource = null;
        _purchaseCompletionSource = null;
        _lastPurchase = null;
        IsInitialized = false;
    }

    public async Task Initialize()
    {
        // A call during a running initialization returns at once and does not wait for it. After a
        // failure both conditions are false again, so a new call retries.
        if (_initCompletionSource != null || IsInitialized)
            return;
        // Must exist before the SDK is started, because the SDK may call back from within its
        // Initialize, as TestStore does. Without it the callback would have nothing to complete,
        // and the await below would not end.
        _initCompletionSource = new();
        _scheduler.ExecuteOnMain(RegisterProducts);
        // The value is ignored; callers see a failure in IsInitialized, which stays false.
        await _initCompletionSource.Task;
        _initCompletionSource = null;
    }

    public StoreProduct? GetProduct(string sku)
    {
        // An unregistered SKU gives null. A registered one that the SDK does not report gives a
        // record with an empty price.
        var record = _products.GetValueOrDefault(sku);
        // Read every time, because the format depends on the displayed language.
        record?.LocalizedPriceString = FindSdkProduct(sku)?.LocalizedPriceString ?? "";
        return record;
    }

    public async Task<PurchaseResult> PurchaseProduct(string productId, uint bundleId)
    {
        // Returns before the try block, so the finally block cannot release the purchase that is
        // still running, and the last purchase's ids stay as they are.
        if (_purchaseCompletionSource != null)
            return CreateErrorData(productId, bundleId, StoreResponse.Failed);
        // Taken before the connection check is awaited, so a second call during the check is
        // refused.
        var completion = _purchaseCompletionSource = new();
        try
        {
            _productId = productId;
            _lastPurchase = null;
            var error = await _connectionChecker.IsConnected() ? PurchaseProductInternal(productId) : StoreResponse.NoInternet;
            // An error means that the SDK was not asked and no callback will come. Otherwise the
            // completion delivers the result once the server has answered or the SDK has reported
            // a failure.
            return _lastPurchase = error is { } response ? CreateErrorData(productId, bundleId, response) : await completion.Task;
        }
        finally
        {
            _purchaseCompletionSource = null;
        }
    }

    /// <summary>
    /// Only logs. Unfinished purchases are replayed by ContinuePendingPurchases after
    /// initialization instead.
    /// </summary>
    public void RestorePurchases()
    {
        if (IsInitialized)
            Logger.Debug("RestorePurchases FAIL. Not supported on this platform. Current = {0}", Application.Platform);
        else
            Logger.Warn("RestorePurchases FAIL. Not initialized.");
    }

    public void OnInitializeFailed(string reason)
    {
        Logger.Warn("OnInitializeFailed InitializationFailureReason: {0}", reason);
        _initCompletionSource?.TrySet(false);
    }

    public void OnInitialized()
    {
        Logger.Debug("OnInitialized: PASS");
        // Set before the completion below, so whoever awaits Initialize finds the store ready.
        IsInitialized = true;
        if (_sdk.Products is [var first, ..])
            _analyticsService.SetCurrencyCode(first.IsoCurrencyCode);
        // Products that are not in the balance are skipped.
        foreach (var product in _sdk.Products)
            if (GetProduct(product.Id) is { } record)
            {
                record.IsAvailable = true;
                record.Currency = product.IsoCurrencyCode;
                record.Price = product.Price;
            }
        _initCompletionSource?.TrySet(true);
        // Not awaited, since the replays first wait for the player's data to load.
        TaskRunner.Run(ContinuePendingPurchases());
    }

    /// <summary>False for a payment of an earlier purchase, which the store may deliver at any time.</summary>
    private bool IsAwaited(Product product) => _purchaseCompletionSource != null && _productId == product.Id;

    private Product? FindSdkProduct(string id) => _sdk.Products.FirstOrDefault(product => product.Id == id);

    private void RegisterProducts()
    {
        // For rows that share a SKU, the first one creates the record.
        var currencies = _balanceService.Currencies.Rows.Values.Where(currency => currency.IsIAP()).ToList();
        foreach (var currency in currencies)
            _products.TryAdd(currency.SKU, new(currency.SKU));
        _sdk.Initialize(currencies.Select(currency => (currency.SKU, (ProductType)currency.ProductType)), this);
    }

    /// <summary>Starts the purchase in the SDK and returns null, or returns why it cannot start.</summary>
    private StoreResponse? PurchaseProductInternal(string productId)
    {
        if (!IsInitialized)
        {
            Logger.Debug("BuyProductID failed Store Unreachable");
            return StoreResponse.StoreUnreachable;
        }
        if (FindSdkProduct(productId) is not { } product)
            return StoreResponse.UnknownItem;
        // With TestStore, for example, a product that has no listed price ends here as
        // ProductUnavailable.
        if (!product.IsPurchasable)
            return StoreResponse.ProductUnavailable;
        Logger.Debug("PurchaseProductInternal started: '{0}'", productId);
        // The outcome arrives later through ProcessPurchase or OnPurchaseFailed.
        _sdk.InitiatePurchase(product);
        return null;
    }
}
