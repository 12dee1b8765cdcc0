using Stage;

namespace Talvo.Automation;

/// <summary>Adds the key presses of an <see cref="AutoPlayer"/> to an input device during every run, and skips cinematics.</summary>
internal sealed class AutoPlayerInput(IInputDevice device) : IInputDevice
{
    /// <summary>A decision costs more than the rest of a frame, so it is not made in every frame.</summary>
    public const int FramesPerDecision = 3;

    private AutoPlayer? _player;
    private int _frame;

    public bool IsEnabled { get; set; }

    /// <summary>Whether cinematics are skipped. This applies even if <see cref="IsEnabled"/> is false.</summary>
    public bool SkipsCinematics { get; set; } = true;

    /// <summary>If true, the auto player avoids the chargers and so loses boss fights.</summary>
    public bool AvoidsChargers { get; set; }

    public InputFrame Read()
    {
        if (SkipsCinematics)
            GameState.Cinematics?.SkipCinematic();
        var input = device.Read();
        var run = IsEnabled ? GameState.Run : null;
        if (_player?.Run != run)
            _player = run is null ? null : new(run);
        _player?.Lanes.AvoidsChargers = AvoidsChargers;
        return _frame++ % FramesPerDecision == 0 && _player?.Decide() is { } key
            ? input with
            {
                KeysDown = [.. input.KeysDown, key],
            }
            : input;
    }
}
