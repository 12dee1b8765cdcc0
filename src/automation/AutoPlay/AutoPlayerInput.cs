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

    /// <summary>Independent of <see cref="IsEnabled"/>, so that no test or script has to wait for a cinematic unless it wants to.</summary>
    public bool SkipsCinematics { get; set; } = true;

    /// <summary>Makes the player lose boss fights.</summary>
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
