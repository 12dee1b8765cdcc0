using System.Numerics;

namespace Stage;

public sealed partial class TextLabel
{
    /// <summary>Shear of italic glyphs: 8 degrees.</summary>
    private const float Lean = 0.14f;

    /// <summary>Margin in texels that a glyph without an outline needs for anti-aliasing.</summary>
    private const int FaceMargin = 4;

    /// <summary>Icons per row and column of the icon atlas; they are numbered from the upper left.</summary>
    internal const int IconsInARow = 8;

    /// <summary>Channel index that tells the shader to sample the icon atlas.</summary>
    private const int IconPlane = 3;

    /// <summary>The em dash, stretched for underline and strikethrough.</summary>
    private const int Dash = '\u2014';

    private static readonly ShaderId EdgeWidth = "_EdgeWidth";

    private bool HasEdge =>
        UsedOverrides != null && UsedOverrides.TryGet(EdgeWidth, out var width)
            ? width.Numbers.X > 0
            : UsedMaterial?.Values.GetFloat(EdgeWidth) > 0;

    /// <summary>Draws all outlines before all fills, so that no outline covers the previous glyph.</summary>
    internal override void WriteQuads(QuadBatch batch)
    {
        if (HasEdge)
            WriteLetters(batch, LetterSheet.Reach, isEdge: true);
        WriteLetters(batch, FaceMargin, isEdge: false);
        foreach (ref readonly var mark in Layout.Marks)
            if (mark.Icon >= 0)
                WriteIcon(batch, mark);
        if ((Style & FontStyle.Underline) != 0)
            WriteRules(batch, -0.16f);
        if ((Style & FontStyle.Strikethrough) != 0)
            WriteRules(batch, 0.27f);
    }

    private void WriteLetters(QuadBatch batch, int margin, bool isEdge)
    {
        var layout = Layout;
        foreach (ref readonly var mark in layout.Marks)
        {
            var color = (mark.Color ?? Color) with { A = (mark.Color?.A ?? 1) * Color.A };
            if (mark.Letter.Width > 0 && color.A > 0)
                Write(batch, layout.PictureOf(mark, margin), mark.Pen.Y, mark.Letter.Cell(margin), color, mark.Letter.Plane, isEdge);
        }
    }

    /// <summary>Draws a horizontal rule along each line, at a height in ems above the baseline.</summary>
    private void WriteRules(QuadBatch batch, float height)
    {
        var layout = Layout;
        var dash = _settings.Font.GetLetter(Dash, (Style & FontStyle.Bold) != 0);
        var cell = dash.Cell(FaceMargin);
        var middle = cell with { X = cell.X + cell.Width / 2, Width = 0 };
        var thickness = cell.Height / LetterSheet.Em * layout.Size;
        foreach (var line in layout.Lines)
        {
            if (line.Width == 0)
                continue;
            var start = layout.Marks[line.Start].Pen;
            var place = new Rect(start.X, start.Y + height * layout.Size - thickness / 2, line.Width * layout.Size, thickness);
            Write(batch, place, start.Y, middle, Color, dash.Plane, isEdge: false);
        }
    }

    private void Write(QuadBatch batch, Rect place, float baseline, Rect cell, Color color, LetterPlane plane, bool isEdge)
    {
        // Shears about half the cap height, so that centred text stays centred.
        var lean = (Style & FontStyle.Italic) != 0 ? Lean : 0;
        var foot = (place.Y - baseline - Font.CapHeight / 2 * _layout.Size) * lean;
        var head = foot + place.Height * lean;
        var sheet = _settings.Font.Material.MainTexture!;
        batch.Add(
            new(place.X + foot, place.Y, 0),
            new(place.X + head, place.Y + place.Height, 0),
            new(place.X + place.Width + head, place.Y + place.Height, 0),
            new(place.X + place.Width + foot, place.Y, 0),
            new(cell.X / sheet.Width, cell.Y / sheet.Height, cell.Width / sheet.Width, cell.Height / sheet.Height),
            color,
            new((int)plane, isEdge ? 1 : 0, 0, 0)
        );
    }

    private void WriteIcon(QuadBatch batch, in TextMark mark)
    {
        const float cell = 1f / IconsInARow;
        var place = _layout.PictureOf(mark, 0);
        batch.Add(
            new(place.X, place.Y, 0),
            new(place.X, place.Y + place.Height, 0),
            new(place.X + place.Width, place.Y + place.Height, 0),
            new(place.X + place.Width, place.Y, 0),
            new(mark.Icon % IconsInARow * cell, 1 - (mark.Icon / IconsInARow + 1) * cell, cell, cell),
            new(1, 1, 1, (mark.Color?.A ?? 1) * Color.A),
            new(IconPlane, 0, 0, 0)
        );
    }
}
