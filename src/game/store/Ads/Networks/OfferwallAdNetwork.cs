/*
 * Connects to the offerwall SDK, loads content for one placement and turns the SDK's callbacks
 * into the result of Show. Init must run first, since it picks the placement and requests the
 * first content. When the wall is dismissed, the next content is requested so that another show
 * can follow.
 */
using Korvat.Core;
using Korvat.Logging;
using Talvo.Definitions;

namespace Talvo.Ads.Networks;

/// <summary>Shows the offerwall of an offerwall SDK. Earned currency is only logged.</summary>
public sealed class OfferwallAdNetwork(IOfferwallSdk sdk) : IAdNetwork, IOfferwallListener
{
    private static readonly ILog Logger = LogSystem.GetLogger<MediationAdNetwork>();

    private readonly PendingShow _show = new();

    /// <summary>Null until <see cref="Init"/>.</summary>
    private string? _placement;

    public string UserId { get; set; } = "";

    /// <summary>Unused; the placement is chosen by the age in the player's data.</summary>
    public int UserAge { get; set; } = MediationAdNetwork.ChildAgeLimit;
    public string Name => sdk.Name;

    public void Init()
    {
        sdk.Connect(this);
        var player = ServiceLocator.Find<UserService>()?.Me;
        if (player != null)
            sdk.SetUserId($"{player.ID}");
        // Without a player the comparison with null is false, so the COPPA placement is used, as
        // for an age of 12; an age of 13 gives the other.
        _placement = player?.Age >= MediationAdNetwork.ChildAgeLimit ? AdPlacements.TAPJOY_OFFERWALL : AdPlacements.TAPJOY_OFFERWALL_COPPA;
        Logger.Debug("Offerwall placement: {0}", _placement);
        sdk.CreatePlacement(_placement);
        sdk.RequestContent();
    }

    public void Cache(AdType adType) { }

    public bool IsAvailable(AdType adType, string? placement)
    {
        if (adType != AdType.Offerwall || _placement == null)
            return false;
        // Asks for the content again, but the return value is the state right now, so a later
        // check may be the first to give true.
        if (!sdk.IsContentReady && sdk.IsContentAvailable)
            sdk.RequestContent();
        return sdk.IsContentReady;
    }

    public async Task<AdState> Show(AdType adType, string? placement)
    {
        if (adType != AdType.Offerwall || _show.IsPending)
            return AdState.Failed;
        return _placement != null && sdk.IsContentReady ? await _show.Run(sdk.ShowContent) : AdState.NoAdsAvailable;
    }

    public void SetConsent(bool consent) => sdk.SetUserConsent(consent ? "1" : "0");

    public void OnFocusChange(bool pause) { }

    public void OnConnected()
    {
        // An id set on this network is sent only once the SDK reports its connection.
        if (UserId != "")
            sdk.SetUserId(UserId);
    }

    public void OnRequestFailed(string error)
    {
        Logger.Error("HandlePlacementFailure({0},{1})", _placement, error);
        sdk.RequestContent();
        _show.Complete(AdState.Failed);
    }

    public void OnContentDismissed()
    {
        Logger.Debug("HandlePlacementDismiss({0})", _placement);
        sdk.RequestContent();
        _show.Complete(AdState.Success);
    }

    public void OnVideoCompleted()
    {
        Logger.Debug("HandleVideoComplete({0})", _placement);
        // Decides the result before the wall is closed; a later dismissal then only requests new
        // content.
        _show.Complete(AdState.Success);
    }

    public void OnEarnedCurrency(string currency, int amount) => Logger.Debug("HandleEarnedCurrency({0},{1})", currency, amount);
}
