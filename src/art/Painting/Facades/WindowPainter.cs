/*
 * Paints windows in one building's colours, from back to front. Paint lays down shadow and
 * shutters first, then the stone surround, the pane, the sill and the flowers, so each part hides
 * the edges of those behind it; reordering the calls changes what overlaps. Sizes derive mostly
 * from the window's width, while slats, bars and sill have fixed thicknesses in pixels. Only the
 * flowers draw from the random generator.
 */
using SkiaSharp;

namespace Talvo.Art.Painting.Facades;

/// <summary>Paints windows with their frames, shutters, sills and flowers.</summary>
public sealed class WindowPainter(Painter painter, FacadeStyle style, Random random)
{
    private static readonly Color Reveal = Color.Hex("2A1440");
    private static readonly Color[] Blossoms = [Color.Hex("FF5A6E"), Color.Hex("FFD14A"), Color.White, Color.Hex("FF8FB0")];

    public void Paint(Window window)
    {
        var frame = window.Frame;
        // Extends the opening by one frame at the left, right and top, but only 0.2 frames at the
        // bottom, where the sill follows. For a width of 50, the frame is 7, the surround is 64
        // wide and it ends 1.4 below the opening.
        using var surround = Paths.Opening(
            window.Kind,
            window.CenterX,
            window.Top - frame,
            window.Width + 2 * frame,
            window.Height + frame * 1.2f
        );
        painter.DropShadow(surround);
        if (window.HasShutters)
        {
            // The factor 0.52 must match the shutter width in PaintShutter, or the left shutter
            // leaves a gap or slides under the stone. For a width of 50 it starts 33 left of the
            // opening: 7 for the frame and 26 for the shutter.
            PaintShutter(window, window.Left - frame - window.Width * 0.52f);
            PaintShutter(window, window.Left + window.Width + frame);
        }
        painter.Fill(surround, style.Stone);
        painter.Outline(surround, style.Trim.Darker(0.5f).Fade(0.35f), 1.4f);
        PaintPane(window);
        PaintSill(window);
        if (window.HasFlowers)
            PaintFlowers(window);
    }

    private void PaintShutter(Window window, float left)
    {
        var width = window.Width * 0.52f;
        // Under an arch the shutters start lower, by 15 pixels for a width of 50, but still end at
        // the window's bottom.
        var top = window.Top + (window.Kind == OpeningKind.Straight ? 0 : window.Width * 0.30f);
        var height = window.Bottom - top;
        painter.DropShadow(left, top, width, height, 0.40f, 0.75f);
        painter.Box(left, top, width, height, Brush.Horizontal(style.Shutter.Lighter(0.14f), style.Shutter.Darker(0.12f)), 2);
        // Each 6 pixel step has a dark line of 2.2, a light line of 1.4 and 2.4 of plain shutter.
        // A height of 40 gives slats at 5, 11, 17, 23 and 29.
        for (var slat = top + 5; slat < top + height - 5; slat += 6)
        {
            painter.Box(left + 4, slat, width - 8, 2.2f, style.Shutter.Darker(0.32f));
            painter.Box(left + 4, slat + 2.2f, width - 8, 1.4f, style.Shutter.Lighter(0.22f));
        }
        // Painted last, so that this middle rail crosses the slats.
        painter.Box(left, top + height / 2 - 2, width, 4, style.Shutter.Lighter(0.08f));
    }

