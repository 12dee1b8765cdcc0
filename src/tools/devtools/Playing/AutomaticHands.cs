using Korvat.Core;
using Stage;

namespace Talvo.DevTools.Playing;

/// <summary>Adds the keys of an <see cref="AutomaticPlayer"/> to a device, in whatever run the game has begun.</summary>
public sealed class AutomaticHands(IInputDevice device) : IInputDevice
{
    /// <summary>Looking ahead costs more than the rest of a frame.</summary>
    private const int FramesForALook = 3;

    private AutomaticPlayer? _player;
    private int _frame;

    public bool IsPlaying { get; set; }

    public InputFrame Read()
    {
        var input = device.Read();
        var run = IsPlaying ? ServiceLocator.Find<GameService>()?._gameLogic : null;
        if (_player?.Run != run)
            _player = run is null ? null : new(run);
        return _frame++ % FramesForALook == 0 && _player?.Decide() is { } key ? input with { KeysDown = [.. input.KeysDown, key] } : input;
    }
}
