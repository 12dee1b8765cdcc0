using Talvo.Art.Painting;
using Talvo.Art.Painting.Facades;

namespace Talvo.Art.Lagoon;

/// <summary>Paints the shaded wall with lit shop windows behind an arcade's columns.</summary>
public sealed class ArcadeShops(Painter painter, float left, float top, float width, float height, Random random)
{
    public void Paint()
    {
        using var _ = painter.Clip(left, top, width, height);
        painter.Box(left, top, width, height, Brush.Vertical(Color.Hex("8A4A52"), Color.Hex("D98A6A"), Color.Hex("C97A66")));
        painter.Mottle(left, top, width, height, random, 0.06f, 40);
        painter.Box(left, top + height - 44, width, 44, Brush.Vertical(Color.Hex("D9C6B4"), Color.Hex("A58A86")));
        PaintWindow(left + width * 0.25f, width * 0.34f);
        PaintDoor(left + width * 0.72f, width * 0.22f);
    }

    private void PaintWindow(float middle, float breadth)
    {
        var (y, tall) = (top + height * 0.30f, height * 0.48f);
        painter.Box(middle - breadth / 2 - 8, y - 8, breadth + 16, tall + 16, LagoonColors.Trim, 4);
        using var pane = Paths.Box(middle - breadth / 2, y, breadth, tall);
        painter.Fill(pane, Brush.Vertical(Color.Hex("F2A24E"), Color.Hex("FFE0A0")));
        painter.MarkEmissive(pane, share: 0.5f);
        new ShopGoods(painter, random).Paint(middle, breadth, y + tall * 0.3f, y + tall * 0.64f, y + tall - 3);
        painter.Box(middle - 2, y, 4, tall, LagoonColors.Trim);
    }

    private void PaintDoor(float middle, float breadth)
    {
        var (y, tall) = (top + height * 0.24f, height * 0.76f);
        painter.Box(middle - breadth / 2 - 7, y - 7, breadth + 14, tall + 7, LagoonColors.Trim, 4);
        painter.Box(middle - breadth / 2, y, breadth, tall, Brush.Vertical(Color.Hex("1E5A62"), Color.Hex("2E8C86")), 2);
        using var pane = Paths.Box(middle - breadth / 2 + 12, y + 14, breadth - 24, tall * 0.5f);
        painter.Fill(pane, Brush.Vertical(Color.Hex("F2A24E"), Color.Hex("FFE0A0")));
        painter.MarkEmissive(pane, share: 0.5f);
        painter.Circle(middle + breadth * 0.32f, y + tall * 0.66f, 4, Color.Hex("FFD56A"));
    }
}
