#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class BoxCollider2D : Component
{
    public Vector2 Size { get; set; }
    public Vector2 Offset { get; set; }
}
