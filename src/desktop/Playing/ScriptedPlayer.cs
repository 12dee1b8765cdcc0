using Stage;
using Talvo.DevTools.Playing;

namespace Talvo.Desktop.Playing;

/// <summary>Plays by a script, frame by frame, and keeps pictures of what there was to see.</summary>
internal sealed class ScriptedPlayer : IPlayer, IInputDevice
{
    /// <summary>Frames that a script waits for a text.</summary>
    private const int Patience = (int)(240 / PlayScript.Step);

    private readonly PlayScript _script;
    private readonly string _pictures;
    private readonly LocalServer _server;
    private readonly AutomaticHands _hands;
    private readonly List<TextLabel> _labels = [];
    private int _frame;
    private int _waited;

    public ScriptedPlayer(PlayScript script, string pictures, GameWindow window, LocalServer server)
    {
        _script = script;
        _pictures = pictures;
        _server = server;
        _hands = new(this);
        Directory.CreateDirectory(pictures);
        window.Resize(script.Width, script.Height);
        window.KeepsPace = false;
    }

    public IInputDevice Input => _hands;

    /// <summary>What the script waits for and is not shown yet.</summary>
    private string? MissingText => _script.TextAwaitedAfter(_frame) is { } text && !IsShown(text) ? text : null;

    /// <exception cref="TimeoutException">A text does not come.</exception>
    public float? NextFrame()
    {
        if (MissingText is { } text)
            return ++_waited < Patience ? PlayScript.Step : throw new TimeoutException($"The script waits in vain for '{text}'.");
        _waited = 0;
        if (_frame++ >= _script.LastFrame)
            return null;
        _hands.IsPlaying = _script.IsOn(Switch.Autoplay, _frame);
        if (_script.IsOn(Switch.Server, _frame))
            _server.BringBack();
        else
            _server.Dispose();
        return PlayScript.Step;
    }

    public InputFrame Read() => _script.At(_frame);

    public void Look(GameWindow window)
    {
        if (MissingText != null)
            return;
        foreach (var name in _script.PicturesAfter(_frame))
            window.SavePicture(Path.Combine(_pictures, $"{name}.png"));
    }

    private bool IsShown(string text)
    {
        Objects.FindAll(_labels);
        return _labels.Exists(label => label.Text.Contains(text, StringComparison.Ordinal));
    }
}
