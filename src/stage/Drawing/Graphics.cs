#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Graphics
{
    public static void Copy(Texture source, RenderTexture? target, Material? material = null, int pass = 0) => throw null!;

    public static Color FogColor { get; set; }
    public static Material? SkyMaterial { get; set; }
    public static Material? FinalMaterial { get; set; }
    public static int QualityLevel { get; set; }
    public static int TextureMipLimit { get; set; }
    public static float FogStart { get; set; }
    public static float FogEnd { get; set; }
}
