#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class AnimatorLayer
{
    public string DefaultState { get; set; }
    public List<AnimatorState> States { get; }
    public List<AnimatorTransition> FromAnyState { get; }
}
