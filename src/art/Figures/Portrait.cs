/*
 * Draws a mesh into a supersampled colour and depth buffer, then shrinks it and adds an outline.
 * Paint runs the steps in order on a new instance: the constructor sets up the view and the empty
 * buffers, Draw projects the vertices and fills the triangles, and Finish encodes the PNG. The
 * projection has no perspective, and smaller depths are nearer to the viewer. CreateSprite later
 * wraps such an image at the size that the margin implies.
 */
using SkiaSharp;

namespace Talvo.Art.Figures;

/// <summary>
/// Renders a mesh as an outlined icon. It is a software rasterizer that imitates the figure shader, because the content build has no GPU.
/// </summary>
public sealed class Portrait
{
    public const int IconSize = 256;

    /// <summary>The margin as a fraction of the image's size, the same unit as <see cref="OutlineWidth"/>.</summary>
    private const float Margin = 14f / IconSize;
    private const float OutlineWidth = 5.5f / IconSize;

    /// <summary>Supersampling factor per axis.</summary>
    private const int Supersampling = 3;

    private static readonly Color Ink = Color.Hex("0F1B42");
    /// <summary>
    /// Points from the surface to the light, in the viewer's space, so the light stays put when the
    /// model turns.
    /// </summary>
    private static readonly Vector3 Sun = Vector3.Normalize(new(-0.50f, 0.62f, -0.62f));
    private static readonly Vector3 SunColor = new(1.34f, 1.16f, 0.98f);
    private static readonly Vector3 Sky = new(0.46f, 0.54f, 0.90f);
    private static readonly Vector3 Ground = new(0.46f, 0.36f, 0.52f);

    private readonly int _size;
    private readonly Matrix4x4 _toViewer;
    private readonly Func<Vector3, bool> _isVisible;
    private readonly float[] _depths;
    private readonly SKColor[] _pixels;

    private Portrait(float yaw, float pitch, Func<Vector3, bool> isVisible, int size)
    {
        // Must come first, because BufferSize is computed from it.
        _size = size;
        _depths = new float[BufferSize * BufferSize];
        _pixels = new SKColor[BufferSize * BufferSize];
        // Turns around the vertical axis before tilting. At a yaw of 0 the model makes half a
        // turn, which brings its front, at positive z, to the near side.
        _toViewer =
            Matrix4x4.CreateRotationY(float.DegreesToRadians(180 - yaw)) * Matrix4x4.CreateRotationX(-float.DegreesToRadians(pitch));
        _isVisible = isVisible;
        // With every depth at the maximum, the first surface drawn at a pixel always passes the
        // depth test.
        Array.Fill(_depths, float.MaxValue);
    }

    /// <summary>
    /// Side of the square buffers: 768 for an icon of 256 pixels.
    /// </summary>
    private int BufferSize => _size * Supersampling;

    /// <param name="yaw">Degrees that the model is turned away from the viewer.</param>
    /// <param name="pitch">Degrees that the viewer looks down.</param>
    /// <param name="isVisible">Optionally limits the visible region, for example to a bust.</param>
    /// <param name="size">Width and height in pixels.</param>
    /// <returns>A PNG file for <see cref="CreateSprite"/>.</returns>
    public static byte[] Paint(Mesh model, float yaw, float pitch, Func<Vector3, bool>? isVisible = null, int size = IconSize)
    {
        var portrait = new Portrait(yaw, pitch, isVisible ?? (_ => true), size);
        portrait.Draw(model);
        return portrait.Finish();
    }

    /// <summary>The sprite has the size of other icons: 100 units plus the outline.</summary>
    public static Sprite CreateSprite(string name, byte[] image)
    {
        var texture = Texture.FromFile(name, image);
        // At 256 pixels, the margins leave 228 for the model, which gives 2.28 pixels per unit.
        return new(texture, new(0, 0, texture.Width, texture.Height), texture.Width * (1 - 2 * Margin) / 100) { Name = name };
    }

    /// <summary>Scales the model to fill the image.</summary>
    private void Draw(Mesh model)
    {
        var (vertices, normals, colors, triangles) = (model.Vertices, model.Normals, model.Colors, model.Triangles);
        var positions = Array.ConvertAll(vertices, vertex => Vector3.Transform(vertex, _toViewer));
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < vertices.Length; i++)
            if (_isVisible(vertices[i]))
            {
                // Only visible vertices count, so a bust fills the image by itself. At least one
                // must be visible, or the bounds stay inverted.
                low = Vector2.Min(low, positions[i].AsVector2());
                high = Vector2.Max(high, positions[i].AsVector2());
            }
        // One scale for both axes keeps the proportions. The longer side fills 684 of 768 buffer
        // pixels.
        var scale = BufferSize * (1 - 2 * Margin) / MathF.Max(high.X - low.X, high.Y - low.Y);
        var middle = (low + high) / 2;
        // Hidden vertices are placed too, since their triangles may reach into the visible region.
        // Y is flipped because image rows run downwards; z is only compared, so it needs no scale.
        for (var i = 0; i < positions.Length; i++)
            positions[i] = new(
                BufferSize / 2f + (positions[i].X - middle.X) * scale,
                BufferSize / 2f - (positions[i].Y - middle.Y) * scale,
                positions[i].Z
            );

        for (var i = 0; i < triangles.Length; i += 3)
            Fill(triangles[i], triangles[i + 1], triangles[i + 2]);

