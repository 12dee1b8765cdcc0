#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class AnimatorController : DataAsset
{
    public List<AnimatorParameter> Parameters { get; }
    public List<AnimatorLayer> Layers { get; }
    public IReadOnlyList<AnimationClip> Clips { get; }

    public AnimatorController WithClip(AnimationClip old, AnimationClip replacement) => throw null!;
}
