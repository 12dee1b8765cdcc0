using System.Diagnostics;
using Raylib_cs;
using Stage;

namespace Talvo.Desktop;

/// <summary>The window that the game is played in.</summary>
internal sealed class GameWindow : IDisposable
{
    private const float ShareOfDisplay = 0.9f;

    /// <summary>Seconds by which a display may be early. Waiting for those as well would miss its next picture.</summary>
    private const double DisplayJitter = 0.001;

    private long _lastShown = Stopwatch.GetTimestamp();

    private GameWindow() { }

    /// <summary>False shows one frame right after the other.</summary>
    public bool KeepsPace { get; set; } = true;

    public bool IsClosing => Raylib.WindowShouldClose();

    /// <summary>Upright, 9 to 16, and nearly as high as the display. Null where no display could show it.</summary>
    public static GameWindow? Open(string title)
    {
        using var display = Display.Find();
        if (display == null)
            return null;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // It stays hidden until its size is known. Without the last flag the game would stand while it is minimised.
        Raylib.SetConfigFlags(
            ConfigFlags.HiddenWindow
                | ConfigFlags.ResizableWindow
                | ConfigFlags.HighDpiWindow
                | ConfigFlags.VSyncHint
                | ConfigFlags.AlwaysRunWindow
        );
        Raylib.InitWindow(540, 960, title);
        Raylib.SetExitKey(KeyboardKey.Null);
        var window = new GameWindow();
        var height = (int)(Raylib.GetMonitorHeight(Raylib.GetCurrentMonitor()) * ShareOfDisplay);
        window.Resize(height * 9 / 16, height);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        return window;
    }

    /// <summary>Puts it into the middle of the display.</summary>
    public void Resize(int width, int height)
    {
        var display = Raylib.GetCurrentMonitor();
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition((Raylib.GetMonitorWidth(display) - width) / 2, (Raylib.GetMonitorHeight(display) - height) / 2);
    }

    /// <summary>Shows what was drawn and takes in what the player does. The display sets the pace; where it has none, the game's limit does.</summary>
    public void Show()
    {
        Raylib.SwapScreenBuffer();
        var rest = 1.0 / Application.TargetFrameRate - Stopwatch.GetElapsedTime(_lastShown).TotalSeconds;
        if (KeepsPace && rest > DisplayJitter)
            Raylib.WaitTime(rest);
        _lastShown = Stopwatch.GetTimestamp();
        Raylib.PollInputEvents();
    }

    /// <summary>Keeps what was drawn last as a PNG file. Call it before <see cref="Show"/>.</summary>
    public void SavePicture(string file)
    {
        var picture = Raylib.LoadImageFromScreen();
        Raylib.ExportImage(picture, file);
        Raylib.UnloadImage(picture);
    }

    public void Dispose() => Raylib.CloseWindow();
}
