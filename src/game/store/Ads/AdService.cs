/*
 * Routes requests to cache, check and show ads to networks kept under their concrete class, and
 * claims rewards from the server. Initialize loads the services and the stored consent, so it
 * comes before AddNetwork, which passes that consent on. A show goes through ShowOn, which raises
 * the events around it, and then through TrackShow, which reports to analytics. Showing grants
 * nothing by itself; the caller claims the reward with GetAdvertisementReward.
 */
using Korvat.Analytics;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Stage;
using Talvo.AdvertisementCallback;
using Talvo.Definitions;

namespace Talvo.Ads;

/// <summary>Shows ads through the registered networks, which are asked in registration order, and claims the rewards for videos.</summary>
public class AdService : IService
{
    private static readonly ILog Logger = LogSystem.GetLogger<AdService>();

    private readonly OrderedDictionary<Type, IAdNetwork> _networks = [];
    private IHttpService _httpService = null!;
    private AnalyticsService _analyticsService = null!;
    private bool _consent = true;

    /// <summary>Raised with the server's verdict on a claimed bonus. Video revives raise neither bonus event.</summary>
    public Dispatch<bool> BonusRewardSuccess { get; } = new();
    public Dispatch<KorvatWebResponse> BonusRewardFailed { get; } = new();

    /// <summary>Raised around the show of each network that is asked.</summary>
    public Dispatch BeforeShowAd { get; } = new();
    public Dispatch AfterShowAd { get; } = new();
    public bool InterStitialsDisabledForTutorial { get; set; }

    public void Initialize()
    {
        _httpService = ServiceLocator.Get<IHttpService>();
        _analyticsService = ServiceLocator.Get<AnalyticsService>();
        Logger.Info("AdService Initialize");
        // A preference that was never stored reads as 1, which counts as consent.
        _consent = Preferences.GetInt(PlayerPrefKeys.AD_GDPR_CONSENT, 1) == 1;
    }

    /// <exception cref="ArgumentException">A network of the same class is already registered.</exception>
    public void AddNetwork(IAdNetwork network)
    {
        // Add comes first because it throws for a duplicate class, before that network is touched.
        // Consent is set before Init so that the network starts with the player's choice.
        _networks.Add(network.GetType(), network);
        network.SetConsent(_consent);
        network.Init();
    }

    public void AddNetworks(List<IAdNetwork> networks) => networks.ForEach(AddNetwork);

    public void Cache(AdType adType) => ForEachNetwork(network => network.Cache(adType));

    public void Cache<T>(AdType adType)
        where T : IAdNetwork => Find<T>()?.Cache(adType);

    /// <summary>
    /// Stops at the first network with an ad, so later ones are not asked. A check can change a
    /// network's state: EditorAdNetwork counts the checks for the energy placement, where its limit
    /// of 5 gives true four times and false from the fifth on.
    /// </summary>
    public bool IsAdAvailable(AdType adType, string? placement) => _networks.Values.Any(network => network.IsAvailable(adType, placement));

    public bool IsAdAvailable<T>(AdType adType, string? placement)
        where T : IAdNetwork => Find<T>()?.IsAvailable(adType, placement) == true;

    public bool IsNetworkAvailable<T>()
        where T : IAdNetwork => Find<T>() != null;

    /// <summary>Asks each network to show, even one without an ad, and stops after the first that had one.</summary>
    public async Task<AdState> Show(AdType adType, string? placement)
    {
        if (IsDisabled(adType))
            return AdState.AdsDisabledForTutorial;
        var (state, provider) = (AdState.NoAdsAvailable, "");
        foreach (var network in _networks.Values)
        {
            // Read before the show, because showing can use up the ad and change the answer. With
            // two networks of which only the second has an ad, both are asked and the second's
            // state is returned. A network that had an ad ends the loop even if its show fails.
            var isAvailable = network.IsAvailable(adType, placement);
            (state, provider) = (await ShowOn(network, adType, placement), network.Name);
            if (isAvailable)
                break;
            Logger.Debug("Video is not available: {0}", network.Name);
        }
        TrackShow(state, placement, provider, adType);
        return state;
    }

