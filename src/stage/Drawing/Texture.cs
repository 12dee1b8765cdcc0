/*
 * Declares the base class of textures: the size is read-only, smoothing and repeating can be
 * switched, and pixels go in as colours or an encoded file and come out as colours, PNG or JPEG.
 */
#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public class Texture : StageObject
{
    public Texture(int width, int height, bool hasMipMaps = false) { }

    public int Width { get; }
    public bool IsSmooth { get; set; }
    public bool Repeats { get; set; }

    public void SetPixels(ReadOnlySpan<Color> pixels) => throw null!;

    public Color[] GetPixels() => throw null!;

    public byte[] EncodePng() => throw null!;

    public byte[] EncodeJpeg(int quality = 75) => throw null!;

    public void LoadImage(ReadOnlySpan<byte> file) => throw null!;

    public int Height { get; }
}
