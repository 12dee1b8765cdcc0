using System.Numerics;
using Korvat.Core;
using Korvat.UI;
using Stage;
using static Talvo.DevTools.OverlayBuilder;

namespace Talvo.DevTools;

/// <summary>The developer console. Enter runs the typed line, and the up and down keys walk through the earlier ones.</summary>
public sealed partial class CommandConsole : Script, IUpdatable
{
    private const float InputBarHeight = 40;
    private const float PromptWidth = 14;

    private readonly List<string> _commandBuffer = [];
    private IScheduler _scheduler = null!;
    private OutputView _output = null!;
    private UIInputField _inputField = null!;

    /// <summary>The index of the history entry that the input shows; one past the last for a new line.</summary>
    private int _currentCommand;

    public bool IsOpen => SceneObject.IsActive;

    /// <summary>Creates a hidden console. The caller places it on a canvas.</summary>
    public static CommandConsole Construct()
    {
        var console = new SceneObject("Command Console", isLayout: true).Add<CommandConsole>();
        console.Setup();
        console.Close();
        return console;
    }

    public void Open()
    {
        SceneObject.IsActive = true;
        _inputField.Focus();
    }

    public void Close() => SceneObject.IsActive = false;

    public void WriteLine(string line) => _output.WriteLine(line);

    public void Tick(float dt)
    {
        if (!IsOpen)
            return;
        _output.Refresh();
        if (Keyboard.WentDown(EditKey.Up))
            StepHistory(-1);
        if (Keyboard.WentDown(EditKey.Down))
            StepHistory(1);
    }

    protected override void OnDestroyed() => _scheduler.Unschedule(this);

    private void Setup()
    {
        _scheduler = ServiceLocator.Get<IScheduler>();
        _scheduler.Schedule(this);
        AddBuiltInCommands();
        _output = OutputView.AddTo(SceneObject, bottom: InputBarHeight);
        var bar = SceneObject.Child("InputBar").Span(Vector2.Zero, Vector2.UnitX, max: new(0, InputBarHeight));
        bar.AddFill(Grey(0, alpha: 0.5f));
        bar.Child("Prompt").Inset(left: OutputView.Margin).AddText(">", OutputView.FontSize);
        _inputField = bar.Child("Input")
            .Inset(left: OutputView.Margin + PromptWidth)
            .AddInput(background: default, textColor: Grey(1), OutputView.FontSize);
        _inputField.OnEndEdit.AddListener(OnInputEnded);
    }

    private void StepHistory(int step)
    {
        if (!_inputField.IsFocused || _commandBuffer.Count == 0)
            return;
        _currentCommand = Math.Clamp(_currentCommand + step, 0, _commandBuffer.Count);
        _inputField.Text = _commandBuffer.ElementAtOrDefault(_currentCommand) ?? "";
    }

    /// <summary>A click or Escape also ends the edit, but must not run a half-typed line.</summary>
    private void OnInputEnded(string value)
    {
        if (!Keyboard.WentDown(EditKey.Enter))
            return;
        _inputField.Text = "";
        _inputField.Focus();
        if (value == "")
            return;
        _commandBuffer.Add(value);
        _currentCommand = _commandBuffer.Count;
        WriteLine(value);
        ProcessCommand(value);
    }
}
