using static Talvo.Game.Tests.Tutorials.UnreliableConnection;

namespace Talvo.Game.Tests.RandomPlay;

/// <content>What happens around the game: the window, the clock, the connection and the server.</content>
internal sealed partial class RandomPlayer
{
    private const float MinimizedFrameSeconds = 2;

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

    /// <summary>The server rejects wrong codes, and receipts and claims that are repeated because their response was lost.</summary>
    private static readonly string[] Rejectable = ["dl/view", "purchase/update", "endless_event/get_reward"];

    private bool _isServerRunning = true;
    private bool _isConnectionReliable = true;

    /// <summary>True from the first request that may fail until the owner resets it.</summary>
    public bool ExpectsFailures { get; set; }

    /// <summary>Ends all disturbances, so that the game can be left in order.</summary>
    public void Calm()
    {
        Input.HasFocus = true;
        _isConnectionReliable = true;
        if (!_isServerRunning)
            ToggleServer();
        Run(2);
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
                Record($"sleep for {absence}");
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
                _isConnectionReliable = !_isConnectionReliable;
                ExpectsFailures |= !_isConnectionReliable;
                Record(_isConnectionReliable ? "repair the connection" : "damage the connection");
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

    /// <summary>The server never refuses the request that repairs the client's state.</summary>
    private Fate ChooseFate(string endpoint)
    {
        var fate = _isConnectionReliable ? Fate.Sent : _random.GetItems(Enum.GetValues<Fate>(), 1)[0];
        if (fate == Fate.Refused && endpoint == "account/refresh_crit_data")
            fate = Fate.ResponseLost;
        ExpectsFailures |= Rejectable.Contains(endpoint);
        Requests.Add(endpoint);
        Record($"{endpoint} {fate}");
        return fate;
    }
}
