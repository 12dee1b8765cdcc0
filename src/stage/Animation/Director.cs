#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class Director : Component
{
    public Timeline Timeline { get; set; }
    public bool IgnoresTimeScale { get; set; }
    public float Time { get; set; }
    public float Duration { get; }

    public void Bind(TimelineTrack track, StageObject? target) => throw null!;

    public void Play() => throw null!;

    public event Action<Director>? Played;
    public event Action<Director>? Paused;
    public event Action<Director>? Stopped;

    public void Pause() => throw null!;

    public void Resume() => throw null!;

    public void Stop() => throw null!;
}
