#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class CameraRig : Component
{
    public BlendStyle DefaultBlend { get; set; }
    public float DefaultBlendTime { get; set; }
    public bool IgnoresTimeScale { get; set; }
    public VirtualCamera? Current { get; }
}
