using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>
/// The clock that every rule about dates goes by. It is the server's, as far as the server has told it, else the machine's;
/// all times are UTC. Within a frame it stands still.
/// </summary>
public class TimeService : IService, ILateUpdatable
{
    /// <summary>The server's clock minus the machine's, in ticks.</summary>
    private long _timeDiff;
    private IHttpService _httpService = null!;
    private FrameScheduler _frameScheduler = null!;
    private DateTime _cachedServerTime = DateTime.MinValue;
    private bool _hasCachedTime;

    /// <summary>Whether the server has told its time since the game was last away.</summary>
    public bool HasValidTime { get; set; }

    public void Initialize()
    {
        HasValidTime = false;
        _httpService = ServiceLocator.Find<IHttpService>()!;
        _httpService.OnResponseArrived.AddListener(ServerTimeArrived);
        _frameScheduler = ServiceLocator.Find<FrameScheduler>()!;
        _frameScheduler.ScheduleLate(this);
    }

    public void LateTick(float dt) => _hasCachedTime = false;

    public DateTime GetServerTime()
    {
        if (!HasValidTime)
            return Clock.UtcNow;
        if (!_hasCachedTime)
            _cachedServerTime = Clock.UtcNow.AddTicks(_timeDiff);
        _hasCachedTime = true;
        return _cachedServerTime;
    }

    /// <summary>Nothing for 0 or less, which stands for a missing time.</summary>
    public void SetServerTime(long serverTimeTicks)
    {
        if (serverTimeTicks > 0)
            SetServerTime(new DateTime(serverTimeTicks, DateTimeKind.Utc));
    }

    public void SetServerTime(DateTime serverTime)
    {
        _timeDiff = (serverTime - Clock.UtcNow).Ticks;
        HasValidTime = true;
    }

    public TimeSpan GetServerTimeDiff() => HasValidTime ? new(_timeDiff) : TimeSpan.Zero;

    public void InvalidateServerTime() => HasValidTime = false;

    /// <summary>Asks the server when its time is not known. Before the handshake there is nobody to ask.</summary>
    public async Task<DateTime> GetServerTimeAsync()
    {
        if (!HasValidTime && !string.IsNullOrEmpty(_httpService.DefaultHostHeader))
        {
            var response = await _httpService.Ask(ServerEndpoints.GET_SERVER_TIME, new());
            var content = response.Content ?? throw new InvalidOperationException("The server did not answer when asked for its time.");
            SetServerTime(content.Data[ServerFields.SERVER_TIME].AsLong(0));
        }
        return GetServerTime();
    }

    public async Task<TimeSpan> GetServerTimeDiffAsync()
    {
        if (!HasValidTime)
            await GetServerTimeAsync();
        return GetServerTimeDiff();
    }

    /// <summary>Whether it is another day on the calendar than at that time.</summary>
    public bool IsOtherDay(DateTime dateTime) => GetServerTime().Date != dateTime.Date;

    public bool IsIntervalPassed(DateTime dateTime, int seconds) => GetServerTime() >= dateTime.AddSeconds(seconds);

    /// <summary>A time that cannot be read must not keep the answer from the listeners after this one.</summary>
    private Task ServerTimeArrived(KorvatWebResponse response)
    {
        if (response.GetAnswer()?.TryGetValue(ServerFields.SERVER_TIME, out var time) != true)
            return Task.CompletedTask;
        if (time is JString && time.AsLong() is { } ticks)
            SetServerTime(ticks);
        else
            Log.Error("The server's time cannot be read: {0}", time);
        return Task.CompletedTask;
    }
}
