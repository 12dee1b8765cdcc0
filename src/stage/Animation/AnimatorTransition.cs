#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class AnimatorTransition
{
    public string To { get; set; }
    public List<(string Parameter, Comparison Is, float Value)> When { get; }
    public float? ExitTime { get; set; }
    public float Duration { get; set; }
}
