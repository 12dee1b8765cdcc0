/*
 * Describes a region of a texture with its border, pixel density and size, none of which can be
 * set from outside.
 */
#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class Sprite : StageObject
{
    public Texture Texture { get; }
    public Rect Area { get; }
    public Vector4 Border { get; }
    public float PixelsPerUnit { get; }
    public Vector2 Size { get; }
}
