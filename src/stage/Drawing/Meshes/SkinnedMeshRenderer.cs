#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class SkinnedMeshRenderer : MeshRenderer
{
    public Transform[] Bones { get; set; }

    public float GetBlendShape(int index) => throw null!;

    public void SetBlendShape(int index, float weight) => throw null!;
}
