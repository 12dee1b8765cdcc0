using SkiaSharp;

namespace Talvo.Art.Screen;

/// <summary>The GUI's signature shape: a rounded rectangle with the upper right corner cut off at 45 degrees.</summary>
internal static class CutCorner
{
    public static SKPath Outline(float x, float y, float width, float height, float radius, float cut)
    {
        // Both ends of the cut are slightly rounded too.
        var (right, bottom) = (x + width, y + height);
        var (along, slant) = (radius * 0.35f, radius * 0.28f);
        using var path = new SKPathBuilder();
        path.MoveTo(x + radius, y);
        path.LineTo(right - cut - along, y);
        path.QuadTo(right - cut, y, right - cut + slant, y + slant);
        path.LineTo(right - slant, y + cut - slant);
        path.QuadTo(right, y + cut, right, y + cut + along);
        path.LineTo(right, bottom - radius);
        path.QuadTo(right, bottom, right - radius, bottom);
        path.LineTo(x + radius, bottom);
        path.QuadTo(x, bottom, x, bottom - radius);
        path.LineTo(x, y + radius);
        path.QuadTo(x, y, x + radius, y);
        path.Close();
        return path.Detach();
    }
}
