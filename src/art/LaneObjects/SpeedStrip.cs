using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.LaneObjects;

/// <summary>Forward arrows on the ground: the booster strip, and single plates that show the way.</summary>
public static class SpeedStrip
{
    public const float Length = 3.1f;

    private const int Chevrons = 4;
    private const int ImageSize = 128;

    /// <summary>Textured with <see cref="Image"/>, which repeats along the strip.</summary>
    public static MeshBuilder Build() => Flat(near: 0, Length, new(0, 0, 1, Chevrons));

    /// <summary>A plate of one metre, textured from the lane object atlas.</summary>
    public static MeshBuilder BuildPlate(float near) => Flat(near, near + 1, LaneObjectAtlas.ForwardSign);

    public static byte[] Image() => ArtCache.Get("lane-objects/speed-strip", Paint);

    private static MeshBuilder Flat(float near, float far, UvArea area)
    {
        const float halfWidth = 0.55f;
        const float height = 0.02f;
        var mesh = new MeshBuilder();
        mesh.AddPanel(
            new(-halfWidth, height, near),
            new(halfWidth, height, near),
            new(halfWidth, height, far),
            new(-halfWidth, height, far),
            Color.White.Emissive(0.5f),
            area
        );
        return mesh;
    }

    /// <summary>One white chevron between two white rails.</summary>
    private static byte[] Paint()
    {
        const float rail = 5;
        using var painter = new Painter(ImageSize, ImageSize);
        var (light, dark) = (LaneObjectColors.Forward, LaneObjectColors.ForwardDark);
        painter.Box(0, 0, ImageSize, ImageSize, Brush.Horizontal(dark.Darker(0.2f), dark, light, dark, dark.Darker(0.2f)));
        foreach (var x in (ReadOnlySpan<float>)[rail, ImageSize - 2 * rail])
            painter.Box(x, 0, rail, ImageSize, Color.White);
        using var chevron = Paths.Polygon(22, 70, 64, 10, 106, 70, 106, 116, 64, 56, 22, 116);
        painter.Fill(chevron, Color.White);
        return painter.ToPng();
    }
}
