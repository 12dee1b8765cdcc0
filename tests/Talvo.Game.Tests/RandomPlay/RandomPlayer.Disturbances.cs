using Korvat.Client.Network;
using static Talvo.Automation.UnreliableConnection;

namespace Talvo.Game.Tests.RandomPlay;

/// <content>Disturbances from outside the game: by the window, the clock, the connection and the server.</content>
internal sealed partial class RandomPlayer
{
    private const float MinimizedFrameSeconds = 2;
    private const float MaxResponseDelay = 2;
    private const float LossRate = 0.1f;

    private static readonly (int Width, int Height)[] WindowSizes = [(540, 960), (450, 974), (1920, 1010), (320, 480), (800, 800)];
    private static readonly TimeSpan[] Absences =
    [
        TimeSpan.FromMinutes(1),
        TimeSpan.FromMinutes(20),
        TimeSpan.FromHours(1),
        TimeSpan.FromHours(9),
        TimeSpan.FromDays(1),
        TimeSpan.FromDays(7),
    ];

    /// <summary>Endpoints that reject invalid input of the player, such as an unknown gift code.</summary>
    private static readonly string[] Rejectable = ["dl/view"];

    /// <summary>Responses by the idempotency key of their request.</summary>
    private readonly Dictionary<string, string> _responses = [];

    /// <summary>Endpoints whose last request got no response.</summary>
    private readonly HashSet<string> _lostEndpoints = [];
    private bool _isServerRunning = true;
    private bool _refusesRequests;

    /// <summary>Repeated requests that the server ran twice, which charges the player or grants a reward twice.</summary>
    public List<string> DoubleRuns { get; } = [];

    /// <summary>True from the first request that may fail until the owner resets it.</summary>
    public bool ExpectsFailures { get; set; }

    /// <summary>True from the first request that the server may reject until the owner resets it.</summary>
    public bool ExpectsRejections { get; set; }

    /// <summary>Ends all disturbances, so that the game can be left in order.</summary>
    public void Calm()
    {
        Input.HasFocus = true;
        _refusesRequests = false;
        (driver.Connection.MaxDelay, driver.Connection.LossRate) = (0, 0);
        if (!_isServerRunning)
            ToggleServer();
        Run(2);
    }

    /// <summary>Delays and loses responses until <see cref="Calm"/>.</summary>
    public void DamageConnection()
    {
        var connection = driver.Connection;
        (connection.Seed, connection.MaxDelay, connection.LossRate) = (_random.Next(), MaxResponseDelay, LossRate);
        (connection.ChooseOutcome, connection.Exchanged) = (ChooseRefusals, CheckExchange);
    }

    private void Disturb()
    {
        switch (_random.Next(6))
        {
            case 0:
                Input.Size = _random.GetItems(WindowSizes, 1)[0];
                Record($"resize the window to {Input.Size}");
                Run(2);
                break;
            case 1:
                var absence = _random.GetItems(Absences, 1)[0];
                // The program does not restart its server while the game loads, so a new server need not know the balance of an earlier week.
                if (!_isServerRunning && !GameState.IsReady)
                    absence = Absences[0];
                Record($"sleep for {absence}");
                // The open screens may still show offers that have ended.
                ExpectsRejections = true;
                Run(1, (float)absence.TotalSeconds);
                Run(2);
                break;
            case 2:
                Input.HasFocus = !Input.HasFocus;
                Record(Input.HasFocus ? "return to the window" : "leave the window");
                Run(_random.Next(1, 50));
                break;
            case 3:
                var frames = _random.Next(1, 30);
                Record($"minimize the window for {frames} frames");
                Input.HasFocus = false;
                Run(frames, MinimizedFrameSeconds);
                Input.HasFocus = true;
                Run(1);
                break;
            case 4:
                ToggleServer();
                Run(_random.Next(1, 50));
                break;
            case 5:
                _refusesRequests = !_refusesRequests;
                Record(_refusesRequests ? "refuse requests" : "accept requests");
                break;
        }
    }

    private void ToggleServer()
    {
        _isServerRunning = !_isServerRunning;
        Record(_isServerRunning ? "start the server" : "stop the server");
        if (_isServerRunning)
        {
            driver.Server.Start();
            return;
        }
        // The requests in progress get their responses, so that the outcome does not depend on the machine.
        TrackedWork.Await();
        ExpectsFailures = true;
        driver.Server.Stop();
    }

    /// <summary>
    /// Refuses random requests, except the refresh of the player's data and repeated requests, whose first attempt the server may have
    /// accepted.
    /// </summary>
    private Outcome? ChooseRefusals(string endpoint) =>
        _refusesRequests && endpoint != "account/refresh_crit_data" && !_lostEndpoints.Contains(endpoint) && _random.Next(4) == 0
            ? Outcome.Refused
            : null;

    private void CheckExchange(PostRequest request, Outcome outcome, KorvatWebResponse? response)
    {
        ExpectsFailures |= outcome != Outcome.Sent;
        ExpectsRejections |= Rejectable.Contains(request.Endpoint);
        Requests.Add(request.Endpoint!);
        Record($"{request.Endpoint} {outcome} {response?.Content?.Data[ServerFields.ERROR_CODE].AsInt()}");
        if (outcome is Outcome.RequestLost or Outcome.ResponseLost)
            _lostEndpoints.Add(request.Endpoint!);
        else
            _lostEndpoints.Remove(request.Endpoint!);
        if (!request.Headers.TryGetValue(GameRequests.IdempotencyKey, out var key) || response.GetJson() is not { } json)
            return;
        JObject changes = new(json, deepCopy: true);
        changes.Remove(ServerFields.SERVER_TIME);
        var text = changes.ToJson();
        if (_responses.TryAdd(key, text) || _responses[key] == text)
            return;
        DoubleRuns.Add($"{request.Endpoint}: {_responses[key]} and {text}");
    }
}
