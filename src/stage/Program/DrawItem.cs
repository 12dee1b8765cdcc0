#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public readonly record struct DrawItem(Mesh Mesh, Material Material, ShaderValues? Overrides, Matrix4x4 World, Matrix4x4[]? Bones);
