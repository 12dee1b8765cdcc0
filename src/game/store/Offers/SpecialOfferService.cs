using Korvat.Client.Network;
using Korvat.Json;
using Korvat.MicroTransaction;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Events;
using static Talvo.Definitions.ServerFields;

namespace Talvo;

/// <summary>Tracks and sells the player's special offers. It must be created before the player's progress is loaded.</summary>
public class SpecialOfferService : BuyableService
{
    private readonly Dictionary<uint, SpecialOfferServerInfo> _infos = [];
    private SpecialOfferEvents _specialOfferEvents = null!;

    /// <summary>The active offers, by offer id.</summary>
    public IReadOnlyDictionary<uint, SpecialOfferServerInfo> Infos => _infos;

    /// <summary>Tutorials turn this off, so that no starter pack is offered after a rank-up.</summary>
    public bool StarterPackPopupEnabled { get; set; } = true;

    protected override string FailureTextId => LocalizationKeys.FAILEDBUYINGSPECOFFER;

    public SpecialOfferServerInfo? GetInfo(uint bundleId) => _infos.Values.FirstOrDefault(info => info.BundleData.ID == bundleId);

    public SpecialOfferData? GetSpecialOfferData(uint id) => _balanceService.SpecialOffer[id];

    /// <summary>Whether the row's own end date, if it has one, has passed.</summary>
    public bool IsEnded(SpecialOfferData offer) => offer.EndDate > DateTime.MinValue && _timeService.GetServerTime() > offer.EndDate;

    /// <summary>Counts a purchase, and removes the offer when none are left.</summary>
    public void IncreasePaidAmount(uint specialOfferId)
    {
        if (!_infos.TryGetValue(specialOfferId, out var info) || info.IsUnlimited())
            return;
        info.Buy();
        if (!info.IsAvailable())
            _infos.Remove(specialOfferId);
    }

    public override async Task<InventoryResponse> CheckAndBuy(BuyableBalanceData data, int priceIndex, int amount, bool needRewardPopup)
    {
        if (GetInfo(data.ID) is not { } info || FindRejectionKey(info) is not { } key)
            return await base.CheckAndBuy(data, priceIndex, amount, needRewardPopup);
        await _guiService.PopupMessage(_localizationService.Localize(key), needCloseButton: true);
        return new(false);
    }

    public override async Task<KorvatWebResponse> Buy(
        BuyableBalanceData data,
        int priceIndex,
        DateTime purchaseStartTime,
        int amount,
        PurchaseResult? payment
    )
    {
        var response = await Post(ServerEndpoints.BUY_SPECIAL_OFFER, CreateBuyBody(data.ID, priceIndex, amount, payment), data.ID);
        if (response.Success)
            CountPurchase(data);
        return response;
    }

    public override Task<KorvatWebResponse> Upgrade(BuyableBalanceData data, int priceIndex) =>
        throw new NotImplementedException("Special offers cannot be upgraded.");

    protected override void Init()
    {
        base.Init();
        _specialOfferEvents = EventLocator.Find<SpecialOfferEvents>();
        _userEvents.ProgressInited.AddListener(this, OnDataArrived);
        _userEvents.RefreshUserData.AddListener(this, OnDataArrived);
    }

    /// <summary>An offer that was paid must not be on sale while its delivery is pending.</summary>
    protected override void OnDeliveryDelayed(BuyableBalanceData data) => CountPurchase(data);

    private void CountPurchase(BuyableBalanceData data)
    {
        IncreasePaidAmount(((BundleData)data).SpecialOfferId);
        _specialOfferEvents.DataArrived.Raise();
    }

    /// <summary>The localization key of the reason why the offer cannot be bought, or null if it can.</summary>
    private string? FindRejectionKey(SpecialOfferServerInfo info)
    {
        if (IsEnded(info.SpecialOfferData) || !info.IsAvailableInTime(_timeService.GetServerTime()))
            return LocalizationKeys.SPECIALOFFERNA;
        return info.IsBuyCountUnderLimit() ? null : LocalizationKeys.SPECIALOFFERCOLLECTED;
    }

    private void OnDataArrived(long userId, JObject data)
    {
        if (data[SPECIAL_OFFERS] is not JArray offers)
            return;
        _infos.Clear();
        foreach (var json in offers)
            if (
                GetSpecialOfferData(json[SPECIAL_OFFER_ID]) is { } offer
                && _balanceService.Bundles[(uint)json[BUNDLE_ID]] is { } bundle
                && json[START_TIME].AsDate() is { } start
                && json[END_TIME].AsDate() is { } end
                && end > _timeService.GetServerTime()
            )
                _infos.TryAdd(offer.ID, new(offer, bundle, json[COUNT], start, end));
        _specialOfferEvents.DataArrived.Raise();
    }
}
