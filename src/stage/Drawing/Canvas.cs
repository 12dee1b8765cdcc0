#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class Canvas : Component
{
    public int Order { get; set; }
    public Vector2 ReferenceSize { get; set; }

    public SceneObject? FindAt(Vector2 pixel) => throw null!;
}
