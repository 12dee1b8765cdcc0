/*
 * Sets up a stage with a developer tool and simulated input, and gives derived tests helpers to
 * find components and operate them. Each input helper runs a few frames afterwards, so its effect
 * is visible when it returns.
 */
using Korvat.Logging;
using Korvat.UI;
using Talvo.DevTools;

namespace Talvo.Game.Tests.DevTools;

/// <summary>Base class for tests that use the developer overlay by pointer and keys, without the game behind it.</summary>
public abstract class OverlayTest : StageTest
{
    protected const string CornerButton = "DevTool - Button";

    /// <summary>
    /// The limit is static and console tests change it, so Dispose puts it back.
    /// </summary>
    private readonly int _maxHistory = DiagnosticContext.MaxHistory;
    private readonly VirtualInput _input;

    protected OverlayTest()
        : this(new()) { }

    /// <summary>
    /// Takes the input as a parameter so that the base class and the helpers share one object.
    /// </summary>
    private OverlayTest(VirtualInput input)
        : base(new() { TestClock = DateTime.UnixEpoch, Input = input })
    {
        _input = input;
        Framework.IsDebugBuild = true;
        ServiceLocator.Bind<FrameScheduler>(BindType.Immediate);
        ServiceLocator.Bind(Tool);
        Run();
    }

    protected DevTool Tool { get; } = new();

    /// <summary>The lines that the open console or log viewer shows.</summary>
    protected static string[] Output => Find<UIText>("Output").Text.Split('\n');

    public override void Dispose()
    {
        ServiceLocator.Flush();
        (Framework.IsDebugBuild, DiagnosticContext.MaxHistory) = (false, _maxHistory);
        base.Dispose();
    }

    /// <summary>Returns the active components of a type.</summary>
    protected static List<T> All<T>()
        where T : Component
    {
        List<T> found = [];
        Objects.FindAll(found);
        return found;
    }

    /// <summary>
    /// Throws unless exactly one active component has the name, so it also fails while the console
    /// or viewer is closed.
    /// </summary>
    protected static T Find<T>(string name)
        where T : Component => All<T>().Single(component => component.Name == name);

    protected void Click(params string[] names)
    {
        foreach (var name in names)
        {
            _input.Tap(OverlayActions.PositionOf(name));
            Run(6);
        }
    }

    protected void Type(string text)
    {
        _input.Type(text);
        Run();
    }

    protected void Press(KeyCode key)
    {
        _input.Press(key);
        Run(2);
    }
}
