using System.Numerics;

namespace Stage.Tests.Input;

/// <summary>An input device whose state is set by a test.</summary>
internal sealed class ScriptedInput : IInputDevice
{
    public static readonly InputFrame Rest = new(540, 960, 0, true, Vector2.Zero, false, false, 0, [], "", []);

    public InputFrame Next { get; set; } = Rest;

    public InputFrame Read() => Next;
}
