using System.Diagnostics;
using Raylib_cs;
using Stage;
using Talvo.Automation;

namespace Talvo.Desktop;

internal sealed class GameWindow : IScriptWindow, IDisposable
{
    /// <summary>Leaves room for the title bar and the taskbar.</summary>
    private const float MonitorHeightFraction = 0.85f;

    /// <summary>Tolerated vsync jitter in seconds. Sleeping for less than this could miss the next refresh.</summary>
    private const double VsyncJitter = 0.001;

    /// <summary>Seconds between the frames of a minimized window, which only keep timers and requests going.</summary>
    private const double MinimizedFrameInterval = 2;

    /// <summary>Seconds for which a minimized window keeps its frame rate, so that the sound can fade out.</summary>
    private const double SoundFadeSeconds = 0.6;

    /// <summary>Seconds between checks whether a minimized window has been restored.</summary>
    private const double MinimizedPollInterval = 0.1;

    private long _lastPresent = Stopwatch.GetTimestamp();

    private GameWindow() { }

    /// <summary>False disables the frame rate limit.</summary>
    public bool LimitsFrameRate { get; set; } = true;

    /// <summary>True once the player has asked to close the window. Raylib resets its own flag at the next poll.</summary>
    public bool IsClosing { get; set; }

    public bool IsMinimized => Raylib.IsWindowMinimized();

    /// <summary>
    /// Opens a 9:16 portrait window nearly as high as the primary monitor. Ends the program if there is no display or no OpenGL 3.3.
    /// </summary>
    public static GameWindow Open(string title)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // The window stays hidden until its size is known. The last flag keeps the game running while minimized. Only macOS has points of
        // several pixels; elsewhere, the flag for them makes Raylib scale the mouse position, but not the window.
        Raylib.SetConfigFlags(
            ConfigFlags.HiddenWindow
                | ConfigFlags.ResizableWindow
                | (OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0)
                | ConfigFlags.VSyncHint
                | ConfigFlags.AlwaysRunWindow
        );
        WindowFailure.ExitOnFailure(() => Raylib.InitWindow(540, 960, title));
        Raylib.SetExitKey(KeyboardKey.Null);
        // With a lower limit, the game would miss refreshes of a fast monitor. The player can move the window to any of them.
        for (var monitor = 0; monitor < Raylib.GetMonitorCount(); monitor++)
            Application.TargetFrameRate = Math.Max(Application.TargetFrameRate, Raylib.GetMonitorRefreshRate(monitor));
        // The first monitor is the primary one, but Raylib opens the window on the leftmost.
        Raylib.SetWindowMonitor(0);
        var window = new GameWindow();
        var height = (int)(Raylib.GetMonitorHeight(0) * MonitorHeightFraction);
        window.Resize(Math.Min(height * 9 / 16, Raylib.GetMonitorWidth(0)), height);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        return window;
    }

    public void SetIcon(Texture texture)
    {
        var image = Raylib.LoadImageFromMemory(".png", texture.EncodePng());
        Raylib.SetWindowIcon(image);
        Raylib.UnloadImage(image);
    }

    /// <summary>Also centres the window on the monitor.</summary>
    public void Resize(int width, int height)
    {
        var monitor = Raylib.GetCurrentMonitor();
        var origin = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition(
            (int)origin.X + (Raylib.GetMonitorWidth(monitor) - width) / 2,
            (int)origin.Y + (Raylib.GetMonitorHeight(monitor) - height) / 2
        );
    }

    /// <summary>Presents the frame and polls input. Without vsync, it sleeps to keep the target frame rate.</summary>
    public void Present()
    {
        Raylib.SwapScreenBuffer();
        var rest = 1.0 / Application.TargetFrameRate - Stopwatch.GetElapsedTime(_lastPresent).TotalSeconds;
        if (LimitsFrameRate && rest > VsyncJitter)
            Raylib.WaitTime(rest);
        _lastPresent = Stopwatch.GetTimestamp();
        PollInput();
    }

    /// <summary>Takes the place of <see cref="Present"/> while the window is minimized: it sleeps until the next frame is due.</summary>
    public void Idle()
    {
        if (Stopwatch.GetElapsedTime(_lastPresent).TotalSeconds < SoundFadeSeconds)
        {
            Thread.Sleep(TimeSpan.FromSeconds(1.0 / Application.TargetFrameRate));
            PollInput();
            return;
        }
        for (var slept = 0.0; slept < MinimizedFrameInterval && IsMinimized && !IsClosing; slept += MinimizedPollInterval)
        {
            Thread.Sleep(TimeSpan.FromSeconds(MinimizedPollInterval));
            PollInput();
        }
    }

    /// <summary>Saves the back buffer as a PNG file. Call before <see cref="Present"/>.</summary>
    public unsafe void SaveScreenshot(string file)
    {
        // LoadImageFromScreen reads beyond the window on a scaled display.
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var image = new Image
        {
            Data = Rlgl.ReadScreenPixels(width, height),
            Width = width,
            Height = height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
        Raylib.ExportImage(image, file);
        Raylib.UnloadImage(image);
    }

    public void Dispose() => Raylib.CloseWindow();

    private void PollInput()
    {
        Raylib.PollInputEvents();
        // A signal handler may set it at the same time.
        if (Raylib.WindowShouldClose())
            IsClosing = true;
    }
}
