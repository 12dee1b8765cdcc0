#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class RectTransform : Transform
{
    public Vector2 AnchorMin { get; set; }
    public Vector2 Pivot { get; set; }
    public Vector2 SizeDelta { get; set; }
    public Vector2 AnchoredPosition { get; set; }
    public Vector2 OffsetMin { get; set; }
    public Vector2 OffsetMax { get; set; }
    public Rect Rect { get; }

    public void SetSize(Vector2 size) => throw null!;

    public void Stretch() => throw null!;

    public void GetWorldCorners(Span<Vector3> corners) => throw null!;

    public Vector2 AnchorMax { get; set; }
}
