#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class VirtualCamera : Component
{
    public int Priority { get; set; }
    public float FieldOfView { get; set; }
    public float Far { get; set; }
    public Transform? Follow { get; set; }
    public Transform? LookAt { get; set; }
    public Vector3 FollowOffset { get; set; }
    public Vector3 Damping { get; set; }
    public float YawDamping { get; set; }
    public Vector3 TrackedObjectOffset { get; set; }
    public float LookAheadTime { get; set; }
    public NoiseProfile? Noise { get; set; }
    public float NoiseAmplitude { get; set; }
    public float LookAheadSmoothing { get; set; }
    public float NoiseFrequency { get; set; }
}
