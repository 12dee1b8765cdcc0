#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class LineRenderer : QuadRenderer
{
    public List<Vector3> Points { get; }
    public float Width { get; set; }
    public Color Color { get; set; }

    internal override void WriteQuads(QuadBatch batch) => throw null!;
}
