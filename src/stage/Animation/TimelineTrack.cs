#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class TimelineTrack
{
    public string Stream { get; set; }
    public List<TimelineClip> Clips { get; }
}
