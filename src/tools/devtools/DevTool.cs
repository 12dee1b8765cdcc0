using Korvat.Core;
using Korvat.Logging;
using Korvat.UI;
using Stage;

namespace Talvo.DevTools;

/// <summary>
/// The developer tools: a registry of commands and properties, and an overlay whose corner button opens the menu, the console and the log
/// viewer. A release build accepts registrations but has no overlay, so nothing reaches them.
/// </summary>
public sealed partial class DevTool : IService, IDisposable
{
    private const int CanvasOrder = 2000;
    private const int BuiltInOrder = 1000;

    private Canvas? _debugCanvas;
    private CommandPanel? _commandPanel;
    private CommandConsole? _console;
    private LogViewer? _logViewer;

    /// <summary>Raised for the root menu only, as is <see cref="Closed"/>.</summary>
    public Dispatch Opened { get; } = new();
    public Dispatch Closed { get; } = new();

    public void Initialize()
    {
        if (!Framework.IsDebugBuild)
            return;
        CollectMarkedMembers();
        CreateOverlay();
        AddCommand(ShowConsole, "Show Console", "", CommandVisibility.Menu, BuiltInOrder, "");
        AddCommand(ShowLogs, "Logs", "", CommandVisibility.Menu, BuiltInOrder, "");
        AddProperty(
            () => DiagnosticContext.MaxHistory,
            lines => DiagnosticContext.MaxHistory = lines,
            "MaxHistory",
            "Debug",
            CommandVisibility.Both,
            0,
            ""
        );
    }

    /// <summary>Destroys the overlay, because a restarted game creates its own.</summary>
    public void Dispose()
    {
        Objects.Destroy(_debugCanvas?.SceneObject);
        _debugCanvas = null;
    }

    /// <inheritdoc cref="DevConsole.WriteLine"/>
    public void WriteLine(string text)
    {
        CreateConsole();
        _console?.WriteLine(text);
    }

    public void CreateConsole()
    {
        if (_debugCanvas != null)
            _console ??= Place(CommandConsole.Construct());
    }

    /// <summary>Closes the console or the log viewer if one is open, and otherwise opens the menu.</summary>
    public void OnDevMenuButtonClick()
    {
        if (_console is { IsOpen: true })
            _console.Close();
        else if (_logViewer != null)
            _logViewer.Close();
        else if (_debugCanvas != null)
            OpenMenu();
    }

    /// <summary>Closes the menu.</summary>
    public void Close() => _commandPanel?.Close();

    public void ShowConsole()
    {
        Close();
        CreateConsole();
        _console?.Open();
    }

    /// <summary>Lists the diagnostic contexts in a column of the menu.</summary>
    public void ShowLogs()
    {
        CommandGroup logs = new("Dev Logs");
        foreach (var (order, name) in DiagnosticContext.ContextNames.Order().Index())
            logs.Add(new CommandItem<string>(ShowLog, name, order) { Parameters = [name] });
        _commandPanel?.OpenGroup(logs);
    }

    public void ShowLog(string name)
    {
        if (_debugCanvas == null)
            return;
        Close();
        if (_logViewer == null)
        {
            _logViewer = Place(LogViewer.Construct());
            _logViewer.Closed.AddListener(OnLogClosed);
        }
        _logViewer.Transform.SiblingIndex = int.MaxValue;
        _logViewer.SetLog(name);
    }

    private void OpenMenu()
    {
        if (_commandPanel == null)
        {
            _commandPanel = Place(CommandPanel.Construct(_rootGroup, parent: null));
            _commandPanel.Closed.AddListener(OnCommandPanelClosed);
        }
        _commandPanel.Open();
        Opened.Raise();
    }

    private void OnCommandPanelClosed(CommandPanel panel) => Closed.Raise();

    private void OnLogClosed() => _logViewer = null;

    private void CreateOverlay()
    {
        var root = new SceneObject("DevTool - Canvas", isLayout: true);
        Objects.KeepAcrossScenes(root);
        _debugCanvas = root.Add<Canvas>();
        (_debugCanvas.Order, _debugCanvas.ReferenceSize) = (CanvasOrder, new(1024, 768));
        root.Add<UIRaycaster>();
        if (Objects.Find<EventSystem>() == null)
            EventSystem.Create();
        root.Child("DevTool - Button").Pin(anchor: new(0, 0), min: new(10, 10), max: new(60, 60)).AddIconButton(OnDevMenuButtonClick);
    }

    private T Place<T>(T panel)
        where T : Component
    {
        panel.Transform.SetParent(_debugCanvas!.Transform, keepWorldPose: false);
        return panel;
    }
}
