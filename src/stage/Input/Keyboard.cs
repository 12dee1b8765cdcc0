#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Keyboard
{
    public static bool WentDown(KeyCode key) => throw null!;

    public static bool IsDown(KeyCode key) => throw null!;
}