        void Fill(int first, int second, int third) =>
            this.Fill(
                positions[first],
                positions[second],
                positions[third],
                (ofFirst, ofSecond, ofThird) =>
                {
                    // Tests each pixel at its position in the model, so the cut runs smoothly
                    // through triangles instead of along their edges.
                    if (!_isVisible(vertices[first] * ofFirst + vertices[second] * ofSecond + vertices[third] * ofThird))
                        return null;
                    var normal = normals[first] * ofFirst + normals[second] * ofSecond + normals[third] * ofThird;
                    var paint = ToVector(colors[first]) * ofFirst + ToVector(colors[second]) * ofSecond + ToVector(colors[third]) * ofThird;
                    // A mix of unit normals is shorter than 1, so it is normalized again before
                    // lighting.
                    return Light(Vector3.Normalize(Vector3.TransformNormal(normal, _toViewer)), paint);
                }
            );
    }

    /// <param name="colorAt">Takes barycentric coordinates; null discards the pixel.</param>
    private void Fill(Vector3 a, Vector3 b, Vector3 c, Func<float, float, float, SKColor?> colorAt)
    {
        // Twice the signed area, whose sign gives the winding in the image.
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        // Skips triangles that face away and those without an area, which also prevents a division
        // by zero below.
        if (area >= 0)
            return;
        // The cast cuts off fractions, so 1 is added on the far sides; the loops clamp the box to
        // the buffer.
        var (left, right) = ((int)MathF.Min(a.X, MathF.Min(b.X, c.X)), (int)MathF.Max(a.X, MathF.Max(b.X, c.X)) + 1);
        var (top, bottom) = ((int)MathF.Min(a.Y, MathF.Min(b.Y, c.Y)), (int)MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) + 1);
        for (var y = Math.Max(0, top); y <= Math.Min(BufferSize - 1, bottom); y++)
        for (var x = Math.Max(0, left); x <= Math.Min(BufferSize - 1, right); x++)
        {
            // Samples at the centre of the pixel.
            var (px, py) = (x + 0.5f, y + 0.5f);
            // Each weight is the area opposite a corner divided by the whole, so it is 1 at that
            // corner and negative beyond the opposite edge. Dividing by the negative area makes
            // the weights inside positive.
            var ofA = ((b.X - px) * (c.Y - py) - (b.Y - py) * (c.X - px)) / area;
            var ofB = ((c.X - px) * (a.Y - py) - (c.Y - py) * (a.X - px)) / area;
            var ofC = 1 - ofA - ofB;
            var depth = a.Z * ofA + b.Z * ofB + c.Z * ofC;
            // The colour comes last, as it costs the most. A discarded pixel leaves the depth
            // untouched, so surfaces behind it can still show.
            if (ofA < 0 || ofB < 0 || ofC < 0 || depth >= _depths[y * BufferSize + x] || colorAt(ofA, ofB, ofC) is not { } color)
                continue;
            _depths[y * BufferSize + x] = depth;
            _pixels[y * BufferSize + x] = color;
        }
    }

    private static Vector4 ToVector(Color color) => new(color.R, color.G, color.B, color.A);

    private static SKColor Light(Vector3 normal, Vector4 paint)
    {
        var own = new Vector3(paint.X, paint.Y, paint.Z);
        // Squaring roughly converts the colour to linear light; the square root in Tone reverses
        // it.
        own *= own;
        // Lets sunlight wrap past the edge of the lit side: it reaches 0 only where the dot
        // product is about -0.39.
        var wrap = Math.Clamp(0.72f * Vector3.Dot(normal, Sun) + 0.28f, 0, 1);
        // Ambient light turns from Ground on surfaces that face down to Sky on those that face up.
        var light = own * (Vector3.Lerp(Ground, Sky, normal.Y / 2 + 0.5f) + SunColor * wrap * wrap);
        // The paint's alpha is not opacity here: 1 takes the lighting in full, and 0 gives a glow
        // of 2.2 times the own colour.
        light = Vector3.Lerp(own * 2.2f, light, paint.W);
        // Compresses highlights more than shadows: a light of 1 becomes about 0.79, while values
        // near 0 hardly change.
        light *= (Vector3.One + 0.12f * light) / (Vector3.One + 0.42f * light);
        return new Color(Tone(light.X), Tone(light.Y), Tone(light.Z)).ToSkia();

        static float Tone(float value) => MathF.Min(1, 1.09f * MathF.Sqrt(value));
    }

    private byte[] Finish()
    {
        // Pixels that no triangle covered are still transparent, and the silhouette depends on
        // that.
        using var drawn = new SKBitmap(BufferSize, BufferSize) { Pixels = _pixels };
        using var image = SKImage.FromBitmap(drawn);
        using var painter = new Painter(_size, _size);
        // The radius is in buffer pixels, 16.5 for an icon, which the canvas scale reduces to 5.5.
        using var dilated = SKImageFilter.CreateDilate(OutlineWidth * BufferSize, OutlineWidth * BufferSize);
        using var silhouette = new SKPaint
        {
            ImageFilter = dilated,
            ColorFilter = SKColorFilter.CreateBlendMode(Ink.ToSkia(), SKBlendMode.SrcIn),
        };
        // Mipmaps average the supersampled pixels; linear filtering alone would miss some when
        // shrinking to a third.
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        painter.Canvas.Scale(1f / Supersampling);
        // The widened silhouette in ink goes first, so that the image drawn over it leaves only
        // the rim visible.
        painter.Canvas.DrawImage(image, 0, 0, smooth, silhouette);
        painter.Canvas.DrawImage(image, 0, 0, smooth);
        return painter.ToPng();
    }
}
