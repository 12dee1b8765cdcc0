/*
 * Checks the analytics service through providers that record what they are given: which events and
 * properties reach them, how the installation id and play time outlast a service instance, and how
 * purchase hashes and screen visits behave. Simulated time moves only through Run, whose seconds
 * are per frame. A second AnalyticsService in a test stands for a restart, so what it knows must
 * come from stored values.
 */
using Korvat.Analytics;
using Korvat.Core;
using Korvat.GUI.Engine;

namespace Korvat.Tests;

public sealed class AnalyticsServiceTests : ServiceTest
{
    private readonly AnalyticsService _analytics;
    private readonly RecordingProvider _provider = new();

    public AnalyticsServiceTests() => _analytics = new();

    [Fact]
    public void An_event_goes_to_every_provider_with_the_common_properties()
    {
        var second = new GreedyProvider();
        _analytics.AddProviders([_provider, second]);
        _analytics.SetProperty("UserID", "7");
        _analytics.SetProperty("Environment", "live");
        // An empty value takes the property out of later events, yet is still passed on to the
        // greedy provider. An empty name is ignored altogether.
        _analytics.SetProperty("Environment", "");
        _analytics.SetProperty("", "nothing");

        _analytics.TrackEvent("Start", new() { ["level"] = 1 });
        _analytics.TrackEvent("Empty", null);
        _analytics.TrackEvent<GreedyProvider>("Own", null);

        string[] all = ["""Start {"level":1,"UserID":"7","PlayTimeInMinutes":"0"}""", """Empty {"UserID":"7","PlayTimeInMinutes":"0"}"""];
        Assert.Equal(all, _provider.Events);
        Assert.Equal([.. all, """Own {"UserID":"7","PlayTimeInMinutes":"0"}"""], second.Events);
        Assert.Empty(_provider.Properties);
        Assert.Equal(["UserID=7", "Environment=live", "Environment="], second.Properties);
        // A second provider of the same type is refused, although the derived GreedyProvider was
        // accepted beside its base type.
        Assert.Throws<ArgumentException>(() => _analytics.AddProvider(new RecordingProvider()));
        var exception = Assert.Throws<InvalidOperationException>(() => new AnalyticsService().TrackEvent<RecordingProvider>("Own", null));
        Assert.Equal($"analytics provider not started/implemented: {nameof(RecordingProvider)}", exception.Message);
    }

    [Fact]
    public void The_installation_keeps_its_id()
    {
        _analytics.AddProvider(_provider);
        // A provider added before Initialize gets the id only then; one added afterwards must work
        // too, as the second service shows.
        Assert.Null(_provider.CustomUserId);
        _analytics.Initialize();
        var later = new AnalyticsService();
        later.Initialize();
        later.AddProvider(new GreedyProvider());

        Assert.True(Guid.TryParse(_provider.CustomUserId, out _));
        Assert.Equal(_provider.CustomUserId, later.GetAnalyticsIdentifier());
        Assert.Equal(_provider.CustomUserId, later.GetAnalyticsIdentifier<GreedyProvider>());
    }

    [Fact]
    public void Play_time_is_counted_once_also_over_restarts_inside_the_program()
    {
        _analytics.Initialize();
        Play(minutes: 3);
        // Gaining focus stores nothing. Only a pause does, and the second pause must not add the
        // same 3 minutes again.
        _analytics.OnFocusChange(pause: false);
        Assert.Equal(0, _analytics.GetMinutesPlayedFromPlayerPref());
        _analytics.OnFocusChange(pause: true);
        _analytics.OnFocusChange(pause: true);
        Assert.Equal(3, _analytics.GetMinutesPlayedFromPlayerPref());

        var restarted = new AnalyticsService();
        restarted.Initialize();
        Play(minutes: 2);
        restarted.OnApplicationQuit();
        // The 3 stored minutes plus the 2 played under the new service.
        Assert.Equal(5, restarted.GetMinutesPlayedFromPlayerPref());

        restarted.SetMinutesPlayed(100);
        // The lower value must not win: the event below reports 102, the 100 set before plus the 2
        // minutes of this service.
        restarted.SetMinutesPlayed(50);
        restarted.AddProvider(_provider);
        restarted.TrackEvent("x", null);
        Assert.Equal("""x {"PlayTimeInMinutes":"102"}""", Assert.Single(_provider.Events));

        // 600 frames of 0.1 s make one minute.
        static void Play(int minutes) => Run(frames: minutes * 600, seconds: 0.1f);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_restart_keeps_the_play_time_unless_it_was_reset(bool resets, int expected)
    {
        ServiceLocator.Bind(_analytics);
        // 61 seconds, one more than needed for a full minute.
        Run(frames: 610, seconds: 0.1f);
        if (resets)
            _analytics.ResetMinutesPlayed();

        // Flushing must make the bound service store its time, since the value is read only
        // afterwards.
        ServiceLocator.Flush();

        Assert.Equal(expected, _analytics.GetMinutesPlayedFromPlayerPref());
    }

    [Fact]
    public void A_purchase_hash_is_kept_until_it_is_consumed()
    {
        Assert.Null(_analytics.GetPurchaseHash(keepHash: true));
        var hash = _analytics.GeneratePurchaseHash();

        Assert.Equal(32, hash.Length);
        Assert.Equal(hash, _analytics.GetPurchaseHash(keepHash: true));
        // This call still returns the hash but clears it, so the next one finds null.
        Assert.Equal(hash, _analytics.GetPurchaseHash(keepHash: false));
        Assert.Null(_analytics.GetPurchaseHash(keepHash: false));

        _analytics.SetUserID("7");
        Assert.NotEqual(hash, _analytics.GeneratePurchaseHash());
    }

    [Fact]
    public void Screen_visits_are_reported_to_the_currently_bound_service()
    {
        var tracker = new GUIAnalyticsTracker();
        tracker.Opened("GUIHome");
        Run(frames: 5, seconds: 1);
        tracker.Opened("GUIStore");
        tracker.Opened("GUINews");
        Run(frames: 2, seconds: 1);
        // Bound only after the screens were opened, so the tracker has to look the service up when
        // it reports.
        ServiceLocator.Bind(_analytics);
        _analytics.AddProvider(_provider);

        tracker.Closed("GUINews");
        tracker.Closed("GUIHome");
        tracker.Closed("GUIStore");
        tracker.ResetCounters();
        tracker.Opened("GUINews");
        tracker.Closed("GUINews");

        // GUIHome was open for 5 + 2 seconds and GUINews for 2. After ResetCounters the visit
        // number starts again at 1. GUIStore gives a warning and no event.
        Assert.Equal(
            ["GUINews 2 2", "GUIHome 7 2", "GUINews 0 1"],
            _provider.Data.Select(data => $"{data["Name"].AsString()} {data["VisitDuration"].AsInt()} {data["VisitNumber"].AsInt()}")
        );
        Assert.Contains("Warn: gui analytics info GUIStore not found", TakeLog());
    }

    private sealed class GreedyProvider : RecordingProvider
    {
        /// <summary>
        /// Makes the service pass each property on to this provider, which the first test contrasts
        /// with the plain RecordingProvider.
        /// </summary>
        public override bool NeedsCustomDataForInternalEvents => true;
    }
}
