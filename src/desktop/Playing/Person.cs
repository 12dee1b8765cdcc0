using System.Diagnostics;
using Stage;
using Talvo.Desktop.Input;

namespace Talvo.Desktop.Playing;

/// <summary>Somebody at the window, in real time.</summary>
internal sealed class Person(GameWindow window) : IPlayer
{
    private long _lastFrame = Stopwatch.GetTimestamp();

    public IInputDevice Input { get; } = new WindowInput();

    public float? NextFrame()
    {
        if (window.IsClosing)
            return null;
        var seconds = (float)Stopwatch.GetElapsedTime(_lastFrame).TotalSeconds;
        _lastFrame = Stopwatch.GetTimestamp();
        return seconds;
    }

    public void Look(GameWindow window) { }
}
