#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class TimelineClip
{
    public string DisplayName { get; set; }
    public float Start { get; set; }
    public float Length { get; set; }
    public AnimationClip? Animation { get; set; }
    public VirtualCamera? Camera { get; set; }
}
