/*
 * A texture sized by its constructor, which hands the width and height on to the base class.
 */
#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class RenderTexture : Texture
{
    public RenderTexture(int width, int height, bool hasDepth = true, int samples = 1)
        : base(width, height) { }

    public void Release() => throw null!;
}
