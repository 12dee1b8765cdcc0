#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class AudioClip : StageObject
{
    public float Length { get; }
    public int SampleRate { get; }
    public int Samples { get; }
}
