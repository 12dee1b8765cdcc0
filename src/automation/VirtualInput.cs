using System.Numerics;
using Stage;

namespace Talvo.Automation;

/// <summary>
/// An input device driven by code. Positions are in pixels from the bottom left; input takes effect from the next frame on.
/// </summary>
internal sealed class VirtualInput : IInputDevice
{
    private const float Dpi = 96;
    private const int TapFrames = 3;
    private const int SwipeFrames = 6;
    private const float SwipeShareOfWidth = 0.4f;

    private static readonly Dictionary<KeyCode, EditKey> EditKeys = new()
    {
        [KeyCode.Left] = EditKey.Left,
        [KeyCode.Right] = EditKey.Right,
        [KeyCode.Up] = EditKey.Up,
        [KeyCode.Down] = EditKey.Down,
        [KeyCode.Return] = EditKey.Enter,
        [KeyCode.Escape] = EditKey.Cancel,
    };

    /// <summary>Positions of the pressed pointer in the next frames; null for a frame in which it is released.</summary>
    private readonly Queue<Vector2?> _pressedPositions = [];
    private readonly List<KeyCode> _keys = [];
    private Vector2 _pointer;
    private float _wheel;
    private string _typedText = "";

    public (int Width, int Height) Size { get; set; } = (540, 960);
    public bool HasFocus { get; set; } = true;

    public Vector2 Center => new Vector2(Size.Width, Size.Height) / 2;

    /// <summary>True until a tap, swipe or drag has been played to its end.</summary>
    public bool IsBusy => _pressedPositions.Count > 0;

    /// <summary>Holds the key down for one frame. An open text field gets it too.</summary>
    public void Press(KeyCode key) => _keys.Add(key);

    public void Type(string text) => _typedText += text;

    public void Tap(Vector2 position) => Drag(position, position, TapFrames);

    public void DoubleTap(Vector2 position)
    {
        Tap(position);
        _pressedPositions.Enqueue(null);
        Tap(position);
    }

    /// <summary>Swipes from the center of the window.</summary>
    public void Swipe(Vector2 direction) => Drag(Center, Center + direction * Size.Width * SwipeShareOfWidth, SwipeFrames);

    public void Drag(Vector2 from, Vector2 to, int frames)
    {
        for (var frame = 0; frame < frames; frame++)
            _pressedPositions.Enqueue(Vector2.Lerp(from, to, frame / MathF.Max(1, frames - 1)));
    }

    /// <summary>Moves the pointer to the position and turns the wheel there. Positive notches turn it away from the player.</summary>
    public void Scroll(Vector2 position, float notches) => (_pointer, _wheel) = (position, notches);

    public InputFrame Read()
    {
        _pressedPositions.TryDequeue(out var position);
        _pointer = position ?? _pointer;
        InputFrame frame = new(
            Size.Width,
            Size.Height,
            Dpi,
            HasFocus,
            _pointer,
            position.HasValue,
            false,
            _wheel,
            _keys.Count > 0 ? [.. _keys] : Array.Empty<KeyCode>(),
            _typedText,
            _keys.Count > 0 ? [.. _keys.Where(EditKeys.ContainsKey).Select(key => EditKeys[key])] : Array.Empty<EditKey>()
        );
        _keys.Clear();
        (_wheel, _typedText) = (0, "");
        return frame;
    }
}