    public async Task<AdState> Show<T>(AdType adType, string? placement)
        where T : IAdNetwork
    {
        if (IsDisabled(adType))
            return AdState.AdsDisabledForTutorial;
        if (Find<T>() is not { } network)
            return AdState.AdNetworkUnavailable;
        // Unlike the untyped Show, a network without an ad isn't asked to show, so neither show
        // event is raised.
        var state = network.IsAvailable(adType, placement) ? await ShowOn(network, adType, placement) : AdState.NoAdsAvailable;
        TrackShow(state, placement, network.Name, adType);
        return state;
    }

    /// <summary>Claims the reward for a watched video. Succeeds if the server has verified the claim.</summary>
    /// <param name="transactionLogId">Identifies the run or deal that offered the reward.</param>
    public async Task<InventoryResponse> GetAdvertisementReward(string placement, AdvertisementRewardType type, long transactionLogId)
    {
        JObject body = new()
        {
            [ServerFields.PLACEMENT] = placement,
            [ServerFields.ADVERTISEMENT_REWARD_TYPE] = (int)type,
            [ServerFields.TRANSACTION_LOG_ID] = transactionLogId,
        };
        var response = await _httpService.SendBlocking(ServerEndpointGroups.ADVERTISEMENT, ServerEndpoints.GET_ADVERTISEMENT_REWARD, body);
        var isBonus = type != AdvertisementRewardType.VideoRevive;
        if (!response.Success)
        {
            if (isBonus)
                BonusRewardFailed.Raise(response);
            await response.ShowFailure(LocalizationKeys.FAILEDGETADREWARD);
            return new(false);
        }
        // A response without JSON counts as not verified.
        var isValid = response.GetJson()?[ServerFields.VERIFIED].AsBool() == true;
        if (isBonus)
            BonusRewardSuccess.Raise(isValid);
        // The verdict replaces the Success that Read sets, so an unverified claim returns as
        // failed even though the request itself succeeded.
        return InventoryResponse.Read(response) with { Success = isValid };
    }

    public void OnFocusChange(bool pause) => ForEachNetwork(network => network.OnFocusChange(pause));

    public void SetConsent(bool consent)
    {
        _consent = consent;
        Preferences.SetInt(PlayerPrefKeys.AD_GDPR_CONSENT, consent ? 1 : 0);
        ForEachNetwork(network => network.SetConsent(consent));
    }

    /// <summary>The data of an "AdShow" analytics event.</summary>
    internal static JObject DescribeShow(AdState state, string? placement, string provider, AdType adType) =>
        new()
        {
            ["Result"] = $"{state}",
            ["Placement"] = placement,
            ["AdProvider"] = provider,
            ["AdType"] = $"{adType}",
        };

    private bool IsDisabled(AdType adType) => adType == AdType.Interstitial && InterStitialsDisabledForTutorial;

    /// <summary>
    /// Matches the exact class of the registered object, so an interface or base class as T finds
    /// nothing and gives null.
    /// </summary>
    private IAdNetwork? Find<T>() => _networks.TryGetValue(typeof(T), out var network) ? network : null;

    private void ForEachNetwork(Action<IAdNetwork> action)
    {
        foreach (var network in _networks.Values)
            action(network);
    }

    private async Task<AdState> ShowOn(IAdNetwork network, AdType adType, string? placement)
    {
        BeforeShowAd.Raise();
        try
        {
            // Awaited here rather than returned as a task, so that the catch sees a failure of the
            // show and AfterShowAd comes after its end.
            return await network.Show(adType, placement);
        }
        catch (Exception exception)
        {
            Logger.Error("{0}", exception);
            // The exception leaves Show as well, so no further network is asked and no event is
            // tracked.
            throw;
        }
        finally
        {
            AfterShowAd.Raise();
        }
    }

    /// <summary>Failures are skipped because the networks report their own.</summary>
    private void TrackShow(AdState state, string? placement, string provider, AdType adType)
    {
        // Started and Canceled are reported too, so an ad that was broken off still gives an
        // event.
        if (state is not (AdState.Failed or AdState.NoAdsAvailable or AdState.AdNetworkUnavailable))
            _analyticsService.TrackEvent("AdShow", DescribeShow(state, placement, provider, adType));
    }

    public static class PlayerPrefKeys
    {
        public const string AD_GDPR_CONSENT = "adGDPRConsent";
    }
}
