/*
 * Follows an ad from the call of Show to its final state, its analytics event and its logged
 * errors. AdService hands the request to a network, here mostly a MediationAdNetwork around
 * ScriptedSdk, which shows nothing and never answers by itself. A test therefore holds an open
 * task after Show, plays the SDK's part by calling the listener and then finishes the task. Other
 * tests cover the choice between networks, consent, rejected rewards and a network that throws.
 */
using Korvat.Analytics;
using Korvat.Core;
using Talvo.Ads;
using Talvo.Ads.Networks;
using Talvo.AdvertisementCallback;
using Talvo.GUI;

namespace Talvo.Tests.Store;

public sealed class AdTests : StoreServiceTest
{
    private readonly ScriptedSdk _sdk = new();
    private readonly AdService _ads;

    public AdTests()
    {
        // The service has to be in the locator because TalvoAdProvider is made without being
        // handed one.
        _ads = Bind(new AdService());
        _ads.AddNetwork(new MediationAdNetwork(_sdk));
    }

    /// <summary>
    /// Each row holds the ad type, the callback sent before the ad closes, the final state and the
    /// reported "Result". A null result means that no event is tracked, as for an interstitial that
    /// fails to load. Codes 509 and 520 both end as Failed, but 509 is reported as NoAdsAvailable.
    /// The last row sends nothing, so closing alone means Canceled.
    /// </summary>
    public static TheoryData<AdType, Action<IMediationListener>, AdState, string?> Callbacks =>
        new()
        {
            { AdType.Rewarded, sdk => sdk.OnRewardedVideoEnded(), AdState.Success, "Success" },
            { AdType.Rewarded, sdk => sdk.OnRewardedVideoOpened(), AdState.Started, "Started" },
            { AdType.Rewarded, sdk => sdk.OnShowFailed(AdType.Rewarded, 509, ""), AdState.Failed, "NoAdsAvailable" },
            { AdType.Rewarded, sdk => sdk.OnShowFailed(AdType.Rewarded, 520, ""), AdState.Failed, "Failed" },
            { AdType.Interstitial, sdk => sdk.OnInterstitialLoadFailed(526, ""), AdState.Failed, null },
            { AdType.Offerwall, sdk => sdk.OnOfferwallCredited(), AdState.OfferwallCreditsReceived, "OfferwallCreditsReceived" },
            { AdType.Offerwall, _ => { }, AdState.Canceled, "Canceled" },
        };

    [Theory]
    [MemberData(nameof(Callbacks))]
    public void The_first_completing_callback_decides_and_is_reported_once(
        AdType type,
        Action<IMediationListener> callback,
        AdState state,
        string? reported
    )
    {
        var show = _ads.Show(type, "Here");
        // A second request fails at once while the first is open. It adds neither an event nor an
        // error, or the counts below would be off.
        Assert.Equal(AdState.Failed, Finish(_ads.Show(type, "Here")));

        callback(_sdk.Listener);
        // Closing comes after the callback and must not replace the state which that has set.
        _sdk.Listener.OnClosed(type);

        Assert.Equal(state, Finish(show));
        // SingleOrDefault throws if two events were tracked. With none it gives a default tuple
        // whose Data is null, which matches the rows that expect null.
        Assert.Equal(reported, Events.SingleOrDefault().Data?["Result"].AsString());
        Assert.Equal(state == AdState.Failed ? 1 : 0, TakeErrors().Length);
    }

    [Fact]
    public void A_video_that_cannot_be_shown_ends_as_if_the_player_had_closed_it()
    {
        var ads = new AdService();
        ads.Initialize();
        ads.AddNetwork(new MediationAdNetwork(new PlaceholderVideoSdk()));
        ServiceLocator.Release<GUIService>();

        var show = ads.Show(AdType.Rewarded, "Here");

        Assert.NotEqual(AdState.Success, Finish(show));
        // The error may arrive after the show has ended, so the test waits for it, ten seconds at
        // most.
        Assert.True(SpinWait.SpinUntil(() => TakeErrors().Length == 1, TimeSpan.FromSeconds(10)));
    }

