namespace Stage;

public sealed partial class TextLabel
{
    /// <summary>Shear of italic glyphs: 8 degrees.</summary>
    private const float ItalicShear = 0.14f;

    /// <summary>Margin in texels that a glyph without an outline needs for anti-aliasing.</summary>
    private const int FaceMargin = 4;

    /// <summary>The icon atlas has square cells, numbered from the upper left, and any number of rows.</summary>
    internal const int IconsPerRow = 8;

    /// <summary>Channel index that tells the shader to sample the icon atlas.</summary>
    private const int IconChannel = 4;

    /// <summary>The em dash, stretched for underline and strikethrough.</summary>
    private const int Dash = '\u2014';

    private static readonly ShaderId IconAtlas = "_IconTex";
    private static readonly ShaderId EdgeWidth = "_EdgeWidth";

    private bool HasOutline =>
        OverridesIfAny != null && OverridesIfAny.TryGet(EdgeWidth, out var width)
            ? width.Numbers.X > 0
            : EffectiveMaterial?.Values.GetFloat(EdgeWidth) > 0;

    /// <summary>Draws all outlines before all fills, so that no outline covers the previous glyph.</summary>
    internal override void WriteQuads(QuadBatch batch)
    {
        if (HasOutline)
            WriteGlyphs(batch, GlyphAtlas.Spread, isOutline: true);
        WriteGlyphs(batch, FaceMargin, isOutline: false);
        foreach (ref readonly var element in Layout.Elements)
            if (element.Icon >= 0)
                WriteIcon(batch, element);
        if ((Style & FontStyle.Underline) != 0)
            WriteRules(batch, -0.16f);
        if ((Style & FontStyle.Strikethrough) != 0)
            WriteRules(batch, 0.27f);
    }

    private void WriteGlyphs(QuadBatch batch, int margin, bool isOutline)
    {
        var layout = Layout;
        foreach (ref readonly var element in layout.Elements)
        {
            var color = (element.Color ?? Color) with { A = (element.Color?.A ?? 1) * Color.A };
            if (element.Glyph.Width > 0 && color.A > 0)
                Write(
                    batch,
                    layout.QuadOf(element, margin),
                    element.Pen.Y,
                    element.Glyph.Cell(margin),
                    color,
                    element.Glyph.Channel,
                    isOutline
                );
        }
    }

    /// <summary>Draws a horizontal rule along each line, at a height in ems above the baseline.</summary>
    private void WriteRules(QuadBatch batch, float height)
    {
        var layout = Layout;
        var dash = _settings.Font.GetGlyph(Dash, (Style & FontStyle.Bold) != 0);
        var cell = dash.Cell(FaceMargin);
        var middle = cell with { X = cell.X + cell.Width / 2, Width = 0 };
        var thickness = cell.Height / GlyphAtlas.Em * layout.Size;
        foreach (var line in layout.Lines)
        {
            if (line.Width == 0)
                continue;
            var start = layout.Elements[line.Start].Pen;
            var quad = new Rect(start.X, start.Y + height * layout.Size - thickness / 2, line.Width * layout.Size, thickness);
            Write(batch, quad, start.Y, middle, Color, dash.Channel, isOutline: false);
        }
    }

    private void Write(QuadBatch batch, Rect quad, float baseline, Rect cell, Color color, GlyphChannel channel, bool isOutline)
    {
        // Shears about half the cap height, so that centred text stays centred.
        var shear = (Style & FontStyle.Italic) != 0 ? ItalicShear : 0;
        var foot = (quad.Y - baseline - Font.CapHeight / 2 * _layout.Size) * shear;
        var head = foot + quad.Height * shear;
        var atlas = _settings.Font.Material.MainTexture!;
        batch.Add(
            new(quad.X + foot, quad.Y, 0),
            new(quad.X + head, quad.Y + quad.Height, 0),
            new(quad.X + quad.Width + head, quad.Y + quad.Height, 0),
            new(quad.X + quad.Width + foot, quad.Y, 0),
            new(cell.X / atlas.Width, cell.Y / atlas.Height, cell.Width / atlas.Width, cell.Height / atlas.Height),
            color,
            new((int)channel, isOutline ? 1 : 0, 0, 0)
        );
    }

    private void WriteIcon(QuadBatch batch, in TextElement element)
    {
        const float width = 1f / IconsPerRow;
        var height = EffectiveMaterial?.Values.GetTexture(IconAtlas) is { } atlas ? width * atlas.Width / atlas.Height : width;
        var quad = _layout.QuadOf(element, 0);
        batch.Add(
            new(quad.X, quad.Y, 0),
            new(quad.X, quad.Y + quad.Height, 0),
            new(quad.X + quad.Width, quad.Y + quad.Height, 0),
            new(quad.X + quad.Width, quad.Y, 0),
            new(element.Icon % IconsPerRow * width, 1 - (element.Icon / IconsPerRow + 1) * height, width, height),
            new(1, 1, 1, (element.Color?.A ?? 1) * Color.A),
            new(IconChannel, 0, 0, 0)
        );
    }
}
