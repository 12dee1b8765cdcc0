#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class AudioSource : Component
{
    public AudioClip? Clip { get; set; }
    public MixerGroup Group { get; set; }
    public float Volume { get; set; }
    public float Pitch { get; set; }
    public bool IsMuted { get; set; }
    public bool Loops { get; set; }
    public bool PlaysWhenShown { get; set; }
    public bool IsInWorld { get; set; }
    public float NearDistance { get; set; }
    public float FarDistance { get; set; }
    public bool IsPlaying { get; }
    public int SamplePosition { get; set; }

    public void Play(float delay = 0) => throw null!;

    public void PlayOnce(AudioClip clip) => throw null!;

    public void Stop() => throw null!;
}
