/*
 * Declares a store of shader values keyed by ShaderId: numbers, vectors, colours and textures go
 * in through overloads of Set, while reading has a separate getter for floats, vectors and
 * textures.
 */
#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class ShaderValues
{
    public void Set(ShaderId id, float value) => throw null!;

    public float GetFloat(ShaderId id) => throw null!;

    public void Remove(ShaderId id) => throw null!;

    public void Set(ShaderId id, Vector4 value) => throw null!;

    public void Set(ShaderId id, Color value) => throw null!;

    public void Set(ShaderId id, Texture? value) => throw null!;

    public Vector4 GetVector(ShaderId id) => throw null!;

    public Texture? GetTexture(ShaderId id) => throw null!;
}
