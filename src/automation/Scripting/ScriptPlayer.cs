using System.Numerics;
using Stage;
using Talvo.Automation.Tours;
using Talvo.Server;

namespace Talvo.Automation;

/// <summary>Plays a <see cref="PlayScript"/> at a fixed frame rate, independent of real time.</summary>
public sealed class ScriptPlayer
{
    private const int WaitTimeoutSeconds = 240;

    /// <summary>Software rendering is slow, so between screenshots only one frame in this many is drawn.</summary>
    private const int DrawInterval = 30;

    private readonly Queue<ScriptCommand> _commands;
    private readonly string _screenshotFolder;
    private readonly IScriptWindow _window;
    private int _frame;
    private int _waitedFrames;
    private bool _isFrameDrawn;
    private (string Name, Completion Saved)? _requestedScreenshot;

    public ScriptPlayer(PlayScript script, string screenshotFolder, IScriptWindow window, EmbeddedServer server)
    {
        _commands = new(script.Commands);
        _screenshotFolder = Directory.CreateDirectory(screenshotFolder).FullName;
        _window = window;
        Server = server;
        Server.PrepareNewPlayers(script.Player);
        AutoPlay = new(Device);
        Input = new StartupPrompts(AutoPlay, script.Player);
        Resize(script.Size);
    }

    public IInputDevice Input { get; }
    public bool IsFinished { get; internal set; }

    /// <summary>The seconds to pass to the next <see cref="FrameLoop.Run"/>.</summary>
    public float NextFrameDuration { get; private set; } = PlayScript.FrameDuration;

    internal VirtualInput Device { get; } = new();
    internal AutoPlayerInput AutoPlay { get; }
    internal EmbeddedServer Server { get; }
    internal UnreliableConnection Connection { get; } = new();
    internal MemoryCheck Memory { get; } = new();

    /// <summary>Runs the commands that are due. Call it after a frame is rendered and before it is presented.</summary>
    /// <exception cref="PlayScriptException">A command has failed or a wait has timed out.</exception>
    public void AfterFrame()
    {
        NextFrameDuration = PlayScript.FrameDuration;
        _isFrameDrawn = !Graphics.SkipsScreen;
        Graphics.SkipsScreen = Clock.FrameCount % DrawInterval != 0;
        if (_requestedScreenshot is var (name, saved) && TrySaveScreenshot(name))
        {
            _requestedScreenshot = null;
            saved.TrySet();
            // A screenshot is progress, so the timeout starts over.
            _waitedFrames = 1;
        }
        if (_waitedFrames == 0)
            _frame++;
        while (_commands.TryPeek(out var command) && command.Frame <= _frame)
        {
            if (!TryRun(command))
            {
                if (++_waitedFrames > PlayScript.ToFrames(WaitTimeoutSeconds))
                    throw new PlayScriptException($"{command.Source} timed out after {WaitTimeoutSeconds} s of game time.");
                return;
            }
            _waitedFrames = 0;
            _commands.Dequeue();
        }
    }

    internal void Resize((int Width, int Height) size)
    {
        Device.Size = size;
        _window.Resize(size.Width, size.Height);
        // The window takes its new size when a frame is presented.
        Graphics.SkipsScreen = false;
    }

    /// <summary>Moves the wall clock of client and server forward during the next frame. Game time advances by at most 0.1 s.</summary>
    internal void SkipTime(TimeSpan time) => NextFrameDuration += (float)time.TotalSeconds;

    /// <summary>Returns false if this frame was not drawn; the next one will be.</summary>
    internal bool TrySaveScreenshot(string name)
    {
        if (_isFrameDrawn)
            _window.SaveScreenshot(Path.Combine(_screenshotFolder, $"{name}.png"));
        else
            Graphics.SkipsScreen = false;
        return _isFrameDrawn;
    }

    internal async Task PlayTours(IEnumerable<string> names)
    {
        await FreeRuns.WaitUntilIdle();
        foreach (var name in names)
            await ScreenTour.Play(name, new(Device, RequestScreenshot));
    }

    /// <summary>Completes when a later frame has been saved.</summary>
    internal Task RequestScreenshot(string name) => (_requestedScreenshot = (name, new())).Value.Saved.Task;

    /// <summary>Converts from a top-left origin to the input device's bottom-left origin.</summary>
    internal Vector2 ToDevice(Vector2 point) => new(point.X, Device.Size.Height - point.Y);

    private bool TryRun(ScriptCommand command)
    {
        try
        {
            return command.TryRun(this);
        }
        catch (InvalidOperationException exception)
        {
            throw new PlayScriptException($"{command.Source} failed. {exception.Message}", exception);
        }
    }
}
