using SkiaSharp;
using Talvo.Art.Modelling;

namespace Talvo.Art.Painting;

/// <summary>A square texture whose cells are painted by separate methods.</summary>
/// <param name="margin">
/// Width in pixels of a border inside each cell that its texture area leaves out, because mipmaps blend adjacent cells there.
/// </param>
internal sealed class TextureAtlas(int size, int margin = 0)
{
    private readonly List<(SKRect Cell, Action<Painter, Vector2> Paint)> _cells = [];

    /// <summary>Adds a cell and returns its texture area.</summary>
    /// <param name="paint">Receives the size of the cell, whose top left corner is at the origin.</param>
    public UvArea Add(int x, int y, int width, int height, Action<Painter, Vector2> paint)
    {
        _cells.Add((SKRect.Create(x, y, width, height), paint));
        return UvArea.OfPixels(x + margin, y + margin, width - 2 * margin, height - 2 * margin, size);
    }

    /// <summary>
    /// Paints all cells. Pass <c>ArtCache</c> a lambda of the class that adds the cells: the cache cannot see their code from this method.
    /// </summary>
    public byte[] Paint()
    {
        using var painter = new Painter(size, size);
        painter.Canvas.Clear(SKColors.White);
        foreach (var (cell, paint) in _cells)
        {
            using var origin = painter.Moved(cell.Left, cell.Top);
            using var clip = painter.Clip(0, 0, cell.Width, cell.Height);
            paint(painter, new(cell.Width, cell.Height));
        }
        return painter.ToPng();
    }
}
