/*
 * Paints a wall of 384 by 256 units with a lit window in the left half and a door in the right.
 * Paint lays down the wall, its mottling and the pavement, then PaintWindow and PaintDoor draw
 * over them from a middle and a breadth. The mottling and the shop goods share one Random, so
 * their order affects the result.
 */
using Talvo.Art.Painting;
using Talvo.Art.Painting.Facades;

namespace Talvo.Art.Lagoon;

/// <summary>Paints the shaded wall with lit shop windows behind an arcade's columns.</summary>
public sealed class ArcadeShops(Painter painter, Random random)
{
    public const float Width = 384;
    public const float Height = 256;

    public void Paint()
    {
        using var _ = painter.Clip(0, 0, Width, Height);
        painter.Box(0, 0, Width, Height, Brush.Vertical(Color.Hex("8A4A52"), Color.Hex("D98A6A"), Color.Hex("C97A66")));
        painter.Mottle(0, 0, Width, Height, random, 0.06f, 40);
        painter.Box(0, Height - 44, Width, 44, Brush.Vertical(Color.Hex("D9C6B4"), Color.Hex("A58A86")));
        // With its frame the window spans about 23 to 169 and the door about 227 to 326, so
        // neither crosses the middle at 192.
        PaintWindow(Width * 0.25f, Width * 0.34f);
        PaintDoor(Width * 0.72f, Width * 0.22f);
    }

    private void PaintWindow(float middle, float breadth)
    {
        var (y, tall) = (Height * 0.30f, Height * 0.48f);
        painter.Box(middle - breadth / 2 - 8, y - 8, breadth + 16, tall + 16, LagoonColors.Trim, 4);
        using var pane = Paths.Box(middle - breadth / 2, y, breadth, tall);
        painter.Fill(pane, Brush.Vertical(Color.Hex("F2A24E"), Color.Hex("FFE0A0")));
        painter.MarkEmissive(pane, share: 0.5f);
        new ShopGoods(painter, random).Paint(middle, breadth, y + tall * 0.3f, y + tall * 0.64f, y + tall - 3);
        painter.Box(middle - 2, y, 4, tall, LagoonColors.Trim);
    }

    private void PaintDoor(float middle, float breadth)
    {
        // The two shares add up to 1, so the door ends at the picture's lower edge and its frame
        // shows only at the top and sides.
        var (y, tall) = (Height * 0.24f, Height * 0.76f);
        painter.Box(middle - breadth / 2 - 7, y - 7, breadth + 14, tall + 7, LagoonColors.Trim, 4);
        painter.Box(middle - breadth / 2, y, breadth, tall, Brush.Vertical(Color.Hex("1E5A62"), Color.Hex("2E8C86")), 2);
        using var pane = Paths.Box(middle - breadth / 2 + 12, y + 14, breadth - 24, tall * 0.5f);
        painter.Fill(pane, Brush.Vertical(Color.Hex("F2A24E"), Color.Hex("FFE0A0")));
        painter.MarkEmissive(pane, share: 0.5f);
        painter.Circle(middle + breadth * 0.32f, y + tall * 0.66f, 4, Color.Hex("FFD56A"));
    }
}
