/*
 * Fills a shop window with rows of small items, drawn around a local origin that Paint moves along
 * each shelf. Paint picks one of the item methods for the whole window, then calls it with a
 * random colour per item. The item methods rely on that origin: x = 0 is the item's middle, y = 0
 * is the top of the board, and goods extend upwards into negative y.
 */
namespace Talvo.Art.Painting.Facades;

/// <summary>Paints the goods in a lit shop window as dark silhouettes. All goods in a window are of the same kind.</summary>
public sealed class ShopGoods(Painter painter, Random random)
{
    private const float Spacing = 22;

    private static readonly Color[] Colors =
    [
        Color.Hex("3E5C8A"),
        Color.Hex("8A3A52"),
        Color.Hex("2E7A70"),
        Color.Hex("6A4A8C"),
        Color.Hex("A85A34"),
    ];

    /// <summary>Paints shelves with goods. Each shelf is given by the y coordinate of its board.</summary>
    public void Paint(float middle, float width, params ReadOnlySpan<float> shelves)
    {
        Action<Color>[] kinds = [PaintBottle, PaintMask, PaintCake, PaintHat, PaintBooks];
        var kind = random.Pick<Action<Color>>(kinds);
        // Rounds down to an even number, so that no item stands exactly in the middle. A width of
        // 100 gives 4 items, at offsets -33, -11, 11 and 33; a width below 44 gives none.
        var count = (int)(width / Spacing / 2) * 2;
        foreach (var shelf in shelves)
        {
            painter.Box(middle - width / 2, shelf, width, 3, Color.Hex("7A3A40"));
            for (var item = 0; item < count; item++)
            {
                // Disposed at the end of each pass, so the offsets do not add up.
                using var _ = painter.Moved(middle + (item - (count - 1) / 2f) * Spacing, shelf);
                kind(random.Pick<Color>(Colors));
            }
        }
    }

    private void PaintBottle(Color color)
    {
        painter.Box(-5, -17, 10, 17, color, cornerRadius: 3);
        painter.Box(-2, -26, 4, 12, color, cornerRadius: 1);
        painter.Box(-5, -11, 10, 6, Color.Hex("FFF0D0"));
    }

    private void PaintMask(Color color)
    {
        // Painted before the face, which covers the lower ends of these fanned ovals.
        foreach (var angle in (ReadOnlySpan<float>)[-28, 0, 28])
        {
            using var _ = painter.Moved(0, -14, angle);
            painter.Oval(0, -9, 2.4f, 8, color.Lighter(0.25f));
        }
        painter.Oval(0, -9, 10, 8, color);
        painter.Oval(-4, -10, 2.6f, 1.8f, Color.Hex("FFE0A0"));
        painter.Oval(4, -10, 2.6f, 1.8f, Color.Hex("FFE0A0"));
    }

    private void PaintCake(Color color)
    {
        painter.Box(-11, -2, 22, 2, Color.White);
        painter.Box(-9, -11, 18, 9, color, cornerRadius: 2);
        painter.Box(-6, -18, 12, 8, color, cornerRadius: 2);
        // These two bands come after both tiers, to cover their upper edges and the seam between
        // them.
        painter.Box(-9, -12, 18, 3, Color.Hex("FFF4E0"), cornerRadius: 1.5f);
        painter.Box(-6, -19, 12, 3, Color.Hex("FFF4E0"), cornerRadius: 1.5f);
        painter.Circle(0, -21, 2.5f, Color.Hex("E5364A"));
    }

    private void PaintHat(Color color)
    {
        painter.Box(-7, -15, 14, 14, color, cornerRadius: 4);
        painter.Oval(0, -2.5f, 12, 2.8f, color);
        painter.Box(-7, -7, 14, 3, Color.Hex("FFE0A0"));
    }

    private void PaintBooks(Color color)
    {
        for (var book = 0; book < 4; book++)
        {
            // Used as both the negative y and the height, so that books of different heights all
            // stand on the board. Books 0 and 2 take the given colour, the others a random one.
            var height = random.Between(14, 20);
            painter.Box(-11 + book * 5.5f, -height, 5, height, book % 2 == 0 ? color : random.Pick<Color>(Colors), cornerRadius: 0.8f);
        }
    }
}
