using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>
/// Server time in UTC, used by all date rules. It advances from the last time that the server sent, so changes of the device clock do not
/// affect it. Before the first response it is the device time. Constant within a frame.
/// </summary>
public class TimeService : IService, ILateUpdatable
{
    /// <summary>The latest time from the server, and the real time at which it arrived.</summary>
    private (DateTime Time, double ReceivedAt)? _received;
    private IHttpService _httpService = null!;
    private FrameScheduler _frameScheduler = null!;
    private DateTime _cachedServerTime = DateTime.MinValue;
    private bool _hasCachedTime;

    /// <summary>True if the server has sent its time since the application last lost focus.</summary>
    public bool HasValidTime { get; set; }

    public void Initialize()
    {
        HasValidTime = false;
        _httpService = ServiceLocator.Get<IHttpService>();
        _httpService.OnResponseArrived.AddListener(ServerTimeArrived);
        _frameScheduler = ServiceLocator.Get<FrameScheduler>();
        _frameScheduler.ScheduleLate(this);
    }

    public void LateTick(float dt) => _hasCachedTime = false;

    public DateTime GetServerTime()
    {
        if (_received is not { } last)
            return Clock.UtcNow;
        if (!_hasCachedTime)
            _cachedServerTime = last.Time.AddSeconds(Clock.RealTime - last.ReceivedAt);
        _hasCachedTime = true;
        return _cachedServerTime;
    }

    /// <summary>Ignores values of 0 or less, which mean a missing time.</summary>
    public void SetServerTime(long serverTimeTicks)
    {
        if (serverTimeTicks > 0)
            SetServerTime(new DateTime(serverTimeTicks, DateTimeKind.Utc));
    }

    public void SetServerTime(DateTime serverTime)
    {
        _received = (serverTime, Clock.RealTime);
        HasValidTime = true;
    }

    /// <summary>Server time minus device time; zero if the server time is not valid.</summary>
    public TimeSpan GetServerTimeDiff() => HasValidTime ? GetServerTime() - Clock.UtcNow : TimeSpan.Zero;

    public void InvalidateServerTime() => HasValidTime = false;

    /// <summary>
    /// Requests the server time if it is not valid. If the request fails, the time advances from the last valid one. No request is sent
    /// before the handshake.
    /// </summary>
    public async Task<DateTime> GetServerTimeAsync()
    {
        if (!HasValidTime && !string.IsNullOrEmpty(_httpService.DefaultHostHeader))
        {
            var response = await _httpService.Send(group: null, ServerEndpoints.GET_SERVER_TIME, new());
            if (response.GetJson() is { } json)
                SetServerTime(json[ServerFields.SERVER_TIME].AsLong(0));
        }
        return GetServerTime();
    }

    public async Task<TimeSpan> GetServerTimeDiffAsync()
    {
        if (!HasValidTime)
            await GetServerTimeAsync();
        return GetServerTimeDiff();
    }

    /// <summary>True if the current server date differs from the given date.</summary>
    public bool IsOtherDay(DateTime dateTime) => GetServerTime().Date != dateTime.Date;

    public bool IsIntervalPassed(DateTime dateTime, int seconds) => GetServerTime() >= dateTime.AddSeconds(seconds);

    /// <summary>Logs an invalid time instead of throwing, so that later listeners still get the response.</summary>
    private Task ServerTimeArrived(KorvatWebResponse response)
    {
        if (response.GetJson()?.TryGetValue(ServerFields.SERVER_TIME, out var time) != true)
            return Task.CompletedTask;
        if (time is JString && time.AsLong() is { } ticks)
            SetServerTime(ticks);
        else
            Log.Error("Invalid server time: {0}", time);
        return Task.CompletedTask;
    }
}
