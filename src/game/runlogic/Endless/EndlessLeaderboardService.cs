/*
 * Finds the open event, joins the player to it and serves its leaderboard, which is reused for up
 * to a minute. GetLeaderboard is the main path: it checks the saved JoinedEvent against the
 * server's time, calls Join if that event is absent or over, then loads and caches the
 * leaderboard. Initialize must run first, because it fetches the services and subscribes to the
 * user events that fill the rewards and drop the joined event.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Stage;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Endless.Model;
using Talvo.Events;

namespace Talvo.GameMode;

/// <summary>Manages the player's participation in endless events: joining, leaderboard, scores and rewards.</summary>
public partial class EndlessLeaderboardService : IService
{
    private static readonly TimeSpan _cacheExpiration = TimeSpan.FromMinutes(1);

    private IHttpService _httpService = null!;
    private BalanceService _balanceService = null!;
    private TimeService _timeService = null!;
    private UserService _userService = null!;
    private EndlessLeaderboardEvents _endlessLeaderboardEvents = null!;
    private JoinedEvent? _joinedEvent;
    private Cache<EndlessLeaderboard> _cache = null!;

    /// <summary>Results that the player has not seen yet, by event id.</summary>
    public Dictionary<uint, EndlessLeaderboardReward> Rewards { get; } = [];
    public EndlessLastScore? LastScore { get; set; }

    /// <summary>Whether scores are submitted; false for a tutorial's first run.</summary>
    public bool EnabledSendScore { get; set; } = true;

    /// <summary>Whether results are shown; false while a tutorial takes precedence.</summary>
    public bool NeedNewResult { get; set; } = true;
    /// <summary>
    /// Read from the preferences on first use and then kept. While nothing is saved, the null is
    /// not remembered, so each access looks again. Loading looks up balance rows, so the balance
    /// must be there first.
    /// </summary>
    public JoinedEvent? JoinedEvent => _joinedEvent ??= JoinedEvent.LoadFromPlayerPrefs();

    public void Initialize()
    {
        _httpService = ServiceLocator.Get<IHttpService>();
        _balanceService = ServiceLocator.Get<BalanceService>();
        _timeService = ServiceLocator.Get<TimeService>();
        _userService = ServiceLocator.Get<UserService>();
        _cache = new(_timeService);
        _endlessLeaderboardEvents = EventLocator.Find<EndlessLeaderboardEvents>();
        var userEvents = EventLocator.Find<UserEvents>();
        userEvents.ProgressInited.AddListener(UserProgressInited);
        // The preference keys are built without a user id, so a new user would otherwise inherit
        // the event of the previous one.
        userEvents.UserChanged.AddListener(ResetJoinedEvent);
    }

    public bool IsJoinedToActiveEvent() => JoinedEvent?.IsActiveEvent(_timeService.GetServerTime()) == true;

    /// <summary>Null if no event is open.</summary>
    public LiveOpsEndlessData? GetActualLiveOpsEndlessData() =>
        _balanceService.LiveOpsEndless.Rows.Values.FirstOrDefault(row => row.IsAvailableInTime(_timeService.GetServerTime()));

    /// <summary>
    /// Both copies must go: with only the field cleared, the next access would load the event from
    /// the preferences again.
    /// </summary>
    public void ResetJoinedEvent()
    {
        JoinedEvent.Reset();
        _joinedEvent = null;
    }

    /// <summary>Joins the open event.</summary>
    public async Task Join()
    {
        if (GetActualLiveOpsEndlessData() is not { } liveOps)
            return;
        // The request below names no event, so the moment at which it is sent matters.
        await WaitIfNearTheEventEnd(liveOps);
        if ((await Send(ServerEndpoints.ENDLESS_EVENT_JOIN, new())).GetJson() is not { } json)
            return;
        // The key is optional. Without it SetRewards must not run, since it would clear the
        // rewards already held.
        if (json.TryGetValue(ServerFields.ENDLESS_REWARDS, out var rewards))
            SetRewards(rewards);
        // Both ids are read before anything is saved, so a response that lacks one throws and
        // leaves the preferences as they were.
        _joinedEvent = JoinedEvent.SaveToPlayerPrefs(Read(ServerFields.EVENT_ID), Read(ServerFields.LEAGUE_ID));

        uint Read(string key) => json[key].AsUint() ?? throw new InvalidDataException($"The join response has no '{key}'.");
    }

    /// <summary>Joins the event first if necessary. Returns null if no event is open or the request fails.</summary>
    public async Task<EndlessLeaderboard?> GetLeaderboard()
    {
        // The event is checked before the cache; otherwise the leaderboard of an ended event could
        // be returned until its minute is over.
        if (IsJoinedToActiveEvent() && _cache.GetCache() is { } cached)
            return cached;
        if (!IsJoinedToActiveEvent())
        {
            await Join();
            // What is cached belongs to the event before the join.
            _cache.ClearCache();
        }
        // A failed load is not cached, so the next call asks the server again.
        if (JoinedEvent is not { } joined || await LoadLeaderboard(joined) is not { } leaderboard)
            return null;
        // The expiry is a point in server time: a leaderboard loaded at 12:00:00 is reused until
        // 12:01:00.
        _cache.SetCache(leaderboard, _timeService.GetServerTime() + _cacheExpiration);
        return leaderboard;
    }

    public async Task<EndlessLeaderboard?> LoadLeaderboard(JoinedEvent joinResult)
    {
        var json = (await Send(ServerEndpoints.ENDLESS_EVENT_LEADERBOARD, new())).GetJson();
        // A response alone is not enough: the joined event and its league must both still be found
        // in the balance.
        if (json is null || joinResult is not { EndlessData: { } liveOps, EndlessLeague: { } league })
        {
            _endlessLeaderboardEvents.LeaderboardArriveFailed.Raise();
            return null;
        }
        // The player's own record is then raised to LastScore if that belongs to this event. A
        // record of 800 with a last score of 950 becomes 950, while a record of 1000 stays.
        var records = json[ServerFields.LEADERBOARD]
            [ServerFields.RECORDS]
            .AsArray()
            .Select(data => new EndlessLeaderboardRecord(data.AsObject()))
            .ToList();
        // The last run may not be in the leaderboard yet.
        if (LastScore is { } last && last.EventId == liveOps.ID && records.Find(record => record.UserId == _userService.Me.ID) is { } own)
            own.SetScore(MathF.Max(own.Score, (float)last.Score), 0);
        EndlessLeaderboard leaderboard = new(league, records, _userService.Me, liveOps);
        _endlessLeaderboardEvents.LeaderboardArriveSuccess.Raise(leaderboard);
        return leaderboard;
    }

    /// <summary>In the last second of an event, waits so that the player joins the next one.</summary>
    public async Task WaitIfNearTheEventEnd(LiveOpsEndlessData liveOps)
    {
        // With 0.4 seconds left it waits 0.4 seconds; with 5 seconds left it continues at once.
        if (liveOps.EndDate - _timeService.GetServerTime() is var left && left < TimeSpan.FromSeconds(1))
            await Wait.RealSeconds((float)left.TotalSeconds);
    }

    private Task<KorvatWebResponse> Send(string endpoint, JObject body) =>
        _httpService.Send(ServerEndpointGroups.ENDLESSEVENT, endpoint, body);
}
