using Korvat.Analytics;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Korvat.MicroTransaction;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GUI;

namespace Talvo;

/// <summary>Base class of services that sell balance rows.</summary>
public abstract partial class BuyableService : IService
{
    protected ConnectionChecker _connectionChecker = null!;
    protected IHttpService _httpService = null!;
    protected BalanceService _balanceService = null!;
    protected TimeService _timeService = null!;
    protected GUIService _guiService = null!;
    protected MicroTransactionService _microTransactionService = null!;
    protected UserService _userService = null!;
    protected AnalyticsService _analyticsService = null!;
    protected LocalizationService _localizationService = null!;
    protected UserEvents _userEvents = null!;

    /// <summary>Raised with each request of this service that succeeded.</summary>
    public Dispatch<PostRequest> InventoryTransactionSuccess { get; } = new();

    /// <summary>The localization key that the message about a rejected purchase adds to the server's reason, or null.</summary>
    protected virtual string? FailureTextId => null;

    public virtual void Initialize() => Init();

    /// <param name="priceIndex">0 for the first price, 1 for the second.</param>
    /// <param name="payment">The payment in the platform's store, or null if the price needs none.</param>
    public abstract Task<KorvatWebResponse> Buy(
        BuyableBalanceData data,
        int priceIndex,
        DateTime purchaseStartTime,
        int amount,
        PurchaseResult? payment
    );

    public abstract Task<KorvatWebResponse> Upgrade(BuyableBalanceData data, int priceIndex);

    protected virtual void Init()
    {
        _connectionChecker = ServiceLocator.Get<ConnectionChecker>();
        _httpService = ServiceLocator.Get<IHttpService>();
        _balanceService = ServiceLocator.Get<BalanceService>();
        _timeService = ServiceLocator.Get<TimeService>();
        _guiService = ServiceLocator.Get<GUIService>();
        _microTransactionService = ServiceLocator.Get<MicroTransactionService>();
        _userService = ServiceLocator.Get<UserService>();
        _analyticsService = ServiceLocator.Get<AnalyticsService>();
        _localizationService = ServiceLocator.Get<LocalizationService>();
        _userEvents = EventLocator.Find<UserEvents>();
        _httpService.OnResponseArrived.AddListener(OnHTTPResponseArrived);
    }

    protected virtual Task OnHTTPResponseArrived(KorvatWebResponse response) => Task.CompletedTask;

    protected async Task<KorvatWebResponse> PostAsync(PostRequest request, params object?[] returnParams)
    {
        var response = await _httpService.Send(request, returnParams);
        if (response.Success)
            InventoryTransactionSuccess.Raise(request);
        return response;
    }

    /// <summary>Creates the body of a buy request.</summary>
    protected static JObject CreateBuyBody(uint id, int priceIndex, int amount, PurchaseResult? payment)
    {
        JObject body = new()
        {
            [ServerFields.REFERENCE] = id,
            [ServerFields.PRICE_INDEX] = priceIndex,
            [ServerFields.AMOUNT] = amount,
        };
        AddIAPDatas(body, payment);
        return body;
    }

    /// <summary>Posts to an inventory endpoint. Response listeners receive the row's id as the return parameter.</summary>
    protected Task<KorvatWebResponse> Post(string endpoint, JObject body, uint id) =>
        PostAsync(GameRequests.Create(ServerEndpointGroups.INVENTORY, endpoint, body), id);

    /// <summary>Adds the ids with which the server verifies the store payment.</summary>
    protected static void AddIAPDatas(JObject body, PurchaseResult? payment)
    {
        if (payment == null)
            return;
        body[ServerFields.ID] = payment.PurchaseId;
        body[ServerFields.PURCHASE_TRANSACTION_ID] = payment.TransactionId;
    }
}
