#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class ClipTrack
{
    public string Path { get; set; }
    public Type Target { get; set; }
    public string Member { get; set; }
    public Curve[] Curves { get; set; }
    public List<(float At, StageObject? Value)> Steps { get; }
}
