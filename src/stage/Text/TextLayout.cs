using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Lays out text: glyph lookup, auto-sizing, line breaking and alignment. It does not allocate once its lists have grown.
/// </summary>
internal sealed class TextLayout
{
    /// <summary>An icon is centred on the capital letters, and its cell reaches this far above and below them.</summary>
    private const float IconOverhang = 0.15f;
    private const float IconSize = Font.CapHeight + 2 * IconOverhang;
    private const float LineHeight = Font.Ascent + Font.Descent;

    private readonly TextMarkup _markup = new();
    private readonly LineBreaker _breaker = new();
    private readonly List<TextElement> _elements = [];
    private TextSettings _settings;

    public ReadOnlySpan<TextElement> Elements => CollectionsMarshal.AsSpan(_elements);
    public ReadOnlySpan<TextLine> Lines => _breaker.Lines;

    /// <summary>Size of an em in the label's units.</summary>
    public float Size { get; private set; }

    /// <summary>Bounds of the glyphs and icons in the label's local space.</summary>
    public Rect Extent { get; private set; }

    /// <summary>True if the text does not fit its rectangle even at the smallest size.</summary>
    public bool Overflows { get; private set; }

    public void Set(ReadOnlySpan<char> text, in TextSettings settings)
    {
        _settings = settings;
        _markup.Read(text, settings.HasMarkup, _elements);
        FindGlyphs();
        Size = FindSize();
        Overflows = !Fits(Size);
        Place();
        Extent = Measure();
    }

    /// <summary>Returns the quad of a glyph or icon, with the given margin in texels around a glyph.</summary>
    public Rect QuadOf(in TextElement element, int margin)
    {
        if (element.Icon >= 0)
            return new(element.Pen.X, element.Pen.Y - IconOverhang * Size, IconSize * Size, IconSize * Size);
        var texel = Size / GlyphAtlas.Em;
        var trim = GlyphAtlas.Spread - margin;
        var cell = element.Glyph.Cell(margin);
        return new(
            element.Pen.X + (element.Glyph.Left + trim) * texel,
            element.Pen.Y + (element.Glyph.Bottom + trim) * texel,
            cell.Width * texel,
            cell.Height * texel
        );
    }

    private void FindGlyphs()
    {
        var elements = CollectionsMarshal.AsSpan(_elements);
        var isBold = (_settings.Style & FontStyle.Bold) != 0;
        for (var at = 0; at < elements.Length; at++)
        {
            ref var element = ref elements[at];
            if (element.Icon >= 0)
            {
                element.Advance = IconSize;
                continue;
            }
            if (CodeOf(elements, at) is not (var code and > 0))
                continue;
            element.Glyph = _settings.Font.GetGlyph(code, isBold);
            element.Advance = element.Glyph.Advance;
        }
    }

    /// <summary>
    /// Returns the code point to draw for an element, or 0 for none. The first half of a surrogate pair carries the glyph.
    /// </summary>
    private int CodeOf(ReadOnlySpan<TextElement> elements, int at)
    {
        var character = elements[at].Character;
        if (char.IsHighSurrogate(character) && at + 1 < elements.Length && char.IsLowSurrogate(elements[at + 1].Character))
            return char.ConvertToUtf32(character, elements[at + 1].Character);
        if (character == '\t')
            return ' ';
        if (char.IsSurrogate(character) || char.IsControl(character))
            return 0;
        if ((_settings.Style & FontStyle.UpperCase) != 0)
            return char.ToUpperInvariant(character);
        return (_settings.Style & FontStyle.LowerCase) != 0 ? char.ToLowerInvariant(character) : character;
    }

    /// <summary>Finds the largest size that fits, to a tenth of a unit.</summary>
    private float FindSize()
    {
        if (Fits(_settings.MaxSize) || _settings.MinSize >= _settings.MaxSize)
            return _settings.MaxSize;
        var (fitting, tooLarge) = (_settings.MinSize, _settings.MaxSize);
        while (tooLarge - fitting > 0.1f)
        {
            var middle = (fitting + tooLarge) / 2;
            if (Fits(middle))
                fitting = middle;
            else
                tooLarge = middle;
        }
        return fitting;
    }

    /// <summary>Leaves the lines broken for the given size.</summary>
    private bool Fits(float size)
    {
        if (_settings.Area is not { } area)
        {
            _breaker.Break(Elements, float.MaxValue);
            return true;
        }
        _breaker.Break(Elements, _settings.Wraps ? area.Width / size : float.MaxValue);
        return !_breaker.HasCutWord && _breaker.Width * size <= area.Width && HeightOf(Lines.Length) * size <= area.Height;
    }

    private float HeightOf(int lines) => LineHeight * (1 + (lines - 1) * _settings.LineSpacing);

    private void Place()
    {
        var area = _settings.Area ?? default;
        var elements = CollectionsMarshal.AsSpan(_elements);
        var height = HeightOf(Lines.Length);
        var step = LineHeight * _settings.LineSpacing;
        var baseline = _settings.Vertical switch
        {
            VerticalAlign.Top => area.Y + area.Height - Font.Ascent * Size,
            VerticalAlign.Bottom => area.Y + (height - Font.Ascent) * Size,
            VerticalAlign.Middle => area.Y + area.Height / 2 + (height / 2 - Font.Ascent) * Size,
            _ => area.Y + area.Height / 2 + ((Lines.Length - 1) * step - Font.CapHeight) / 2 * Size,
        };
        foreach (var line in Lines)
        {
            var spare = area.Width - line.Width * Size;
            var pen = new Vector2(area.X, baseline);
            if (_settings.Horizontal == HorizontalAlign.Center)
                pen.X += spare / 2;
            else if (_settings.Horizontal == HorizontalAlign.Right)
                pen.X += spare;
            foreach (ref var element in elements[line.Start..line.End])
            {
                element.Pen = pen;
                pen.X += element.Advance * Size;
            }
            baseline -= step * Size;
        }
    }

    private Rect Measure()
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref readonly var element in Elements)
        {
            if (element.Icon < 0 && element.Glyph.Width == 0)
                continue;
            var quad = QuadOf(element, 0);
            low = Vector2.Min(low, new(quad.X, quad.Y));
            high = Vector2.Max(high, new(quad.X + quad.Width, quad.Y + quad.Height));
        }
        return low.X > high.X ? default : new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}
