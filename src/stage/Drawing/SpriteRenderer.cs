/*
 * A quad renderer that keeps its sprite, colour and size as plain settable properties; the sprite
 * may be null.
 */
#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class SpriteRenderer : QuadRenderer
{
    public Sprite? Sprite { get; set; }
    public Color Color { get; set; }
    public Vector2 Size { get; set; }

    internal override void WriteQuads(QuadBatch batch) => throw null!;
}
