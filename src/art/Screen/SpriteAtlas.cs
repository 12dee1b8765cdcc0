namespace Talvo.Art.Screen;

/// <summary>Packs painted sprites into one texture.</summary>
internal sealed class SpriteAtlas
{
    /// <summary>Padding between sprites in pixels, against colour bleeding. A sprite may paint into half of it.</summary>
    private const int Gap = 2;

    private readonly int _width;
    private readonly List<(SpriteRecipe Part, Rect Area)> _regions = [];

    public SpriteAtlas(int width, IEnumerable<SpriteRecipe> parts)
    {
        _width = width;
        var (x, rowHeight) = (0f, 0f);
        foreach (var part in parts.OrderByDescending(part => part.Height + 2 * part.Overhang))
        {
            var size = new Vector2(PixelsOf(part.Width + 2 * part.Overhang), PixelsOf(part.Height + 2 * part.Overhang));
            if (x + size.X > width)
                (x, Height, rowHeight) = (0, Height + (int)rowHeight, 0);
            _regions.Add((part, new(x, Height, size.X, size.Y)));
            x += size.X + Gap;
            rowHeight = MathF.Max(rowHeight, size.Y + Gap);
        }
        // The top mip level can only be left out if the height is even.
        Height = (Height + (int)rowHeight + 1) / 2 * 2;
    }

    public int Height { get; }

    public byte[] Paint()
    {
        using var painter = new Painter(_width, Height);
        var canvas = painter.Canvas;
        foreach (var (part, area) in _regions)
        {
            using var _ = painter.Clip(area.X - Gap / 2, area.Y - Gap / 2, area.Width + Gap, area.Height + Gap);
            canvas.Translate(area.X + area.Width / 2, area.Y + area.Height / 2);
            canvas.Scale(ScreenSprites.PixelsPerUnit);
            canvas.Translate(-part.Width / 2, -part.Height / 2);
            part.Paint(painter);
        }
        return painter.ToPng();
    }

    public Dictionary<string, PaddedSprite> CreateSprites(Texture texture) =>
        _regions.ToDictionary(
            place => place.Part.Name,
            place =>
            {
                var (part, area) = place;
                var (across, down) = (BorderOf(part.BorderX, part.Overhang), BorderOf(part.BorderY, part.Overhang));
                var fromBelow = area with { Y = Height - area.Y - area.Height };
                var sprite = new Sprite(texture, fromBelow, ScreenSprites.PixelsPerUnit, new(across, down, across, down))
                {
                    Name = part.Name,
                };
                // Without an overhang, the rounding to whole texels must not count as one: stretching would magnify it.
                return new PaddedSprite(sprite, part.Overhang == 0 ? default : (sprite.Size - new Vector2(part.Width, part.Height)) / 2);
            }
        );

    private static int PixelsOf(float units) => (int)MathF.Ceiling(units * ScreenSprites.PixelsPerUnit);

    private static int BorderOf(float end, float overhang) => end == 0 ? 0 : PixelsOf(end + overhang);
}