    [Fact]
    public void A_network_without_an_ad_is_followed_by_the_next()
    {
        // Networks are tried in the order they were added. The capped placement leaves the first
        // without an ad, so the editor network gets its turn.
        _ads.AddNetwork(new EditorAdNetwork());

        var show = _ads.Show(AdType.Rewarded, ScriptedSdk.CappedPlacement);
        // A late close from the network that was passed over must not end the ad of the other one.
        _sdk.Listener.OnClosed(AdType.Rewarded);

        Assert.Equal(AdState.Success, Finish(show));
        Assert.Equal("Editor", Assert.Single(Events).Data["AdProvider"].AsString());
        // Asking for a network by type allows no fallback: the capped one has no ad although the
        // editor network has, and one that was never added is unavailable.
        Assert.Equal(AdState.NoAdsAvailable, Finish(_ads.Show<MediationAdNetwork>(AdType.Rewarded, ScriptedSdk.CappedPlacement)));
        Assert.Equal(AdState.AdNetworkUnavailable, Finish(_ads.Show<OfferwallAdNetwork>(AdType.Offerwall, null)));
    }

    [Fact]
    public void The_tutorial_disables_only_interstitials()
    {
        _ads.InterStitialsDisabledForTutorial = true;

        Assert.Equal(AdState.AdsDisabledForTutorial, Finish(_ads.Show(AdType.Interstitial, null)));
        // The rewarded ad did start: its task stays open because no callback has been sent.
        Assert.False(_ads.Show(AdType.Rewarded, null).IsCompleted);
    }

    [Fact]
    public void A_withdrawn_consent_reaches_the_networks_of_later_sessions()
    {
        // The refusal reaches the network that is already there and is also stored, since a new
        // service passes it to its own SDK.
        _ads.SetConsent(false);
        var (ads, sdk) = (new AdService(), new ScriptedSdk());

        ads.Initialize();
        ads.AddNetwork(new MediationAdNetwork(sdk));

        Assert.Equal((false, false), (_sdk.Consent, sdk.Consent));
    }

    /// <summary>
    /// Both rewards show one message when the server rejects them, but only CompleteLevel raises
    /// BonusRewardFailed.
    /// </summary>
    [Theory]
    [InlineData(AdvertisementRewardType.CompleteLevel, 1)]
    [InlineData(AdvertisementRewardType.VideoRevive, 0)]
    public void A_rejected_reward_shows_an_error_and_only_a_bonus_raises_the_event(AdvertisementRewardType type, int events)
    {
        var raised = 0;
        _ads.BonusRewardFailed.AddListener(_ => raised++);
        Server.Rejected.Add("advertisement/advertisement_reward");

        Assert.False(Finish(_ads.GetAdvertisementReward("Here", type, 7)).Success);

        Assert.Equal((events, 1), (raised, Gui.TakeMessages().Length));
    }

    [Fact]
    public void A_network_that_throws_ends_the_presentation_and_restores_analytics_sessions()
    {
        _sdk.Throws = true;

        // An exception in the SDK's Show does not reach the caller. It counts as a network without
        // an ad, and leaves two logged errors but no message for the player.
        Assert.Equal(AdState.NoAdsAvailable, Finish(new TalvoAdProvider().ShowAd(AdType.Rewarded, "Here")));

        Assert.Equal(2, TakeErrors().Length);
        Assert.Empty(Gui.TakeMessages());
        Assert.True(KorvatAnalytics.SharedInstance.RequiresNewSession);
    }

    private sealed class ScriptedSdk : IMediationSdk
    {
        public const string CappedPlacement = "Capped";

        /// <summary>
        /// Filled by Init, so a network must have been added before a test sends callbacks through
        /// it.
        /// </summary>
        public IMediationListener Listener { get; private set; } = null!;
        /// <summary>
        /// Starts as true, so that false proves that SetConsent was called.
        /// </summary>
        public bool Consent { get; private set; } = true;
        public bool Throws { get; set; }
        public string Name => "Scripted";

        public void Init(IMediationListener listener, string userId, bool isChildDirected) => Listener = listener;

        public void LoadInterstitial() { }

        public bool IsReady(AdType adType) => true;

        public bool IsCapped(AdType adType, string placement) => placement == CappedPlacement;

        public void Show(AdType adType, string? placement)
        {
            if (Throws)
                throw new InvalidOperationException();
        }

        public void SetConsent(bool consent) => Consent = consent;

        public void OnApplicationPause(bool pause) { }
    }
}
