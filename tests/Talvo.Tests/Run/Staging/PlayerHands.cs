using System.Numerics;

namespace Talvo.Tests.Run;

/// <summary>A player's finger and keys on a window of 1024 by 1024 pixels, where a swipe has to travel more than 11.3 of them.</summary>
internal sealed class PlayerHands : IInputDevice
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
