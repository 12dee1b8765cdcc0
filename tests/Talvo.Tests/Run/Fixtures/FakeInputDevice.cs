using System.Numerics;

namespace Talvo.Tests.Run;

/// <summary>Simulated touch and keyboard input for a 1024 by 1024 window, where a swipe must exceed 11.3 pixels.</summary>
internal sealed class FakeInputDevice : IInputDevice
{
    private readonly HashSet<KeyCode> _keys = [];
    private Vector2 _finger;
    private bool _isDown;

    public void Touch(float x, float y) => (_finger, _isDown) = (new(x, y), true);

    public void Lift() => _isDown = false;

    public void Press(params KeyCode[] keys)
    {
        _keys.Clear();
        _keys.UnionWith(keys);
    }

    public InputFrame Read() => new(1024, 1024, 96, true, _finger, _isDown, false, 0, [.. _keys], "", []);
}