    private void PaintPane(Window window)
    {
        var (left, top, width, height) = (window.Left, window.Top, window.Width, window.Height);
        using var opening = Paths.Opening(window.Kind, window.CenterX, top, width, height);
        // The boxes, bars and gleam below are rectangles or polygons that overrun an arched
        // opening; the clip cuts them to its shape.
        using (painter.Clip(opening))
        {
            if (window.IsLit)
            {
                painter.Box(left, top, width, height, Brush.Vertical(Color.Hex("FFD98A"), Color.Hex("F79A4E")));
                // Takes the same bars that are painted below, so the glow covers just the glass
                // between them.
                painter.MarkPanes(opening, BarsOf(window));
            }
            else
            {
                // Starts above the nominal top because an ogee's tip rises there by a tenth of the
                // width.
                painter.Box(
                    left,
                    top - width * 0.1f,
                    width,
                    height * 1.1f,
                    Brush.Vertical(style.Glass.Darker(0.62f), style.Glass.Darker(0.25f), style.Glass.Lighter(0.18f))
                );
                PaintGleam(window);
            }
            // The clip hides the outer half of this stroke, leaving a dark rim about 4.5 pixels
            // wide inside the opening.
            painter.Outline(opening, Reveal.Fade(0.55f), 9);
            painter.Box(left, top - width * 0.1f, width, width * 0.22f, Brush.Vertical(Reveal.Fade(0.6f), Reveal.Fade(0)));
            foreach (var bar in BarsOf(window))
                painter.Box(bar.Left, bar.Top, bar.Width, bar.Height, style.Trim);
        }
    }

    private void PaintGleam(Window window)
    {
        var (left, top, width, height) = (window.Left, window.Top, window.Width, window.Height);
        // A slanted band that rises from the left edge and runs past the top, where the clip in
        // PaintPane trims it.
        using var gleam = Paths.Polygon(
            left,
            top + height * 0.62f,
            left + width * 0.65f,
            top - height * 0.05f,
            left + width * 0.92f,
            top - height * 0.05f,
            left,
            top + height * 0.92f
        );
        painter.Fill(gleam, Color.Hex("BFE9F5").Fade(0.20f));
    }

    private static IEnumerable<SKRect> BarsOf(Window window)
    {
        // Begins 0.2 widths above the top, beyond the tip of an ogee, so the upright bar reaches
        // the arch of every kind.
        yield return SKRect.Create(window.CenterX - 1.8f, window.Top - window.Width * 0.2f, 3.6f, window.Height + window.Width * 0.2f);
        yield return SKRect.Create(window.Left, window.Top + window.Height * 0.42f, window.Width, 3.2f);
        // Tall windows get a second crossbar: at a width of 50, a height of 110 has one and a
        // height of 100 does not.
        if (window.Height > window.Width * 2)
            yield return SKRect.Create(window.Left, window.Top + window.Height * 0.72f, window.Width, 2.6f);
    }

    private void PaintSill(Window window)
    {
        // Measured from the opening, so the sill juts out 0.7 frames past the surround on each
        // side.
        var overhang = window.Frame * 1.7f;
        var (left, width) = (window.Left - overhang, window.Width + overhang * 2);
        painter.DropShadow(left, window.Bottom, width, 6, 0.5f, 0.8f);
        painter.Box(left, window.Bottom, width, 6, Brush.Vertical(Color.White, style.Trim.Darker(0.16f)), 1.5f);
    }

    private void PaintFlowers(Window window)
    {
        var (left, width) = (window.Left - window.Frame * 0.8f, window.Width + window.Frame * 1.6f);
        painter.DropShadow(left, window.Bottom + 2, width, 12, 0.45f);
        for (var leaf = 0; leaf < 26; leaf++)
            painter.Circle(
                random.Between(left, left + width),
                window.Bottom + random.Between(-5, 4),
                random.Between(3.6f, 6),
                Color.Hex("2E7A46").Mix(Color.Hex("7CC25A"), random.NextSingle())
            );
        for (var blossom = 0; blossom < 13; blossom++)
            painter.Circle(random.Between(left, left + width), window.Bottom + random.Between(-7, 2), 2.5f, random.Pick<Color>(Blossoms));
        // The trough comes last and hides the lower leaves and blossoms, so the plants seem to
        // grow out of it.
        painter.Box(left, window.Bottom + 3, width, 10, Brush.Vertical(Color.Hex("C8694A"), Color.Hex("9A4436")), 2);
    }
}
