#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class ClipState
{
    public AnimationClip Clip { get; }
    public float Time { get; set; }
    public float Speed { get; set; }
    public bool IgnoresTimeScale { get; set; }
    public float NormalizedTime { get; set; }
}
