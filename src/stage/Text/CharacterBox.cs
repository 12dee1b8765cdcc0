#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public readonly record struct CharacterBox(Vector2 BottomLeft, Vector2 BottomRight, Vector2 TopRight);
