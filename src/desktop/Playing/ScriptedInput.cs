using Stage;

namespace Talvo.Desktop.Playing;

/// <summary>The hands of a scripted player: a frame of its script for each frame of the game.</summary>
public sealed class ScriptedInput(PlayScript script) : IInputDevice
{
    private int _frame;

    public InputFrame Read() => script.At(++_frame);
}
