#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed record InputFrame(
    int Width,
    int Height,
    float Dpi,
    bool HasFocus,
    Vector2 Pointer,
    bool Primary,
    bool Secondary,
    float Wheel,
    IReadOnlyCollection<KeyCode> KeysDown,
    string TypedText,
    IReadOnlyList<EditKey> EditKeys
);
