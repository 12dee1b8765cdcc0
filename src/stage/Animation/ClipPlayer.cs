#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class ClipPlayer : Component
{
    public IReadOnlyList<ClipState> States { get; }
    public ClipState? this[string clip]
    {
        get => throw null!;
    }
    public AnimationClip? DefaultClip { get; set; }
    public bool PlaysWhenShown { get; set; }
    public bool IsPlaying { get; }

    public bool Plays(string clip) => throw null!;

    public void Play(string? clip = null) => throw null!;

    public void CrossFade(string clip, float seconds) => throw null!;

    public void Stop(string? clip = null) => throw null!;

    public void Sample() => throw null!;
}
