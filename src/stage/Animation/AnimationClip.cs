#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class AnimationClip : DataAsset
{
    public float Length { get; set; }
    public bool Loops { get; set; }
    public List<ClipTrack> Tracks { get; }
}
