#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class AnimatorState
{
    public string Name { get; set; }
    public int NameHash { get; }
    public AnimationClip? Clip { get; set; }
    public BlendedClips? Blend { get; set; }
    public float Speed { get; set; }
    public List<StateBehaviour> Behaviours { get; }
    public List<AnimatorTransition> Transitions { get; }
}
