/*
 * Decodes an image once in the constructor, then answers each lookup by blending the four texels
 * around the point, wrapping at all edges.
 */
namespace Talvo.Art.Vistas;

/// <summary>Samples a repeating image with bilinear filtering on the CPU.</summary>
internal sealed class TextureSampler
{
    private readonly Color[] _pixels;
    private readonly int _width;
    private readonly int _height;

    public TextureSampler(byte[] imageFile)
    {
        var texture = Texture.FromFile("Sampled image", imageFile);
        (_pixels, _width, _height) = (texture.GetPixels(), texture.Width, texture.Height);
    }

    public Vector4 At(Vector2 uv)
    {
        // Texel centres lie at half coordinates. In an image 4 wide, u = 0 gives -0.5, which
        // blends columns -1 and 0 equally.
        var texel = uv * new Vector2(_width, _height) - new Vector2(0.5f);
        var (x, y) = ((int)MathF.Floor(texel.X), (int)MathF.Floor(texel.Y));
        return Vector4.Lerp(
            Vector4.Lerp(Texel(x, y), Texel(x + 1, y), texel.X - x),
            Vector4.Lerp(Texel(x, y + 1), Texel(x + 1, y + 1), texel.X - x),
            texel.Y - y
        );
    }

    private Vector4 Texel(int x, int y)
    {
        // The remainder of a negative number is negative, hence the second one: for width 4,
        // column -1 becomes 3.
        var color = _pixels[(y % _height + _height) % _height * _width + (x % _width + _width) % _width];
        return new(color.R, color.G, color.B, color.A);
    }
}
