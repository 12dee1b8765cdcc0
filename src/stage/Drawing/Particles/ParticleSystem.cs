#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class ParticleSystem : QuadRenderer
{
    public ParticleSettings Settings { get; set; }
    public bool IsPlaying { get; }
    public bool PlaysWhenShown { get; set; }
    public bool Prewarm { get; set; }
    public float StartLifetime { get; set; }
    public float StartSpeed { get; set; }
    public Vector3 StartSize { get; set; }

    public void Play() => throw null!;

    public void Stop() => throw null!;

    internal override void WriteQuads(QuadBatch batch) => throw null!;
}
