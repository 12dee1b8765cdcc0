/*
 * Copies a diagnostic context's history into an OutputView and appends lines as the context
 * reports them. Construct wires up the view and the scheduler, and SetLog then picks the context
 * and may be called again to switch. Incoming lines only enter the view's buffer; Tick brings them
 * to the screen.
 */
using Korvat.Core;
using Korvat.Logging;
using Stage;

namespace Talvo.DevTools;

/// <summary>Shows the history of a diagnostic context and follows its new lines.</summary>
public sealed class LogViewer : Script, IUpdatable
{
    private OutputView _output = null!;
    private IScheduler _scheduler = null!;
    private DiagnosticContext? _context;

    public Dispatch Closed { get; } = new();

    /// <summary>The name of the requested diagnostic context.</summary>
    public new string? Name { get; private set; }

    /// <summary>Creates a log viewer. The caller places it on a canvas.</summary>
    public static LogViewer Construct()
    {
        var viewer = new SceneObject("Log Viewer", isLayout: true).Add<LogViewer>();
        viewer.Setup();
        return viewer;
    }

    public void SetLog(string name)
    {
        // Must come before _context is replaced, or lines of the previous log would keep arriving
        // among those of the new one.
        _context?.Updated.RemoveListener(OnLogUpdated);
        (Name, _context) = (name, DiagnosticContext.GetContext(name));
        _output.Clear();
        // For an unknown name the context is null: a single notice appears, and nothing is
        // subscribed.
        foreach (var line in _context?.History ?? [$"Unknown log: {name}"])
            WriteLine(line);
        _context?.Updated.AddListener(OnLogUpdated);
    }

    /// <summary>Thread-safe.</summary>
    public void WriteLine(string line) => _output.WriteLine(line);

    public void Tick(float dt) => _output.Refresh();

    /// <summary>Destroys the viewer.</summary>
    public void Close()
    {
        Objects.Destroy(SceneObject);
        Closed.Raise();
    }

    /// <summary>
    /// Removes both registrations made elsewhere, since the scheduler and the context would
    /// otherwise go on calling a destroyed viewer.
    /// </summary>
    protected override void OnDestroyed()
    {
        _scheduler.Unschedule(this);
        _context?.Updated.RemoveListener(OnLogUpdated);
    }

    private void Setup()
    {
        _scheduler = ServiceLocator.Get<IScheduler>();
        _scheduler.Schedule(this);
        _output = OutputView.AddTo(SceneObject, right: 40);
        SceneObject.Child("CloseButton").Pin(anchor: new(1, 1), min: new(-40, -40), max: new(-10, -10)).AddIconButton(Close);
    }

    private void OnLogUpdated(DiagnosticContext context, string text) => WriteLine(text);
}
