using Stage;

namespace Talvo.Desktop.Playing;

/// <summary>Plays by a script, frame by frame, and keeps pictures of what there was to see.</summary>
internal sealed class ScriptedPlayer : IPlayer, IInputDevice
{
    private readonly PlayScript _script;
    private readonly string _pictures;
    private int _frame;

    public ScriptedPlayer(PlayScript script, string pictures, GameWindow window)
    {
        _script = script;
        _pictures = pictures;
        Directory.CreateDirectory(pictures);
        window.Resize(script.Width, script.Height);
        window.KeepsPace = false;
    }

    public IInputDevice Input => this;

    public float? NextFrame() => _frame++ < _script.LastFrame ? PlayScript.Step : null;

    public InputFrame Read() => _script.At(_frame);

    public void Look(GameWindow window)
    {
        foreach (var name in _script.PicturesAfter(_frame))
            window.SavePicture(Path.Combine(_pictures, $"{name}.png"));
    }
}
