#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public abstract class Renderer : Component
{
    public Material? SharedMaterial { get; set; }
    public Material? Material { get; set; }
    public ShaderValues Overrides { get; }
    public bool IsVisible { get; }
    public virtual Bounds Bounds { get; }
}
